import type { EChartsOption } from 'echarts';

/** Any option of echarts, as far as its kinds of charts are loaded: see engine.ts. */
export type ChartOption = EChartsOption;

/** What a tap hit. */
export interface ChartItem {
  name: string;
  value: unknown;
  seriesName?: string;
  dataIndex: number;
}

export interface ChartViewProps {
  option: ChartOption;
  /** For those who hear the page. */
  label: string;
  width: number;
  height: number;
  /** How many times as large its letters are. */
  factor: number;
  onPress?: (item: ChartItem) => void;
}

/** A part of an option that was written as such, not a colour or a list. */
export type Part = Record<string, any>;
export const isPart = (value: unknown): value is Part => !!value && Object.getPrototypeOf(value) === Object.prototype;
