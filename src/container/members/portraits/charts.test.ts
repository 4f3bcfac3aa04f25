/*
 * Checks the options that the chart functions return, without drawing them: the range of the 4mat
 * plane, and how scores and buckets are ordered, filled in and left out.
 */
import { fourMatChart, organisationChart, sharesChart, trendChart } from './charts';

// No points give the least range, 6; -7.5 counts by its size and is rounded up to 8; a whole 9
// stays 9.
it.each([
  [null, 6],
  [
    [
      { x: 3.2, y: 1 },
      { x: -7.5, y: 2 },
    ],
    8,
  ],
  [[{ x: 9, y: 0 }], 9],
])('keeps the origin of %j in the middle of a plane of %d', (points, range) => {
  const { xAxis, yAxis } = fourMatChart(points) as any;
  expect([xAxis.min, xAxis.max, yAxis.min, yAxis.max]).toEqual([-range, range, -range, range]);
});

it('puts each score on its own axis, whatever their order, and leaves out buckets without members', () => {
  // The numbers follow the axes, not the order of writing, so only reading by field name gives 1
  // to 6.
  const user = { discipline: 6, style: 5, cultivation: 4, mission: 3, politics: 2, theory: 1 };
  const { series } = organisationChart({ user }) as any;
  expect(series[0].data).toEqual([expect.objectContaining({ name: '党员', value: [1, 2, 3, 4, 5, 6] })]);
  const trend = trendChart([{ theory: 9 }]) as any;
  expect(trend.xAxis.data).toEqual(['']);
  expect(trend.series.map(({ data }: any) => data[0])).toEqual([9, 0, 0, 0, 0, 0]);
  const buckets = [{ range: '党员', ct: 2 }, { range: '', ct: 3 }, { range: '其他', ct: 0 }, { range: '无' }];
  expect((sharesChart('', buckets) as any).series[0].data).toEqual([{ name: '党员', value: 2 }]);
});
