/*
 * Holds the page of one letter and chooses by its status between the form and the reading view.
 * Both get the same handle and the same `setUnsaved`, which writes a ref that is read when the
 * user wants to leave.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { useFormLeaving } from '~/component/fields/useFormLeaving';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { LetterForm } from '../components/LetterForm';
import { LetterView } from '../components/LetterView';
import { isDraft, useLetter } from '../useLetter';

/** A letter to the secretary: written here while it is a draft, read afterwards. */
export default function EditLetterPage({ params }: PageProps<'EditLetterPage'>) {
  const handle = useLetter(params.id);
  const unsaved = useRef(false);
  const { askToLeave } = useFormLeaving(() => unsaved.current);
  const { letter, view } = handle;
  // Until a letter has been read it is an empty record, which counts as a draft.
  const isWritten = isDraft(letter);
  const isPending = letter.status === 'pending';
  // Runs when one of the two flags flips, as from pending to answered. A fresh reading with the
  // same status leaves the mark alone.
  useEffect(() => {
    unsaved.current = false; // it turned out to be sent, or dealt with
  }, [isWritten, isPending]);
  const page = {
    handle,
    setUnsaved(value: boolean) {
      unsaved.current = value;
    },
  };
  return (
    <View style={styles.page}>
      <NavBar
        title={params.title || '书记信箱'}
        shouldBack={() => {
          askToLeave();
          return false;
        }}
      />
      <RequestStatusView {...view}>{isWritten ? <LetterForm {...page} /> : <LetterView {...page} />}</RequestStatusView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
