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
  /** What is known from an earlier visit. */
  before: T;
  height: number;
}

/** A chart that loads by itself. */
export function LoadedChart<T extends object>({ load, of, draw, before, height }: LoadedChartProps<T>) {
  const { record, view } = useRecord<T | null>(() => store.dispatch(loadAsync(load, of)), { onFailure() {} });
  const isKnown = record !== undefined || Object.keys(before).length > 0;
  return <Chart height={height} option={isKnown ? draw(record ?? before) : undefined} view={view} />;
}
