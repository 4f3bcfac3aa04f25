/*
 * Puts the values of an option into words, one sentence for each series or radar item. `Chart`
 * also takes an empty result as the sign that there is nothing to draw.
 */
import { isPart, type ChartOption, type Part } from './chart.types';

/**
 * 0 becomes '0' and survives the filter; null, undefined and the gap sign '-' become empty.
 */
const written = (value: unknown): string => {
  if (Array.isArray(value)) return value.map(written).filter(Boolean).join(', ');
  return typeof value === 'number' || (typeof value === 'string' && value !== '-') ? String(value) : '';
};
/**
 * Evens out a single object, a list and undefined.
 */
const listOf = (value: unknown): Part[] => [value].flat().filter(isPart);

/** What a chart says, for those who hear the page. Nothing when it has no value to draw. */
export function chartText({ series, xAxis, yAxis, radar }: ChartOption): string {
  const names: unknown[] =
    [...listOf(xAxis), ...listOf(yAxis)].find(({ type }) => type === 'category')?.data ??
    listOf(radar).flatMap(({ indicator = [] }) => indicator.map((axis: Part) => axis.name));

  const sentence = (title: unknown, items: readonly unknown[], isShare = false): string[] => {
    const parts = items.flatMap((item, at) => {
      const { name, value = '' } = isPart(item) ? item : { name: undefined, value: item };
      // A share of 0 has no slice and goes unsaid, while a bar of 0 is told.
      const text = isShare && !(Number(value) > 0) ? '' : written(value);
      // the things of a graph need no value
      const counts = text || (isPart(item) && !('value' in item));
      // `at` counts the skipped items too, so later values keep their names.
      return counts ? [`${name ?? names[at] ?? ''} ${text}`.trim()] : [];
    });
    return parts.length ? [`${title ? `${title}：` : ''}${parts.join('，')}`] : [];
  };
  return listOf(series)
    .filter(({ silent }) => !silent) // fixed labels
    .flatMap(({ type, name, data, nodes }) => {
      const items: unknown[] = data ?? nodes ?? [];
      if (type !== 'radar') return sentence(name, items, type === 'pie');
      // A radar item holds one value per axis.
      return items.flatMap((item) =>
        isPart(item) ? sentence(item.name, item.value ?? []) : sentence(name, [item].flat()),
      );
    })
    .join('；');
}
