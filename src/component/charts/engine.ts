import 'echarts/lib/chart/bar';
import 'echarts/lib/chart/graph';
import 'echarts/lib/chart/line';
import 'echarts/lib/chart/pie';
import 'echarts/lib/chart/radar';
import 'echarts/lib/chart/scatter';
import 'echarts/lib/component/grid';
import 'echarts/lib/component/legendPlain';
import 'echarts/lib/component/title';
import 'echarts/lib/component/tooltip';
import * as echarts from 'echarts/core';
import { LabelLayout } from 'echarts/features';
import { useLayoutEffect, useRef, useState } from 'react';
import { isPart, type ChartItem, type ChartOption, type ChartViewProps, type Part } from './chart.types';
import { inTurn } from './inTurn';
import { themeOf } from './prepare';

echarts.use(LabelLayout);

export { echarts };

const isLoose = ({ layout, force, draggable, data }: Part) =>
  layout === 'force' && force?.layoutAnimation === false && draggable && data?.length > 0;

/**
 * Leaves the points of a graph where its forces have brought them. These would set to work again with each move of a finger
 * that drags a point: that one would stay behind, and all others jump.
 */
function settle(chart: echarts.ECharts, option: ChartOption): void {
  const series = [option.series].flat().filter(isPart);
  if (!series.some(isLoose)) return;
  const settled = series.map((own, at) => {
    if (!isLoose(own)) return {};
    const drawn = chart['getModel']().getSeriesByIndex(at).getData();
    const data: Part[] = own.data.map((point: Part, place: number) => {
      const [x, y] = drawn.getItemLayout(place);
      return { ...point, x, y };
    });
    const [xs, ys] = [data.map(({ x }) => x), data.map(({ y }) => y)];
    const [left, top] = [Math.min(...xs), Math.min(...ys)];
    // where and as large as it was, and pinched from anywhere
    const frame = { left, top, width: Math.max(...xs) - left || 1, height: Math.max(...ys) - top || 1 };
    return { layout: 'none', data, ...frame, roamTrigger: 'global' };
  });
  chart.setOption({ series: settled } as ChartOption);
}

/**
 * A chart that lives as long as the view that draws it, and is there with that unless many come together. `target` is what
 * it draws into, once that is there.
 */
export function useEngine(
  { option, width, height, factor, onPress }: Omit<ChartViewProps, 'label'>,
  target: () => unknown,
): void {
  const chart = useRef<echarts.ECharts>(undefined);
  /** Told while React draws, whose page then says so; nobody would catch it in a later turn. */
  const [failure, setFailure] = useState<{ error: unknown }>();
  const press = useRef(onPress);
  useLayoutEffect(() => {
    press.current = onPress;
  });
  const begin = useRef({ target, factor, width, height });
  useLayoutEffect(() => {
    const { target: find, factor: letters, ...size } = begin.current;
    const drawing = echarts.init(find() as HTMLElement, themeOf(letters), { renderer: 'svg', locale: 'ZH', ...size });
    drawing.on('click', (item) => press.current?.(item as ChartItem));
    chart.current = drawing;
    return () => drawing.dispose();
  }, []);
  useLayoutEffect(() => {
    const { current } = chart;
    if (current && (current.getWidth() !== width || current.getHeight() !== height)) current.resize({ width, height });
  }, [width, height]);
  useLayoutEffect(() => {
    const { current } = chart;
    if (!current) return undefined;
    return inTurn(() => {
      try {
        current.setOption(option, true);
        settle(current, option);
      } catch (error) {
        setFailure({ error });
      }
    });
  }, [option]);
  if (failure) throw failure.error;
}
