import { Chart } from '~/component/charts/Chart';
import type { ChartOption } from '~/component/charts/chart.types';
import { useRecord } from '~/component/status/useRecord';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';

interface LoadedChartProps<T> {
  /** Type of the action that loads what it shows, and its parameter. */
  load: string;
  of?: object;
  draw: (data: T) => ChartOption;
  /** Shown until it has come, and when it can't be had. */
  before: T;
  height: number;
}

/** A chart that loads by itself. */
export function LoadedChart<T>({ load, of, draw, before, height }: LoadedChartProps<T>) {
  const { record, status } = useRecord<T | null>(() => store.dispatch(loadAsync(load, of)), { onFailure() {} });
  return (
    <Chart height={height} option={draw(record ?? before)} emptyText={status === 'loading' ? '加载中...' : undefined} />
  );
}
