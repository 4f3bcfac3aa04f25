import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Chart } from '~/component/charts/Chart';
import type { ChartOption } from '~/component/charts/chart.types';
import { themeText, themeVars } from '~/theme/theme';
import type { NamedRate } from '../api';
import { partsChart, rateAndCountChart, rateChart } from '../charts';

/** The charts of the map's pages, each under its title. One without its values is on its way. */
function ChartBlock({ title, option }: { title: string; option?: ChartOption }) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.block}>
      <Text style={styles.title}>{title}</Text>
      <Chart height={width / 1.5} option={option} />
    </View>
  );
}

export const DJColumnarView = ({ title, valueArr }: { title: string; valueArr?: NamedRate[] }) => (
  <ChartBlock title={title} option={valueArr && rateChart(valueArr)} />
);

interface DoubleProps {
  title: string;
  valueArr?: NamedRate[];
  /** What the rates are, and the counts beside them. */
  tagName0: string;
  tagName1: string;
}
export const DJColumnarDoubleView = ({ title, valueArr, tagName0, tagName1 }: DoubleProps) => (
  <ChartBlock title={title} option={valueArr && rateAndCountChart(valueArr, [tagName0, tagName1])} />
);

export interface PieProps {
  title: string;
  /** What the parts are, for who taps one. */
  tipTitle: string;
  dataList: { name: string; value: number }[];
}
export const DJMapPieView = ({ title, tipTitle, dataList }: PieProps) => (
  <ChartBlock title={title} option={partsChart(tipTitle, dataList)} />
);

const styles = StyleSheet.create({
  block: { padding: themeVars.space_lg, backgroundColor: themeVars.color_fill },
  title: { ...themeText.body, marginBottom: themeVars.space_md, fontWeight: 'bold' },
});
