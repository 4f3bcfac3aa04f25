/*
 * Draws one line of the lesson list: a tag for the kind, the numbered name, and either a lock or a
 * button to the chat. `lockFlag` steers the colours, the lock sign and whether the chat is
 * offered, but not the tap itself. What a tap leads to is decided by the caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import type { LessonRecord } from '../api';

interface LessonRowProps {
  lesson: LessonRecord;
  /** In the course, from 1. */
  number: number;
  /**
   * Called for locked lessons too, so that the caller can ask again whether the lock still holds
   * or say why it does.
   */
  onPress: () => unknown;
  /**
   * Offered only for an unlocked lesson with a `chatId`; the caller relies on this when it uses
   * the id unchecked.
   */
  onChat: () => void;
}

export function LessonRow({ lesson, number, onPress, onChat }: LessonRowProps) {
  // A missing or null flag counts as unlocked.
  const locked = !!lesson.lockFlag;
  const color = locked ? themeVars.color_text_grey : themeVars.color_brand;
  return (
    <View style={styles.row}>
      <Touch style={styles.lesson} onPress={onPress}>
        <View style={[styles.tag, { borderColor: color }]}>
          <Text maxFontSizeMultiplier={1.3} style={[styles.kind, { color }]}>
            {lesson.type === 'EXAM' ? '测验' : '音视频'}
          </Text>
        </View>
        <Text style={[styles.name, locked && styles.locked]} numberOfLines={lines(1)}>
          {number}.{lesson.name}
        </Text>
        {locked && <IconFont name="lockIcon" color={color} style={styles.lock} />}
      </Touch>
      {!locked && !!lesson.chatId && (
        <IconButton icon="discussIcon" label="进入课程群聊" color={themeVars.color_brand} onPress={onChat} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  lesson: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  tag: {
    minWidth: 44,
    minHeight: 20,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: themeVars.radius_xs,
  },
  kind: { fontSize: themeVars.font_size_badge, lineHeight: 16 },
  name: { ...themeText.body, flex: 1, marginHorizontal: themeVars.space_md },
  locked: { color: themeVars.color_text_grey },
  lock: { marginHorizontal: 10 },
});
