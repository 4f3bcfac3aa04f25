/*
 * Shows the words and figures of a record: title, kind, the author if there is one, and the
 * progress as a bar and as text. With `time` the last line has the time on the left and the
 * percentage on the right; without it, the percentage alone.
 */
import { StyleSheet, Text, View } from 'react-native';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import type { StudyRecord } from '../api';

/**
 * The place in the array is the dataSource: '0' is 课程, '1' is 电子书, '2' is 视频.
 */
const kinds = ['课程', '电子书', '视频'];

interface RecordTextProps {
  record: StudyRecord;
  /** How long it was studied; of an e-book only the progress is told. */
  time?: string;
}

/** What a record is about, and how far its owner is. */
export function RecordText({ record: { title, author, dataSource, schedule }, time }: RecordTextProps) {
  // A record without a schedule counts as 0%. Only the bar is capped: 120 fills it and still reads
  // 120%.
  const percent = schedule ?? 0;
  // Number('') would be 0 and so read 课程; `|| NaN` makes an empty or missing dataSource find no
  // kind, which shows as '--'.
  return (
    <View style={styles.texts}>
      <Text style={styles.title} numberOfLines={lines(1)}>
        {title}
      </Text>
      <Text style={styles.fact} numberOfLines={1}>
        类型：{kinds[Number(dataSource || NaN)] ?? '--'}
        {!!author && `　作者：${author}`}
      </Text>
      <View style={styles.track}>
        <View style={[styles.done, { width: `${Math.min(100, percent)}%` }]} />
      </View>
      <View style={styles.facts}>
        <Text style={styles.fact}>{time ? `已学时长：${time}` : `当前进度：${percent}%`}</Text>
        {!!time && <Text style={styles.fact}>{percent}%</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: themeVars.space_md },
  title: { ...themeText.title, paddingRight: 30 },
  fact: themeText.fact,
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: themeVars.color_line },
  done: { height: 4, backgroundColor: themeVars.color_brand },
  facts: { flexDirection: 'row', justifyContent: 'space-between' },
});
