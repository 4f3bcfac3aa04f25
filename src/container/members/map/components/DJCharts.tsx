import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Chart } from '~/component/charts/Chart';
import type { ChartOption } from '~/component/charts/chart.types';
import type { RecordView } from '~/component/status/useRecord';
import { themeText, themeVars } from '~/theme/theme';
import type { NamedRate } from '../api';
import { partsChart, rateAndCountChart, rateChart } from '../charts';

interface BlockProps {
  title: string;
  /** '1' for a title as large as the headings of its page. */
  type?: '0' | '1';
  /** How the values come, see `useRecord`. */
  view?: RecordView;
}

/** The charts of the map's pages, each under its title. One without its values is on its way. */
function ChartBlock({ title, type, option, view }: BlockProps & { option?: ChartOption }) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.block}>
      <Text style={[styles.title, type === '1' && themeText.title]}>{title}</Text>
      <Chart height={width / 1.5} option={option} view={view} />
    </View>
  );
}

export const DJColumnarView = ({ valueArr, ...block }: BlockProps & { valueArr?: NamedRate[] }) => (
  <ChartBlock {...block} option={valueArr && rateChart(valueArr)} />
);

interface DoubleProps extends BlockProps {
  valueArr?: NamedRate[];
  /** What the rates are, and the counts beside them. */
  tagName0: string;
  tagName1: string;
}
export const DJColumnarDoubleView = ({ valueArr, tagName0, tagName1, ...block }: DoubleProps) => (
  <ChartBlock {...block} option={valueArr && rateAndCountChart(valueArr, [tagName0, tagName1])} />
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
  title: { ...themeText.body, marginLeft: themeVars.space_xs, marginBottom: themeVars.space_md, fontWeight: 'bold' },
});
