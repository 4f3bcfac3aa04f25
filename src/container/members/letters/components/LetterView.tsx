/*
 * Shows a letter that is no longer a draft and, while it is pending, the fields in which it is
 * answered or forwarded. The letter comes from the page's handle, whereas what is being typed
 * lives here in `handling`, and `setUnsaved` tells the page whether leaving would lose something.
 * Confirming checks the entries, sends them and then reads the letter again. The fields and the
 * button hang on the status alone, so they go once a fresh reading is no longer pending.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { Toast } from '~/component/LGWidget/Toast';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { sent } from '~/component/sent';
import { Label } from '~/component/text/Label';
import { timeText } from '~/core/timeUtils';
import { useRenewal } from '~/core/useRenewal';
import { themeText, themeVars } from '~/theme/theme';
import { dealWithLetter } from '../api';
import { letterState } from '../states';
import type { LetterHandle } from '../useLetter';
import { LetterFiles } from './LetterFiles';
import { LetterHandling, type Handling } from './LetterHandling';

interface LetterViewProps {
  handle: LetterHandle;
  /**
   * The page keeps the value in a ref that it reads when the user wants to leave, so a call draws
   * nothing anew.
   */
  setUnsaved: (unsaved: boolean) => void;
}

/** A letter that was sent, with the way it went and the answer. */
export function LetterView({ handle, setUnsaved }: LetterViewProps) {
  const { id, letter, renew, look } = handle;
  // Starts empty and is never filled from the letter, so a letter that is read again doesn't
  // overwrite what was typed.
  const [handling, setHandling] = useState<Handling>({ content: '', forwarded: false });
  // Depends on the window and so can't stand in the style sheet: a window 375 wide leaves the
  // value at most 243.
  const contact = [styles.contact, { maxWidth: useWindowDimensions().width - 132 }];
  const isPending = letter.status === 'pending';
  // An opinion that is being written would go without a word if somebody else has dealt with the letter meanwhile.
  useRenewal(look, { renewsOnReturn: !(isPending && handling.content) });
  // Both checks return before anything is sent, with the opinion checked first. A member is
  // demanded only if the letter is to be forwarded.
  const deal = async () => {
    const { content, forwarded, member } = handling;
    if (!content) return Toast.fail('处理意见不能为空');
    if (forwarded && !member?.id) return Toast.fail('请指定转发人员');
    const send = async () => {
      // Somebody picked before forwarding was switched off again is still in `handling`. His id
      // therefore goes along only together with `forwarded`.
      await dealWithLetter(id, { content, forwarded, userId: (forwarded && member?.id) || '' });
      // Has to follow the request: if that rejects, neither this line nor the next one runs, and
      // the text still counts as unsaved.
      setUnsaved(false);
      // Fetches the new status, from which `isPending` and with it the fields and the button
      // follow.
      await renew();
    };
    // A refusal can mean that the letter has changed on the server meanwhile, so it is looked up
    // again.
    return sent(undefined, send, '操作成功', { onRefusal: look });
  };
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.head}>
          <Text style={styles.title}>{letter.title}</Text>
          {!!letter.typeList?.length && (
            <Text style={styles.types}>{letter.typeList.map(({ name }) => `#${name ?? ''}`).join('  ')}</Text>
          )}
          <View style={styles.line}>
            <Label state={letterState(letter.status)} />
            <Text style={[themeText.fact, styles.end]}>
              {letter.createdName} {timeText(letter.createdAt, 'YYYY-MM-DD')}
            </Text>
          </View>
        </View>
        <Text style={styles.text}>{letter.content}</Text>
        <ListItemRow
          title="联系电话"
          titleStyle={styles.plain}
          rightTitle={letter.phone ?? ''}
          rightTitleNumberOfLines={3}
          rightTitleStyle={contact}
          splitHeight={1}
        />
        <ListItemRow
          title="邮箱地址"
          titleStyle={styles.plain}
          rightTitle={letter.mail ?? ''}
          rightTitleNumberOfLines={3}
          rightTitleStyle={contact}
          splitHeight={1}
        />
        <LetterFiles files={letter.fileList ?? []} />
        {letter.processList?.map((entry, place) => (
          <View key={place} style={styles.entry}>
            <View style={styles.line}>
              <Text style={[themeText.body, styles.way]}>
                {entry.sendName} 转发 {entry.receiveName}
              </Text>
              <Text style={themeText.fact}>{timeText(entry.createdAt, 'YYYY-MM-DD HH:mm')}</Text>
            </View>
            <Text style={themeText.secondary}>{entry.content}</Text>
          </View>
        ))}
        {isPending && (
          <LetterHandling
            id={id}
            handling={handling}
            onChange={(changes) => {
              // Only the changed fields come in, and they are merged into the latest state: `{
              // forwarded: true }` leaves the typed content as it is, and two changes in quick
              // succession both count.
              setHandling((before) => ({ ...before, ...changes }));
              // Compared with undefined because emptying the field is a change of the text too.
              // Changes without `content`, such as choosing a member, don't mark the page as
              // unsaved.
              if (changes.content !== undefined) setUnsaved(true);
            }}
          />
        )}
        {!!letter.solveContent && (
          <>
            <SectionTitle title="书记回复" />
            <Text style={[styles.text, styles.reply]}>{letter.solveContent}</Text>
          </>
        )}
      </ScrollView>
      {isPending && <ActionBar actions={[{ title: '确定', onPress: deal }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { gap: themeVars.space_md, padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  title: { ...themeText.title, fontWeight: 'bold' },
  types: { ...themeText.body, fontWeight: 'bold', color: themeVars.color_tag_waiting },
  line: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  end: { flex: 1, textAlign: 'right' },
  way: { flex: 1 },
  text: {
    ...themeText.reading,
    marginBottom: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    paddingBottom: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  reply: { paddingTop: themeVars.space_md },
  plain: { fontWeight: 'normal' },
  contact: { ...themeText.secondary, fontWeight: 'normal' },
  entry: {
    gap: themeVars.space_sm,
    marginTop: 1,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
});
