import { Chart } from '~/component/charts/Chart';
import type { ChartOption } from '~/component/charts/chart.types';
import { useStoreState } from '~/store/store';

interface StoredChartProps {
  option: ChartOption;
  height: number;
  /** Type of the action that loads what it shows. */
  load: string;
}

/** A chart of what lies in the store: it shows what is there while the newest is on its way. */
export function StoredChart({ option, height, load }: StoredChartProps) {
  const isLoading = useStoreState(({ chartLoads }) => chartLoads[load] === 'request');
  return <Chart height={height} option={option} emptyText={isLoading ? '加载中...' : undefined} />;
}
