import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { KindChoice } from '~/component/fields/KindChoice';
import { TitledInputCell } from '~/component/fields/TitledInputCell';
import { Toast } from '~/component/LGWidget/Toast';
import { SelectCell } from '~/component/rows/SelectCell';
import { failureText } from '~/core/request/failure';
import { formatTime } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { applyToJoin } from '../api';

const year = 31_536_000_000;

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

/** Asks a branch to be taken in. */
export function ApplyForm({ onSent }: { onSent: () => void }) {
  const navigation = usePageNavigation();
  const [form, setForm] = useState(firstValues);
  const [opened] = useState(Date.now);
  const change = (changes: Partial<typeof form>) => setForm((before) => ({ ...before, ...changes }));
  const typed = (title: string, field: 'telephone' | 'nativePlace' | 'address' | 'registerPlace' | 'workPlace') => (
    <TitledInputCell
      title={title}
      keyboardType={field === 'telephone' ? 'phone-pad' : undefined}
      value={form[field]}
      onChange={(text) => change({ [field]: text })}
    />
  );
  const submit = async () => {
    const { branch, degree, applyDate, ...rest } = form;
    if (!form.telephone) return Toast.fail('手机号不能为空');
    if (!branch) return Toast.fail('党支部不能为空');
    if (!form.ethnicity) return Toast.fail('名族不能为空');
    if (!form.address) return Toast.fail('居住地不能为空');
    if (!degree) return Toast.fail('学历不能为空');
    Toast.loading('正在提交');
    try {
      await applyToJoin({
        ...rest,
        partyBranch: branch.id,
        degree: degree.codeId,
        applyDate: `${formatTime(applyDate)('YYYY-MM-DD')}T00:00:00.000Z`,
      });
      onSent();
      Toast.success('提交成功');
    } catch (error) {
      Toast.fail(failureText(error));
    }
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <TitledInputCell title="姓名" value={form.name} editable={false} />
      <KindChoice
        caption="性别"
        labels={['男', '女']}
        isSecond={form.gender === '女'}
        onChange={(second) => change({ gender: second ? '女' : '男' })}
      />
      <SelectCell
        title="申请支部"
        value={form.branch?.name}
        onPress={() => navigation.navigate('SelectParty', { onSelect: (branch) => change({ branch }) })}
      />
      <TitledInputCell title="身份证号码" value={form.identity} editable={false} />
      {typed('手机号码', 'telephone')}
      <View style={styles.gap} />
      <SelectCell
        title="民族"
        value={form.ethnicity}
        onPress={() => navigation.navigate('SelectNation', { onSelect: (ethnicity) => change({ ethnicity }) })}
      />
      <SelectCell
        title="学历"
        value={form.degree?.codeName}
        onPress={() => navigation.navigate('SelectDegree', { onSelect: (degree) => change({ degree }) })}
      />
      {typed('籍贯', 'nativePlace')}
      <View style={styles.gap} />
      {typed('现居住地', 'address')}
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
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  gap: { height: themeVars.space_md },
  button: { margin: themeVars.space_xl },
});
