import { useState } from 'react';
import { BigButton } from '~/component/buttons/BigButton';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { SelectField } from '~/component/fields/SelectField';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import type { PickedPerson } from '~/component/pickers/api';
import { SelectCell } from '~/component/rows/SelectCell';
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
  const leave = useLeaveQuestion(() => !!(title || kind || persons.length || date));

  const userName = persons.map((person) => person.userName).join('、');
  const send = async () => {
    if (!title || !kind || !userName || !date) return Toast.fail('请填写完整');
    Toast.loading('正在提交...');
    await addVisit({ title, kind, userName, date: date.getTime() });
    Toast.success('提交成功');
    leave();
  };

  return (
    <>
      <LabeledTextInput label="走访事由" placeholder="请输入" value={title} onChangeText={setTitle} />
      <SelectField label="走访类型" options={kinds} isShowSelectIcon onChange={({ value }) => setKind(value)} />
      <SelectCell
        title="走访对象"
        value={userName}
        onPress={() => navigation.navigate('NewAddPerson', { selectedPerson: persons, selectPerson: setPersons })}
      />
      <DateTimePickerField label="走访日期" mode="date" value={date} onChange={setDate} />
      <BigButton title="提交" onPress={send} />
    </>
  );
}
