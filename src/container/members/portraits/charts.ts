/*
 * Turns the replies about portraits into chart options; nothing is requested or stored here. The
 * radars read their values through `along`, by field name, so labels and values stay in step
 * however the server orders its fields. A member's own radar follows the order of `virtues`, while
 * the organisation's radar and the trend follow `organisationVirtues`.
 */
import type { ChartOption } from '~/component/charts/chart.types';
import { lines, pie, plane, radar } from '~/component/charts/options';
import { rowsOf } from '~/core/request/getList';
import { timeText } from '~/core/timeUtils';
import { look } from '../look';
import type { AnalysisBucket, CultivationComparison, FourMatPoint, KteComparison, PartyTrendPoint } from './api';
import { along, factors, fieldsOf, organisationVirtues, virtues } from './axes';

/** The member against the average. */
const compared = <Field extends string>(
  axes: Record<Field, string>,
  data: { user?: Partial<Record<Field, number>>; org?: Partial<Record<Field, number>> } | null,
  [own, average]: [string, string] = ['我的', '平均水平'],
): ChartOption => {
  // Keys and values of one object come in the same order, so the label at a place belongs to the
  // field at that place. Without data the axes remain and their values are undefined.
  const fields = fieldsOf(axes);
  return radar(Object.values(axes), [
    { name: own, values: along(fields, data?.user) },
    { name: average, values: along(fields, data?.org), dashed: true },
  ]);
};
export const cultivationChart = (data: CultivationComparison | null) => compared(virtues, data);
export const factorsChart = (data: KteComparison | null) => compared(factors, data);

const leastRange = 6;
export function fourMatChart(data: FourMatPoint[] | null): ChartOption {
  // Has to come before the range is worked out: a single NaN would make `Math.max` return NaN.
  const points = rowsOf(data).filter((point) => Number.isFinite(point.x) && Number.isFinite(point.y));
  // The same range serves both directions, which keeps the origin in the middle. Points (3.2, 1)
  // and (-7.5, 2) give 4, 1, 8 and 2, so the range is 8; smaller points leave it at 6.
  const range = Math.max(
    leastRange,
    ...points.flatMap(({ x, y }) => [x, y].map((value) => Math.ceil(Math.abs(value)))),
  );
  return plane(points, range, { right: '感知', top: '行动', bottom: '观察', left: '概念' });
}

const virtueNames = organisationVirtues.map((field) => virtues[field]);
export const organisationChart = (data: CultivationComparison) =>
  radar(virtueNames, [
    { name: '党员', values: along(organisationVirtues, data.user), color: look.members },
    { name: '党组织', values: along(organisationVirtues, data.org), labelled: true },
  ]);
export const organisationFactors = (data: KteComparison) => compared(factors, data, ['个人用户', '党组织平均']);
export const trendChart = (points: PartyTrendPoint[]) =>
  lines(
    points.map(({ createAt }) => timeText(createAt, 'YYYY-MM')),
    organisationVirtues.map((field) => ({
      name: virtues[field],
      values: points.map((point) => point[field] ?? 0),
    })),
    100,
  );

/**
 * Buckets without a name or without members are dropped, so they get neither a slice nor a label.
 */
export const sharesChart = (name: string, buckets: AnalysisBucket[], short = false) =>
  pie(
    name,
    buckets.flatMap(({ range, ct = 0 }) => (range && ct > 0 ? [{ name: range, value: ct }] : [])),
    { short },
  );
