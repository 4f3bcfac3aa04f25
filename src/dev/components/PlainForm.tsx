/*
 * Collects the title, kind, persons and date of a visit and sends them once all four are filled
 * in. The values live in this component's state, and the page that picks persons is handed both
 * the current choice and the setter to answer with. Sending stops at the first gap; otherwise it
 * goes through `sent`, and the page is left if that succeeds.
 */
import { useRef, useState } from 'react';
import { BigButton } from '~/component/buttons/BigButton';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { SelectField } from '~/component/fields/SelectField';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import type { PickedPerson } from '~/component/pickers/api';
import { SelectCell } from '~/component/rows/SelectCell';
import { sent } from '~/component/sent';
import { usePageNavigation } from '~/navigation/PageContext';
import { addVisit, visitKinds } from '../api';

const kinds = visitKinds.map((kind) => ({ label: kind, value: kind }));

/** A form, written as any page would be. */
export default function PlainForm() {
  const navigation = usePageNavigation();
  const [title, setTitle] = useState('');
  const [kind, setKind] = useState('');
  const [persons, setPersons] = useState<PickedPerson[]>([]);
  const [date, setDate] = useState<Date>();
  // True as soon as one of the four values holds something; an empty `persons` counts as nothing
  // because its length is 0.
  const leave = useLeaveQuestion(() => !!(title || kind || persons.length || date));

  // Derived from `persons` and never stored on its own. Nobody chosen gives an empty string, which
  // the check in `send` relies on.
  const userName = persons.map((person) => person.userName).join('、');
  const form = useRef<FormHandle>(null);
  // The checks follow the order of the fields, so only the first gap is reported. They also narrow
  // `date`, which lets `add` call getTime().
  const send = async () => {
    if (!title) return form.current?.refuse('请输入走访事由');
    if (!kind) return form.current?.refuse('请选择走访类型');
    if (!userName) return form.current?.refuse('请选择走访对象');
    if (!date) return form.current?.refuse('请选择走访日期');
    const add = () => addVisit({ title, kind, userName, date: date.getTime() });
    // `add` is handed over uncalled. A falsy result skips `leave`, so the form stays open with its
    // values.
    return (await sent('正在提交...', add, '提交成功', { isNew: true })) && leave();
  };

  return (
    <Form ref={form}>
      <FormPart about="走访事由">
        <LabeledTextInput label="走访事由" placeholder="请输入" value={title} onChangeText={setTitle} />
      </FormPart>
      <FormPart about="走访类型">
        <SelectField label="走访类型" options={kinds} isShowSelectIcon onChange={({ value }) => setKind(value)} />
      </FormPart>
      <FormPart about="走访对象">
        <SelectCell
          title="走访对象"
          value={userName}
          onPress={() => navigation.navigate('NewAddPerson', { selectedPerson: persons, selectPerson: setPersons })}
        />
      </FormPart>
      <FormPart about="走访日期">
        <DateTimePickerField label="走访日期" mode="date" value={date} onChange={setDate} />
      </FormPart>
      <BigButton title="提交" onPress={send} />
    </Form>
  );
}
