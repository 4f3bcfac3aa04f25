import { themeVars } from '~/theme/theme';
import { isPart, type ChartOption, type Part } from './chart.types';

/** How far letters grow with the phone's setting before a chart has no room left for them. */
export const growth = (fontScale: number): number => Math.min(fontScale, 1.3);

/** To whole points, which the phone's charts can measure. */
const grown = (part: unknown, factor: number): unknown => {
  if (Array.isArray(part)) return isPart(part[0]) ? part.map((one) => grown(one, factor)) : part;
  if (!isPart(part)) return part;
  const isSize = (key: string, value: unknown) => typeof value === 'number' && /^(fontSize|lineHeight)$/.test(key);
  return Object.fromEntries(
    Object.entries(part).map(([key, value]) => [
      key,
      isSize(key, value) ? Math.round(value * factor) : grown(value, factor),
    ]),
  );
};

/** What charts look like where their option doesn't say it, with letters that many times as large. */
export const themeOf = (factor: number): object => {
  const text = { fontSize: 12, color: themeVars.color_text_dark_gray };
  const line = { lineStyle: { color: themeVars.color_off } };
  const axis = { axisLabel: { ...text, hideOverlap: true }, nameTextStyle: text, axisLine: line, splitLine: line };
  return grown(
    {
      animation: false,
      color: [themeVars.color_brand, '#3398db', '#ffae08', '#52ba2b', '#8e6bbf', '#17a2a2', '#b0663a', '#7a8699'],
      textStyle: text,
      title: { textStyle: { fontSize: 14, fontWeight: 500, color: themeVars.color_text_base } },
      legend: { textStyle: text, itemWidth: 16, itemHeight: 10 },
      tooltip: {
        triggerOn: 'click',
        renderMode: 'richText',
        confine: true,
        textStyle: { ...text, color: themeVars.color_text_base },
      },
      categoryAxis: { ...axis, splitLine: { show: false } },
      valueAxis: axis,
      radar: {
        axisName: text,
        radius: '60%',
        splitArea: { areaStyle: { color: ['rgba(190,227,253,.5)', 'transparent'] } },
      },
      bar: { barMaxWidth: 32 },
      line: { symbolSize: 6 },
      pie: {
        // when all are 0 there are no equal parts
        stillShowZeroSum: false,
        minShowLabelAngle: 0.1,
        label: { alignTo: 'edge', edgeDistance: themeVars.space_xl, overflow: 'break', lineHeight: 16 },
        labelLine: { length: 8, length2: 0 },
      },
    },
    factor,
  ) as object;
};

const signs: Record<string, string> = { a: 'seriesName', b: 'name', c: 'value', d: 'percent' };
/** Templates are written for HTML, which the phone doesn't draw, and which no name from a server should become. */
const written = (template: string) => (item: Part) =>
  template
    .replace(/<br\s*\/?>/g, '\n')
    .replace(/\{([abcd])\}/g, (_mark, sign: string) => String(item[signs[sign]!] ?? ''));

/**
 * Chinese names along the axis are broken into lines where each has room for some signs, so that none is left out. Else
 * they are turned and cut, and as many are shown as have room. A tap tells the whole name, in lines that the chart has
 * room for.
 */
function fittedNames(axis: Part, width: number, letter: number): Part {
  const names: unknown[] = (axis.type === 'category' && axis.data) || [];
  if (!names.some((name) => /[\u3400-\u9fff]/.test(String(name)))) return axis;
  const room = (width - 86) / names.length - 4;
  const fitted =
    room < 3 * letter
      ? { rotate: 60, width: 7 * letter, overflow: 'truncate' }
      : { interval: 0, hideOverlap: false, width: room, overflow: 'break' };
  const line = new RegExp(`.{${Math.max(1, Math.floor((width - 40) / letter))}}(?=.)`, 'gu');
  const formatter = ({ value }: Part) => String(value).replace(line, '$&\n');
  return { ...axis, axisPointer: { label: { formatter } }, axisLabel: { ...fitted, ...axis.axisLabel } };
}

/** Labels beside a pie grow at its cost. */
const leavingRoom = (series: Part, factor: number): Part =>
  series.type === 'pie' && typeof series.radius === 'string'
    ? { ...series, radius: `${parseFloat(series.radius) / factor}%` }
    : series;

/** The option as it is drawn in a window of this width, with letters that many times as large. */
export function prepare(option: ChartOption, width: number, factor: number): ChartOption {
  const { xAxis, tooltip, series, ...rest } = (factor === 1 ? option : grown(option, factor)) as Part;
  const fit = (axis: Part) => fittedNames(axis, width, 12 * factor);
  return {
    ...rest,
    series: Array.isArray(series) ? series.map((one) => leavingRoom(one, factor)) : series,
    ...(xAxis && { xAxis: Array.isArray(xAxis) ? xAxis.map(fit) : fit(xAxis) }),
    tooltip:
      typeof tooltip?.formatter === 'string' ? { ...tooltip, formatter: written(tooltip.formatter) } : { ...tooltip },
  };
}
