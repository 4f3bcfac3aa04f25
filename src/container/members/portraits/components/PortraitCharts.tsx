import { StyleSheet, View } from 'react-native';
import { Chart } from '~/component/charts/Chart';
import { themeVars } from '~/theme/theme';
import { getCultivation, getFactors, getFourMat } from '../api';
import { cultivationChart, factorsChart, fourMatChart } from '../charts';
import { usePortraitData } from '../usePortraitData';

/** So many ms the spinner of the first two shows at least. */
const shortest = 800;

interface OfMember {
  /** The user himself without it. */
  userId?: string;
}

export function PartySpiritRadar({ userId }: OfMember) {
  const data = usePortraitData(getCultivation, userId, shortest);
  return (
    <View style={styles.chart}>
      <Chart height={300} option={data === undefined ? undefined : cultivationChart(data)} />
    </View>
  );
}

export function FourMatChart({ userId }: OfMember) {
  const data = usePortraitData(getFourMat, userId, shortest);
  return (
    <View style={styles.chart}>
      <Chart height={300} emptyText="" option={data === undefined ? undefined : fourMatChart(data)} />
    </View>
  );
}

export function PersonalityRadar({ userId }: OfMember) {
  const data = usePortraitData(getFactors, userId);
  return (
    <View style={styles.chart}>
      <Chart height={400} option={data === undefined ? undefined : factorsChart(data)} />
    </View>
  );
}

const styles = StyleSheet.create({ chart: { backgroundColor: themeVars.color_fill } });
