import { useState } from 'react';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { useSaveButton } from '../useSaveButton';

/** The task behind this action tells how it went, and closes the page. */
const changeName = (userName: string) => loadAsync('@@stydyExam/GET_USER_ANONYMOUS', { userName });

export function AnonymousNameEditor() {
  const userAnonymous = useStoreState((state) => state.userAnonymous);
  const [value, setValue] = useState(userAnonymous ?? '');

  useSaveButton(async () => {
    const text = value.trim();
    if (text) void store.dispatch(changeName(text));
    else Toast.fail('不能为空');
    return !!text;
  });

  return (
    <LabeledTextInput value={value} onChangeText={setValue} placeholder="匿名名称(16字以内)" maxLength={16} autoFocus />
  );
}
