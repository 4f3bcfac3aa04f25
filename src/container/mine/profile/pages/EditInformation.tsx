/*
 * Chooses the editor by the `type` param: the anonymous name has its own, and the keys of
 * `contactRules` share one.
 */
import { StyleSheet, View } from 'react-native';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { AnonymousNameEditor } from '../components/AnonymousNameEditor';
import { ContactEditor } from '../components/ContactEditor';
import { contactRules, type ContactField } from '../contactRules';

/**
 * 'anonymous' is no key of `contactRules`, so the two conditions below can't both hold and the
 * page shows one editor at most.
 */
export interface EditParams {
  title?: string;
  type: ContactField | 'anonymous';
}

/** Changes one field of the user's record. */
export default function EditInformation({ params: { type, title } }: PageProps<'EditInformation'>) {
  return (
    <View style={styles.page}>
      {type === 'anonymous' && <AnonymousNameEditor />}
      {type in contactRules && <ContactEditor field={type as ContactField} title={title} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
