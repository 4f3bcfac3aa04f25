import { useState } from 'react';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { useSaveButton } from '../useSaveButton';

/** The task behind this action tells how it went. */
const changeName = (userName: string) => loadAsync('@@stydyExam/GET_USER_ANONYMOUS', { userName });

export function AnonymousNameEditor() {
  const navigation = usePageNavigation();
  const userAnonymous = useStoreState((state) => state.userAnonymous);
  const [value, setValue] = useState(userAnonymous ?? '');

  useSaveButton(async () => {
    const text = value.trim();
    if (!text) {
      Toast.fail('不能为空');
      return false;
    }
    try {
      await store.dispatch(changeName(text));
    } catch {
      return false;
    }
    navigation.goBack();
    return true;
  });

  return (
    <LabeledTextInput value={value} onChangeText={setValue} placeholder="匿名名称(16字以内)" maxLength={16} autoFocus />
  );
}
