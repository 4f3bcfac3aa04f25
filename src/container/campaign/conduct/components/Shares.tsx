/*
 * Draws the shares of stars, attitudes and efficiency as pillars, a ring with a legend, and bars.
 * The views take ready entries with a name and a rate between 0 and 1, and leave the printed
 * percentage to `percentText`. They hold no state, and each gives way to a thin blank view when
 * its list is empty.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Chart } from '~/component/charts/Chart';
import type { ChartOption } from '~/component/charts/chart.types';
import { themeText, themeVars } from '~/theme/theme';
import { look } from '../look';
import { percentText, type ShareEntry } from '../shares';

interface SharesProps {
  /**
   * The names serve as React keys, so they have to differ within one list.
   */
  valueArr: ShareEntry[];
}

const nothing = <View style={{ height: 1 }} />;
/**
 * Height of a pillar whose rate equals `maxValue`. With a `maxValue` of 1, a rate of 0.5 gives 0.5
 * / 1 * 85 = 42.5.
 */
const highest = 85;

/** How many stars were given how often. */
export function EvaluateStarRatioView({ valueArr, maxValue }: SharesProps & { maxValue: number }) {
  if (!valueArr.length) return nothing;
  return (
    <View style={styles.part}>
      <Text style={styles.heading}>星级占比:</Text>
      <View style={styles.columns}>
        {valueArr.map((entry) => (
          <View key={entry.name} style={styles.column}>
            <Text style={themeText.fact}>{percentText(entry)}</Text>
            <View style={[styles.pillar, { height: (entry.rate / maxValue) * highest }]} />
            <Text style={themeText.secondary}>{entry.name}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Slices are sized by whole percents, so a rate of 0.75 becomes 75. The colours are copied because
 * `look` is read-only through `as const`, while the chart option gets an array of its own.
 */
const ring = (valueArr: ShareEntry[]): ChartOption => ({
  color: [...look.attitudes],
  tooltip: { show: false },
  legend: { show: false },
  series: [
    {
      type: 'pie',
      radius: ['50%', '70%'],
      silent: true,
      avoidLabelOverlap: false,
      label: { show: false, position: 'center' },
      emphasis: { label: { show: true, fontSize: look.ringLetters, fontWeight: 'bold' } },
      labelLine: { show: false },
      data: valueArr.map(({ name, rate }) => ({ name, value: Math.round(rate * 100) })),
    },
  ],
});

/**
 * Ring and legend are matched by position alone: the first entry gets the first of the four
 * colours in both. The entries must therefore come in the order of `look.attitudes`, from best to
 * worst, and a fifth would have no dot colour.
 */
export function EvaluateAttitudeView({ valueArr }: SharesProps) {
  if (!valueArr.length) return nothing;
  return (
    <View style={styles.part}>
      <Text style={styles.heading}>工作态度:</Text>
      <View style={styles.halves}>
        <Chart option={ring(valueArr)} height={150} emptyText="" style={styles.half} />
        <View style={[styles.half, styles.legend]}>
          {valueArr.map((entry, place) => (
            <View key={entry.name} style={styles.line}>
              <View style={[styles.dot, { backgroundColor: look.attitudes[place] }]} />
              <Text style={themeText.body}>{`${entry.name}   ${percentText(entry)}`}</Text>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * The bar and the blank view at the end grow by `rate` and `1 - rate`, so they split the width
 * that the percentage leaves over. At 0.25 the bar gets a quarter of it, and at 0 it vanishes. A
 * rate above 1 would make the second value negative.
 */
export function EvaluateEfficiencyView({ valueArr }: SharesProps) {
  if (!valueArr.length) return nothing;
  return (
    <View style={styles.part}>
      <Text style={styles.heading}>工作效率:</Text>
      {valueArr.map((entry) => (
        <View key={entry.name} style={styles.line}>
          <Text style={styles.label}>{entry.name}</Text>
          <View style={styles.track}>
            <View style={[styles.bar, { flex: entry.rate }]} />
            <Text style={[themeText.fact, styles.percent]}>{percentText(entry)}</Text>
            <View style={{ flex: 1 - entry.rate }} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * Five columns of 20% fill the row; `flexShrink` lets a sixth, as for a grade of 0, still fit in.
 * Aligning at `flex-end` puts the pillars on one base line whatever their heights.
 */
const styles = StyleSheet.create({
  part: {
    gap: themeVars.space_lg,
    marginBottom: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  heading: { ...themeText.title, fontWeight: 'bold' },
  columns: { flexDirection: 'row' },
  column: {
    width: '20%',
    flexShrink: 1,
    minHeight: 155,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: themeVars.space_xs,
  },
  pillar: { width: 15, backgroundColor: look.grade },
  halves: { flexDirection: 'row', alignItems: 'center' },
  half: { flex: 1 },
  legend: { gap: themeVars.space_md },
  line: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  dot: { width: 10, height: 10, borderRadius: 5 },
  label: { ...themeText.body, minWidth: 40, textAlign: 'right' },
  track: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  bar: { height: 10, backgroundColor: look.grade },
  percent: { marginLeft: themeVars.space_md },
});
