/*
 * Checks how figures are cut and put on axes, and how a map level is drawn when outlines are
 * missing or misnamed.
 */
import { levelOf, mapOption } from './areas';
import { floored, rateAndCountChart } from './charts';

// 8.2 * 100 gives 819.9999999999999, which would be cut to 8.19 if it weren't rounded to six
// places first. 66.666 shows that nothing is rounded up to 66.67.
it.each([
  [8.2, 8.2],
  [66.666, 66.66],
  [99.999, 99.99],
  [undefined, 0],
])('cuts %p after two decimals: %p', (value, expected) => expect(floored(value)).toBe(expected));

it('measures counts on an axis of their own, unchanged', () => {
  const { series } = rateAndCountChart([{ name: 'a', rate: 1.239, count: 3.14159 }], ['率', '数']) as any;
  expect(series.map(({ yAxisIndex, data }: any) => [yAxisIndex, data])).toEqual([
    [0, [1.23]],
    [1, [3.14159]],
  ]);
});

// Neither geometry can be read, so the one outline is the frame around both points, although level
// 2 isn't the deepest.
it("shows areas as points where the server has no outline of any, since a map of nothing can't be drawn", () => {
  const area = { parentId: 'p', level: 2, longitude: 113, latitude: 31 };
  const level = levelOf(
    [
      { ...area, id: 'a', name: '甲', geometry: '' },
      { ...area, id: 'b', name: '乙', geometry: '{broken' },
    ],
    [],
  );
  const { series } = mapOption(level) as any;
  expect([level.isMax, level.outlines.length, series[0].type]).toEqual([false, 1, 'scatter']);
});

it('knows an area by its own name, whatever its outline is called', () => {
  const geometry = JSON.stringify({ type: 'Feature', properties: { name: '旧名', code: 1 } });
  const { outlines } = levelOf([{ id: 'a', parentId: 'p', level: 2, name: '甲', geometry }], []);
  expect(outlines).toEqual([{ type: 'Feature', properties: { name: '甲', code: 1 } }]);
});
