/*
 * Shows a branch's figures above the list of its members, for servers that don't tell activists
 * apart. The list does the loading: `branchMembers` hands the figures of a reply to `setFigures`
 * and the rows to the list. Until the first reply the figures are undefined and dashes stand in
 * their place.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { SectionTitle } from '~/component/rows/SectionTitle';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { branchMembers, type BranchFigures } from '../api';
import { memberRow } from '../components/MemberRow';

const Figure = ({ value, label }: { value: number | string; label: string }) => (
  <View style={styles.figure} accessible accessibilityLabel={`${label} ${value}`}>
    <Text style={styles.number}>{value}</Text>
    <Text style={styles.label}>{label}</Text>
  </View>
);

/**
 * Built once, outside the component, so that the list gets the same function on each render. False
 * leaves out kinds and participation.
 */
const renderItem = memberRow(false);

/** A branch and its members, as servers below 2.0.0 know them. */
export default function LearningStatistics({ params: { id } }: PageProps<'LearningStatistics'>) {
  const [figures, setFigures] = useState<BranchFigures>();
  // Before the first reply "--"; after it a figure that the server left out counts as 0.
  const shown = (figure?: number) => (figures ? (figure ?? 0) : '--');
  return (
    <>
      <SectionTitle title={`支部党员数：${figures?.total || '--'}`} />
      <View style={styles.figures}>
        <Figure value={shown(figures?.joinTotal)} label="参与必学课党员数" />
        <Figure value={shown(figures?.finishTotal)} label="完成必学课党员数" />
      </View>
      <SectionTitle title="党员学习进度" />
      <RefreshList {...branchMembers(id, setFigures)} renderItem={renderItem} />
    </>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', paddingVertical: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  figure: { flex: 1, alignItems: 'center', gap: themeVars.space_xs, paddingHorizontal: themeVars.space_md },
  number: { fontSize: themeVars.font_size_figure, fontWeight: 'bold', color: themeVars.color_text_base },
  label: { ...themeText.secondary, textAlign: 'center' },
});
