import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { ChartOption } from '../../../../component/charts/chart.types';
import { Chart } from '../../../../component/charts/Chart';
import { themeText, themeVars } from '../../../../theme/theme';

/** A chart of the map's pages under its title; without an option it is on its way. */
export function ChartBlock({ title, option }: { title: string; option?: ChartOption }) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.block}>
      <Text style={styles.title}>{title}</Text>
      <Chart height={width / 1.5} option={option} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: themeVars.space_lg, backgroundColor: themeVars.color_fill },
  title: { ...themeText.body, marginBottom: themeVars.space_md, fontWeight: 'bold' },
});
