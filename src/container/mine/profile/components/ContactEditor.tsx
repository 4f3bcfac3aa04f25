/*
 * Edits one contact field of the profile. The outer component waits until the store holds a full
 * profile, then mounts the inner one with the field's present value. Saving checks the trimmed
 * text against the field's rules, sends it, updates the copy on the phone, asks for the profile
 * anew and goes back.
 */
import { useState } from 'react';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import { saveContact } from '~/container/mine/api';
import { mineTypes } from '~/container/mine/types';
import { changeStoredProfile } from '~/core/profile';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { contactFault, contactRules, type ContactField } from '../contactRules';

interface FieldEditorProps {
  field: ContactField;
  title?: string;
  initial: string;
}

function FieldEditor({ field, title, initial }: FieldEditorProps) {
  const navigation = usePageNavigation();
  const [value, setValue] = useState(initial);

  useHeaderButton('保存', async () => {
    const text = value.trim();
    const fault = contactFault(field, text);
    if (fault) return Toast.fail(fault);
    const save = async () => {
      await saveContact({ [field]: text });
      // Comes after the server call, so a refused value isn't kept on the phone. With it kept, the
      // new value shows even if the reload below fails.
      await changeStoredProfile({ [field]: text });
    };
    if (!(await sent(undefined, save))) return undefined;
    void store.dispatch(loadAsync(mineTypes.GET_MY_MESSAGE));
    return navigation.goBack();
  });

  return (
    <LabeledTextInput
      value={value}
      onChangeText={setValue}
      placeholder="请输入..."
      accessibilityLabel={title}
      keyboardType={contactRules[field].keyboardType}
      autoFocus
    />
  );
}

/** One of the user's contact fields, once the profile is known. */
export function ContactEditor({ field, title }: Omit<FieldEditorProps, 'initial'>) {
  const profile = useStoreState((state) => state.myMes);
  // `FieldEditor` takes `initial` only when it mounts. Mounted on a preliminary profile, it would
  // start empty and stay so when the real value arrives.
  if (!profile.id || profile.isPreliminary) return null;
  return <FieldEditor field={field} title={title} initial={profile[field] ?? ''} />;
}
