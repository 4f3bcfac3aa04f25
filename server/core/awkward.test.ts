/*
 * Checks `awkward` on a list of twenty rows sent under thirty paths. Its oddities depend on the
 * path, so the tests look at shares across paths and at repeatability.
 */
import { awkward } from './awkward';

const rows = Array.from({ length: 20 }, (_, place) => ({
  id: `row-${place}`,
  title: `第${place}个`,
  viewCount: 100 + place,
  author: place % 2 ? '李文' : undefined,
}));
const sent = (path: string) =>
  awkward({ records: rows, total: rows.length }, path) as { records: any[]; total: unknown };
const paths = Array.from({ length: 30 }, (_, place) => `/api/some/${place}`);

test('what a record lacks is null, and one row of a list has only what none goes without', () => {
  const { records } = sent(paths[0]!);
  expect(records[0]).toMatchObject({ id: 'row-0', title: '第0个', author: null });
  // Each source row has a `viewCount`, so null there singles out the stripped row.
  const bare = records.filter(({ viewCount }) => viewCount === null);
  expect(bare).toHaveLength(1);
  expect(bare[0]).toMatchObject({ id: expect.any(String), title: expect.any(String), author: null });
});

test('some lists send a row twice and some numbers as texts, the same ones each time', () => {
  const all = paths.map(sent);
  // With 30 paths, a share above 0.1 takes at least 4 of them and one above 0.3 at least 10.
  const share = (isIt: (reply: (typeof all)[0]) => boolean) => all.filter(isIt).length / all.length;
  expect(share(({ records }) => records.length === 21)).toBeGreaterThan(0.1);
  expect(share(({ records }) => records.length === 20)).toBeGreaterThan(0.3);
  expect(share(({ total }) => total === '20')).toBeGreaterThan(0.1);
  expect(share(({ total }) => total === 20)).toBeGreaterThan(0.3);
  expect(paths.map(sent)).toEqual(all);
  // The source rows must come through all those calls unchanged.
  expect(rows[1]).toEqual({ id: 'row-1', title: '第1个', viewCount: 101, author: '李文' });
});
