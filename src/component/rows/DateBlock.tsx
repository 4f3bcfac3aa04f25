import { StyleSheet, Text, View } from 'react-native';
import { dayjs } from '~/core/timeUtils';
import { letterEdge, themeText, themeVars } from '~/theme/theme';

interface DateBlockProps {
  /** In epoch milliseconds; without one the block stays empty. */
  time?: number;
  /** Greyed: what should take place then is cancelled. */
  off?: boolean;
}

/** When something takes place, at the head of its row: year, day, time. */
export function DateBlock({ time, off = false }: DateBlockProps) {
  const part = (pattern: string) => (time ? dayjs(time).format(pattern) : '');
  return (
    <View style={styles.date}>
      <Text style={[styles.year, off && styles.offFill]}>{part('YYYY年')}</Text>
      <Text style={[styles.day, off && styles.off]}>{part('MM-DD')}</Text>
      <Text style={[styles.time, off && styles.off]}>{part('HH:mm')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  date: {
    alignSelf: 'flex-start',
    minWidth: 72,
    alignItems: 'center',
    borderRadius: themeVars.radius_sm,
    overflow: 'hidden',
    backgroundColor: themeVars.color_fill_base,
  },
  year: {
    alignSelf: 'stretch',
    lineHeight: 20,
    textAlign: 'center',
    fontSize: themeVars.font_size_caption_sm,
    color: themeVars.color_fill,
    backgroundColor: themeVars.color_brand,
  },
  day: {
    marginTop: 4,
    paddingHorizontal: 4,
    fontSize: themeVars.font_size_figure,
    fontWeight: '600',
    color: themeVars.color_brand,
  },
  time: {
    ...themeText.body,
    marginVertical: 4,
    paddingTop: 2,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_bar_line,
  },
  // bold, since that grey is hard to read
  off: { color: themeVars.color_text_light_grey, fontWeight: 'bold' },
  offFill: { ...letterEdge, fontWeight: 'bold', backgroundColor: themeVars.color_text_light_grey },
});
