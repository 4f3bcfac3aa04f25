import { useState } from 'react';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { saveContact } from '~/container/mine/api';
import { mineTypes } from '~/container/mine/types';
import { changeStoredProfile } from '~/core/profile';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { contactFault, contactRules, type ContactField } from '../contactRules';
import { useSaveButton } from '../useSaveButton';

interface FieldEditorProps {
  field: ContactField;
  title?: string;
  initial: string;
}

function FieldEditor({ field, title, initial }: FieldEditorProps) {
  const navigation = usePageNavigation();
  const [value, setValue] = useState(initial);

  useSaveButton(async () => {
    const text = value.trim();
    const fault = contactFault(field, text);
    if (fault) {
      Toast.fail(fault);
      return false;
    }
    try {
      await saveContact({ [field]: text });
    } catch (error) {
      Toast.fail(failureText(error));
      return false;
    }
    await changeStoredProfile({ [field]: text });
    void store.dispatch(loadAsync(mineTypes.GET_MY_MESSAGE));
    navigation.goBack();
    return true;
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
  return profile.id ? <FieldEditor field={field} title={title} initial={profile[field] ?? ''} /> : null;
}
