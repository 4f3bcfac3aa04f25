import { themeVars } from '~/theme/theme';
import type { ChartOption } from './chart.types';

type Value = number | null | undefined;

export interface ChartEntry {
  name: string;
  /** In the order of the axes or names; a missing one leaves a gap. */
  values: readonly Value[];
  /** As what others are compared with. */
  dashed?: boolean;
}

interface RadarEntry extends ChartEntry {
  /** Of its line and of what that encloses. */
  color?: string;
  area?: string;
  /** Its values stand beside its points, and nothing is filled that would hide them. */
  labelled?: boolean;
}

/** Free at the sides, as beside all other things of a page. */
const side = themeVars.space_xl;

const byAxis = { trigger: 'axis' } as const;
const values = (entry: ChartEntry) => entry.values.map((value) => value ?? '-');

/** Between an axis and its name where a value may stand in between. */
const roomForValue = 28;

/** A web of axes from 0 to `max`, with one shape for each entry. */
export const radar = (axes: readonly string[], entries: readonly RadarEntry[], max = 100): ChartOption => ({
  color: ['rgb(228,50,43)', 'rgb(34,172,56)'],
  legend: entries.length > 1 ? { orient: 'vertical', right: side, bottom: 8 } : undefined,
  radar: {
    indicator: axes.map((name) => ({ name, max })),
    ...(entries.some(({ labelled }) => labelled) && { axisNameGap: roomForValue }),
  },
  series: [
    {
      type: 'radar',
      data: entries
        .filter(({ values: own }) => own.some((value) => value != null))
        .map((entry) => ({
          name: entry.name,
          value: values(entry),
          itemStyle: { color: entry.color },
          ...(entry.labelled && { label: { show: true } }),
          lineStyle: { width: entry.labelled ? 3 : 2, type: entry.dashed ? 'dashed' : 'solid', color: entry.color },
          areaStyle: entry.dashed || entry.labelled ? undefined : entry.area ? { color: entry.area } : { opacity: 0.3 },
        })),
    },
  ],
});

/** Bars side by side for each name. An entry with its `unit` at the right is measured there. */
export const bars = (names: readonly string[], entries: readonly (ChartEntry & { right?: boolean })[]): ChartOption => {
  const two = entries.some(({ right }) => right);
  const unit = (isRight: boolean) => (two ? entries.find(({ right = false }) => right === isRight)?.name : undefined);
  return {
    tooltip: { ...byAxis, axisPointer: { type: 'shadow' } },
    legend: entries.length > 1 ? { top: 0, right: side } : undefined,
    grid: { left: side, right: side, top: two ? 64 : entries.length > 1 ? 40 : 16, bottom: 8, outerBoundsMode: 'same' },
    xAxis: { type: 'category', data: [...names] },
    yAxis: two ? [{ name: unit(false) }, { name: unit(true), splitLine: { show: false } }] : {},
    series: entries.map((entry) => ({
      type: 'bar',
      name: entry.name,
      yAxisIndex: entry.right ? 1 : 0,
      data: values(entry),
    })),
  };
};

/** How numbers went from one name to the next, such as months. */
export const lines = (names: readonly string[], entries: readonly ChartEntry[], max?: number): ChartOption => ({
  tooltip: byAxis,
  legend: entries.length > 1 ? { top: 0, left: side, right: side } : undefined,
  grid: { left: side, right: 24, top: entries.length > 3 ? 72 : 40, bottom: 8, outerBoundsMode: 'same' },
  xAxis: { type: 'category', boundaryGap: false, data: [...names] },
  yAxis: { max },
  series: entries.map((entry) => ({
    type: 'line',
    name: entry.name,
    data: values(entry),
    lineStyle: { type: entry.dashed ? 'dashed' : 'solid' },
  })),
});

const longestLabel = 7;
const shortened = ({ name }: { name: string }) =>
  name.length > longestLabel ? `${name.slice(0, longestLabel)}...` : name;

type Size = [width: number, height: number];
/** Below the pie, in the middle, where no finger lies over it. */
const atBottom = (
  _touched: unknown,
  _item: unknown,
  _element: unknown,
  _shape: unknown,
  { contentSize: [width, height], viewSize }: { contentSize: Size; viewSize: Size },
) => [(viewSize[0] - width) / 2, viewSize[1] - height];

/** Shares of a whole; `name` says what they are shares of. `ring` leaves the middle free, `short` cuts long labels. */
export const pie = (
  name: string,
  parts: readonly { name: string; value: number }[],
  { ring = false, short = false }: { ring?: boolean; short?: boolean } = {},
): ChartOption => ({
  tooltip: { formatter: '{a} <br/>{b} : {c} ({d}%)', position: atBottom },
  series: [
    {
      type: 'pie',
      name,
      radius: ring ? ['40%', '60%'] : '55%',
      // an undefined one would hide what the theme says of labels
      ...(short && { label: { formatter: shortened } }),
      data: [...parts],
    },
  ],
});

/** Numbers along an axis that has no room for all of them. */
const everySecond = (value: number) => (value % 2 ? '' : String(value));

const coordinates = ({ value }: { value?: unknown }) => (value as number[]).join(', ');

/** Points on a plane around 0, whose four ends have names. */
export const plane = (
  points: readonly { x: number; y: number }[],
  range: number,
  ends: { right: string; top: string; bottom: string; left: string },
): ChartOption => {
  const axis = {
    min: -range,
    max: range,
    splitNumber: 10,
    splitLine: { show: false },
    ...(range > 5 && { axisLabel: { formatter: everySecond } }),
    splitArea: { show: true, areaStyle: { color: ['rgba(190,227,253,.5)', 'transparent'] } },
    axisLine: { onZero: true, lineStyle: { color: '#3259B8' } },
  };
  // clear of the numbers along the axes
  const offsets = { right: [0, 0], top: [0, 0], bottom: [0, 20], left: [-20, 0] };
  const places = { right: [range, 0], top: [0, range], bottom: [0, -range], left: [-range, 0] } as const;
  return {
    grid: { top: 28, left: 80, right: 64, bottom: 54 },
    xAxis: axis,
    yAxis: axis,
    series: [
      {
        type: 'scatter',
        symbolSize: 20,
        itemStyle: { color: '#E4322B' },
        // at the edge it lies over the numbers of an axis
        label: { show: true, position: 'bottom', formatter: coordinates, backgroundColor: '#fffc', padding: 2 },
        tooltip: { formatter: coordinates },
        data: points.map(({ x, y }) => [x, y]),
      },
      {
        type: 'scatter',
        silent: true,
        symbolSize: 0,
        tooltip: { show: false },
        data: (['right', 'top', 'bottom', 'left'] as const).map((position) => ({
          name: ends[position],
          value: [...places[position]],
          label: { show: true, position, offset: offsets[position], formatter: '{b}', color: '#409EFF', fontSize: 16 },
        })),
      },
    ],
  };
};

/** Things and what ties them together. */
export const graph = (
  nodes: readonly { id?: string; name: string }[],
  links: readonly { source: string | number; target: string | number }[],
): ChartOption => ({
  series: [
    {
      type: 'graph',
      layout: 'force',
      roam: true,
      symbolSize: 16,
      force: { repulsion: 250, gravity: 0.15, edgeLength: 60, layoutAnimation: false },
      labelLayout: { hideOverlap: true },
      label: { show: true, position: 'bottom' },
      lineStyle: { color: '#b1b4bb' },
      data: [...nodes],
      links: [...links],
    },
  ],
});
