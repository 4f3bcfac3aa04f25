/*
 * Draws a chart in the browser, into a div that is read out as one image.
 */
import { SVGRenderer } from 'echarts/renderers';
import { useRef } from 'react';
import type { ChartViewProps } from './chart.types';
import { echarts, useEngine } from './engine';

echarts.use([SVGRenderer]);

export default function ChartView({ label, ...props }: ChartViewProps) {
  const element = useRef<HTMLDivElement>(null);
  // A function, because the div is not there until React has mounted it.
  useEngine(props, () => element.current);
  return <div ref={element} role="img" aria-label={label} style={{ width: props.width, height: props.height }} />;
}
