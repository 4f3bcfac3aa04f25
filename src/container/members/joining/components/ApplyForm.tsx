/*
 * Collects an application and sends it. The values start from the user's record in the store and
 * live in one state object, which the inputs and the three selection pages alter through change.
 * On submit the required fields are checked, the picked branch and degree are cut down to their
 * ids, and the result goes to applyToJoin. The parent learns of a success through onSent and can
 * look again through onRefusal.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { KindChoice } from '~/component/fields/KindChoice';
import { TitledInputCell } from '~/component/fields/TitledInputCell';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { SelectCell } from '~/component/rows/SelectCell';
import { sent } from '~/component/sent';
import { formatTime } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { applyToJoin } from '../api';

/**
 * 365 days in milliseconds: 365 × 24 × 60 × 60 × 1000.
 */
const year = 31_536_000_000;

/**
 * Copies the user's record into the form's own shape. Name and identity keep their optional type
 * because they are shown but can't be edited here; the other texts fall back to an empty string. A
 * degree without a name still counts as chosen, since its code is what gets sent. The branch is
 * left open on purpose of the type: it has to be picked each time.
 */
function firstValues() {
  const {
    gender,
    userName,
    identity,
    cellphone,
    ethnicity,
    address,
    workplace,
    registerPlace,
    nativePlace,
    degree,
    degreeChar,
  } = store.getState().myMes;
  return {
    name: userName,
    gender: gender || '男',
    identity,
    telephone: cellphone ?? '',
    ethnicity: ethnicity ?? '',
    address: address ?? '',
    workPlace: workplace ?? '',
    registerPlace: registerPlace ?? '',
    nativePlace: nativePlace ?? '',
    degree: degree ? { codeId: degree, codeName: degreeChar ?? '' } : undefined,
    branch: undefined as { id: string; name: string } | undefined,
    applyDate: Date.now(),
  };
}

interface ApplyFormProps {
  onSent: () => void;
  /** An earlier try may have arrived, though its reply was lost. */
  onRefusal: () => unknown;
}

/** Asks a branch to be taken in. */
export function ApplyForm({ onSent, onRefusal }: ApplyFormProps) {
  const navigation = usePageNavigation();
  const [form, setForm] = useState(firstValues);
  // Taken once when the form opens, so the limits of the date picker don't shift with each render.
  const [opened] = useState(Date.now);
  // Later renders ignore the argument, so this stays the very object the form began with.
  const [first] = useState(form);
  // Compares objects, not their contents. Each change builds a new object, so a text that was
  // typed and then deleted again still counts as a change.
  useLeaveQuestion(() => form !== first);
  // Merges into the latest state and not into the one of this render, because selection pages call
  // it long after the render that handed it to them. Otherwise a late choice could undo other
  // changes.
  const change = (changes: Partial<typeof form>) => setForm((before) => ({ ...before, ...changes }));
  // One builder for the five free texts. The field name serves both to read the value and, as a
  // computed key, to write it, so it must be a key of the form's state.
  const typed = (title: string, field: 'telephone' | 'nativePlace' | 'address' | 'registerPlace' | 'workPlace') => (
    <TitledInputCell
      title={title}
      keyboardType={field === 'telephone' ? 'phone-pad' : undefined}
      value={form[field]}
      onChange={(text) => change({ [field]: text })}
    />
  );
  // Gives submit access to refuse, which is called with the message for the first field that
  // fails.
  const fields = useRef<FormHandle>(null);
  // The checks run in a fixed order and stop at the first failure, so one message appears at a
  // time. Each message begins with the about text of a FormPart below, such as 手机号 or 名族; keep the
  // two in step when rewording either.
  const submit = async () => {
    // Takes out what can't be sent as it is: two objects and a time in milliseconds. What remains
    // in rest already has the field names of the request.
    const { branch, degree, applyDate, ...rest } = form;
    if (!form.telephone) return fields.current?.refuse('手机号不能为空');
    if (!branch) return fields.current?.refuse('党支部不能为空');
    if (!form.ethnicity) return fields.current?.refuse('名族不能为空');
    if (!form.address) return fields.current?.refuse('居住地不能为空');
    if (!degree) return fields.current?.refuse('学历不能为空');
    // Built after the checks, when branch and degree are known to be set. Of the date just the day
    // counts: a time that formats as 2024-03-05 goes out as 2024-03-05T00:00:00.000Z, whatever
    // hour the picker or Date.now put in it.
    const send = () =>
      applyToJoin({
        ...rest,
        partyBranch: branch.id,
        degree: degree.codeId,
        applyDate: `${formatTime(applyDate)('YYYY-MM-DD')}T00:00:00.000Z`,
      });
    // onSent runs only if sent gives back something truthy, so after a failure that yields false
    // the form stays open with its values.
    return (await sent('正在提交', send, '提交成功', { isNew: true, onRefusal })) && onSent();
  };
  return (
    <Form ref={fields}>
      <TitledInputCell title="姓名" value={form.name} editable={false} />
      <KindChoice
        caption="性别"
        labels={['男', '女']}
        isSecond={form.gender === '女'}
        onChange={(second) => change({ gender: second ? '女' : '男' })}
      />
      <FormPart about="党支部">
        <SelectCell
          title="申请支部"
          value={form.branch?.name}
          onPress={() => navigation.navigate('SelectParty', { onSelect: (branch) => change({ branch }) })}
        />
      </FormPart>
      <TitledInputCell title="身份证号码" value={form.identity} editable={false} />
      <FormPart about="手机号">{typed('手机号码', 'telephone')}</FormPart>
      <View style={styles.gap} />
      <FormPart about="名族">
        <SelectCell
          title="民族"
          value={form.ethnicity}
          onPress={() => navigation.navigate('SelectNation', { onSelect: (ethnicity) => change({ ethnicity }) })}
        />
      </FormPart>
      <FormPart about="学历">
        <SelectCell
          title="学历"
          value={form.degree?.codeName}
          onPress={() => navigation.navigate('SelectDegree', { onSelect: (degree) => change({ degree }) })}
        />
      </FormPart>
      {typed('籍贯', 'nativePlace')}
      <View style={styles.gap} />
      <FormPart about="居住地">{typed('现居住地', 'address')}</FormPart>
      {typed('户籍所在地', 'registerPlace')}
      {typed('工作单位', 'workPlace')}
      <DateTimePickerField
        isRight
        mode="date"
        label="入党申请时间"
        value={form.applyDate}
        minDate={opened - year}
        maxDate={opened + year}
        onChange={(time) => change({ applyDate: time.getTime() })}
      />
      <PrimaryButton title="提交申请" style={styles.button} onPress={submit} />
    </Form>
  );
}

const styles = StyleSheet.create({
  gap: { height: themeVars.space_md },
  button: { margin: themeVars.space_xl },
});
