/*
 * Draws a single message with its sender's picture and name, and the time above it where the
 * record asks for one. The text comes from the record, but pictures come from the store, so a
 * picture that becomes known later appears without a new record. The row is memoised: a changed
 * message has to arrive as a new object, as one altered in place would not be drawn again.
 */
import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { ImRecord } from '~/messaging/ImManager';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { getTimeStr } from '../timeStr';
import { HeadPicture } from './HeadPicture';

/** One message: the user's own at the right, everybody else's at the left. */
export const MessageRow = memo(function MessageRow({ record }: { record: ImRecord }) {
  // `showTime` is decided before the record gets here; the row doesn't compare it with its
  // neighbours.
  const { from, fromName, content, time, showTime } = record;
  const me = useStoreState(({ myMes }) => myMes);
  // Undefined for a sender the store doesn't know; `HeadPicture` then shows its standard picture.
  const sender = useStoreState(({ imUsersInfo }) => imUsersInfo[from]);
  const isOwn = from === me.id;
  // Limits the name to two fifths of the window, 160 of 400 points, and follows when the window
  // turns or is resized.
  const { width } = useWindowDimensions();
  return (
    <View style={styles.row}>
      {showTime && <Text style={styles.time}>{getTimeStr(time)}</Text>}
      <View style={[styles.line, isOwn && styles.own]}>
        <HeadPicture avatar={(isOwn ? me : sender)?.avatar} />
        <View style={[styles.texts, isOwn && styles.ownTexts]}>
          <Text style={[styles.name, { maxWidth: width * 0.4 }]} numberOfLines={1}>
            {isOwn ? me.userName : fromName}
          </Text>
          <View style={styles.bubble}>
            <Text style={styles.content}>{content}</Text>
          </View>
        </View>
      </View>
    </View>
  );
});

/**
 * The 44 points of padding on the far side keep a long bubble from reaching the opposite edge;
 * `own` moves them to the left.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: themeVars.space_lg, paddingVertical: themeVars.space_md },
  time: {
    ...themeText.fact,
    alignSelf: 'center',
    marginBottom: themeVars.space_lg,
    paddingHorizontal: themeVars.space_md,
    paddingVertical: 3,
    borderRadius: themeVars.radius_sm,
    overflow: 'hidden',
    backgroundColor: themeVars.color_bar_line,
  },
  line: { flexDirection: 'row', alignItems: 'flex-start', paddingRight: 44 },
  own: { flexDirection: 'row-reverse', paddingRight: 0, paddingLeft: 44 },
  texts: { flexShrink: 1, alignItems: 'flex-start', marginLeft: themeVars.space_lg },
  ownTexts: { alignItems: 'flex-end', marginLeft: 0, marginRight: themeVars.space_lg },
  name: { ...themeText.fact, marginBottom: themeVars.space_xs },
  bubble: {
    maxWidth: '100%',
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_md,
    borderWidth: 1,
    borderColor: themeVars.color_bar_line,
    borderRadius: themeVars.space_sm,
    backgroundColor: themeVars.color_fill,
  },
  content: { ...themeText.reading, lineHeight: 22 },
});
