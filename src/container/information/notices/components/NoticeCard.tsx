/*
 * Draws one notice as a card under its time, with title, text and a foot that invites a tap. The
 * whole card is a single touch, so the foot is no control of its own. It keeps no read state: the
 * dot follows `status` and goes when the parent passes a notice that is no longer 'NO_READ'.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { UnreadDot } from '~/component/rows/UnreadDot';
import { look } from '~/container/information/look';
import { millToString2 } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { NoticeRecord } from '../api';

interface NoticeCardProps {
  notice: NoticeRecord;
  onPress: () => void;
}

export const NoticeCard = ({ notice: { createdAt, topicName, status, content }, onPress }: NoticeCardProps) => (
  <Touch style={styles.row} onPress={onPress}>
    <Text style={styles.time}>{millToString2(createdAt)}</Text>
    <View style={styles.card}>
      <View style={styles.line}>
        <Text style={styles.title}>{topicName}</Text>
        {status === 'NO_READ' && <UnreadDot style={styles.dot} />}
      </View>
      <Text style={styles.content}>{content}</Text>
      <View style={styles.foot}>
        <Text style={styles.detail}> 查看详情</Text>
        <ArrowIcon />
      </View>
    </View>
  </Touch>
);

/**
 * `flexShrink` on the title lets a long one wrap within the card while the dot stays beside it; a
 * growing title would push the dot to the far edge even when the text is short.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: themeVars.space_xl, paddingTop: themeVars.space_xl },
  time: { ...themeText.fact, textAlign: 'center', color: look.aside },
  card: {
    marginTop: themeVars.space_md,
    paddingHorizontal: themeVars.space_lg,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
  line: { flexDirection: 'row', alignItems: 'center', paddingTop: themeVars.space_lg },
  title: { ...themeText.title, flexShrink: 1, fontWeight: 'bold' },
  dot: { marginLeft: themeVars.space_sm },
  content: { ...themeText.secondary, paddingVertical: themeVars.space_lg, lineHeight: 22 },
  foot: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
  },
  detail: themeText.secondary,
});
