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
import { useLayoutEffect, useRef } from 'react';
import type { ChartItem, ChartViewProps } from './chart.types';
import { themeOf } from './prepare';

echarts.use(LabelLayout);

export { echarts };

/**
 * A chart that lives as long as the view that draws it, and is there with that, not a moment later. `target` is what it
 * draws into, once that is there.
 */
export function useEngine(
  { option, width, height, factor, onPress }: Omit<ChartViewProps, 'label'>,
  target: () => unknown,
): void {
  const chart = useRef<echarts.ECharts>(undefined);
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
  useLayoutEffect(() => chart.current?.setOption(option, true), [option]);
}
