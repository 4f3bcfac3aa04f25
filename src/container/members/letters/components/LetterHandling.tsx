/*
 * Lets the person dealing with a letter write an opinion and, if wanted, choose who gets it next.
 * All values belong to the caller: each input reports just its own change through onChange and
 * shows what comes back in handling. The row for choosing a member appears while forwarding is
 * switched on.
 */
import { StyleSheet } from 'react-native';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { SelectCell } from '~/component/rows/SelectCell';
import { SwitchListItem } from '~/component/rows/SwitchListItem';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { ForwardCandidate } from '../api';

/**
 * The member is optional even while forwarded is true, since the switch is turned on before
 * anybody is picked. Whoever submits this has to allow for that state.
 */
export interface Handling {
  content: string;
  forwarded: boolean;
  member?: ForwardCandidate;
}
interface LetterHandlingProps {
  id: string;
  handling: Handling;
  /**
   * Receives one changed field at a time, such as { forwarded: true }. The caller has to merge it
   * into the rest; replacing the whole would lose the opinion already typed.
   */
  onChange: (changes: Partial<Handling>) => void;
}

/** What whoever has to deal with a letter says to it, and to whom it goes next. */
export function LetterHandling({ id, handling, onChange }: LetterHandlingProps) {
  const navigation = usePageNavigation();
  // Switching forwarding off hides the member but reports no change to it, so a caller that merely
  // merges still holds the earlier choice, and it shows again when the switch goes back on.
  const { content, forwarded, member } = handling;
  return (
    <>
      <SectionTitle title="处理意见" />
      <PlainTextInput
        multiline
        accessibilityLabel="处理意见"
        placeholder="请输入"
        value={content}
        onChangeText={(text) => onChange({ content: text })}
        style={styles.opinion}
      />
      <SwitchListItem title="转发" value={forwarded} onChange={(value) => onChange({ forwarded: value })} />
      {forwarded && (
        <SelectCell
          title="选择人员"
          value={member?.userName}
          onPress={() =>
            navigation.navigate('LetterForwardMemberList', { id, onChanged: (chosen) => onChange({ member: chosen }) })
          }
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  opinion: {
    ...themeText.reading,
    height: 200,
    marginBottom: 1,
    paddingVertical: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill,
  },
});
