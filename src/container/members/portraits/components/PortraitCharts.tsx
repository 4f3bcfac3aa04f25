/*
 * Offers three charts of one member, each loading its own data and showing its own state, so a
 * failure in one leaves the others alone. `MemberChart` joins a `read` with the `draw` that makes
 * an option of its result. The first two charts send their reads through `notAtOnce`.
 */
import { StyleSheet } from 'react-native';
import { Chart } from '~/component/charts/Chart';
import type { ChartOption } from '~/component/charts/chart.types';
import { useRecord } from '~/component/status/useRecord';
import { wait } from '~/core/wait';
import { themeVars } from '~/theme/theme';
import { getCultivation, getFactors, getFourMat } from '../api';
import { cultivationChart, factorsChart, fourMatChart } from '../charts';

/** So many ms the spinner of the first two shows at least, so that it doesn't flash. */
const shortest = 800;

/**
 * The pause starts before the reply is awaited, so the two run side by side: a reply after 300 ms
 * is handed on at 800, one after 1200 at once. A failure isn't held back.
 */
const notAtOnce = async <T,>(reply: Promise<T>): Promise<T> => {
  const pause = wait(shortest);
  const data = await reply;
  await pause;
  return data;
};

interface MemberChartProps<T> {
  read: () => Promise<T>;
  draw: (data: T) => ChartOption;
  height: number;
  emptyText?: string;
}

function MemberChart<T>({ read, draw, height, emptyText }: MemberChartProps<T>) {
  const { record, view } = useRecord(read, { onFailure() {} });
  // Undefined means that nothing has come yet; null is a reply, and `draw` has to accept it.
  const option = record === undefined ? undefined : draw(record);
  return <Chart height={height} emptyText={emptyText} option={option} view={view} style={styles.chart} />;
}

interface OfMember {
  /** The user himself without it. */
  userId?: string;
}

export const PartySpiritRadar = (of: OfMember) => (
  <MemberChart height={300} read={() => notAtOnce(getCultivation(of))} draw={cultivationChart} />
);

export const FourMatChart = (of: OfMember) => (
  <MemberChart height={300} emptyText="" read={() => notAtOnce(getFourMat(of))} draw={fourMatChart} />
);

export const PersonalityRadar = (of: OfMember) => (
  <MemberChart height={400} read={() => getFactors(of)} draw={factorsChart} />
);

const styles = StyleSheet.create({ chart: { backgroundColor: themeVars.color_fill } });
