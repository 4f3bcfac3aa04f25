import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { ArrowIcon } from '../../../../component/rows/ArrowIcon';
import { themeText, themeVars } from '../../../../theme/theme';
import { AnswerSheet } from '../../../study/questions/AnswerSheet';

interface PositionBarProps {
  title: string;
  place: number;
  entries: { selectedAnswer?: string; rightAnswer?: string }[];
  onSelect: (place: number) => void;
}

/** Which question is shown, and the way to all others. */
export function PositionBar({ title, place, entries, onSelect }: PositionBarProps) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <View style={styles.bar}>
        <Text style={styles.title} numberOfLines={2}>
          {title}
        </Text>
        <Touch accessibilityLabel="答题卡" aria-expanded={open} style={styles.place} onPress={() => setOpen(!open)}>
          <Text style={styles.count}>{`${place + 1}/${entries.length}`}</Text>
          <View style={{ transform: [{ rotate: open ? '-90deg' : '90deg' }] }}>
            <ArrowIcon />
          </View>
        </Touch>
      </View>
      {open && <AnswerSheet data={entries} onSelect={onSelect} />}
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  title: { flex: 1, ...themeText.title, fontWeight: 'bold' },
  place: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  count: { ...themeText.secondary },
});
