/*
 * Lets the user change the anonymous name: the field starts with the name in the store, and the
 * header button sends the trimmed text through a store action and leaves the page once that
 * succeeds.
 */
import { useState } from 'react';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';

/** The task behind this action tells how it went. */
const changeName = (userName: string) => loadAsync('@@stydyExam/GET_USER_ANONYMOUS', { userName });

export function AnonymousNameEditor() {
  const navigation = usePageNavigation();
  const userAnonymous = useStoreState((state) => state.userAnonymous);
  const [value, setValue] = useState(userAnonymous ?? '');

  useHeaderButton('保存', async () => {
    const text = value.trim();
    if (!text) return Toast.fail('不能为空');
    try {
      // A rejected dispatch keeps the page open with the text as typed, so the user can try again.
      // A blank name never gets this far.
      await store.dispatch(changeName(text));
    } catch {
      return undefined; // the task has told it
    }
    return navigation.goBack();
  });

  return (
    <LabeledTextInput value={value} onChangeText={setValue} placeholder="匿名名称(16字以内)" maxLength={16} autoFocus />
  );
}
