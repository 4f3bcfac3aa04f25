/*
 * Serves sample visits, and lists that go wrong in a chosen way. Both draw on one list per world,
 * so a visit sent by POST also shifts what the troubles answer, until a reset.
 */
import type { Trouble, Visit } from '../../src/dev/api';
import { page, type Page } from '../core/paging';
import { people } from '../core/people';
import { need, Refusal, type Routes } from '../core/routes';
import { at, seed } from '../core/world';

const samples = [
  ['入户走访', '了解居住环境和实际困难'],
  ['困难慰问', '送去节日慰问和生活用品'],
  ['谈心谈话', '听取对支部工作的意见'],
] as const;

const visits = seed('visits', (world): Visit[] =>
  people(world)
    .all.slice(0, 130)
    .map(({ userName }, place) => {
      const [kind, title] = samples[place % samples.length]!;
      return { id: `visit-${place + 1}`, title, kind, userName, date: at(-place, '15:00') };
    }),
);
/** Calls of a list that fails every second time. */
const calls = seed('troubled calls', () => ({ count: 0 }));

/** What the pages of /dev/components load and send. */
export function visitRoutes({ get, post }: Routes): void {
  get<Page<Visit>>('/api/dev/visits', (call) => {
    const kind = call.query('kind');
    return page(
      visits(call.world).filter((visit) => !kind || visit.kind === kind),
      call,
    );
  });
  post('/api/dev/visits', ({ world, body }) => {
    const { title, kind, userName, date } = need(body, 'title', 'kind', 'userName', 'date');
    const list = visits(world);
    // The list only grows, so its length gives a fresh id: after 130 visits comes visit-131.
    list.unshift({ id: `visit-${list.length + 1}`, title, kind, userName, date });
  });

  get<Page<Visit | null> | null>('/api/dev/troubles/:trouble', async (call) => {
    const found = page(visits(call.world).slice(0, 45), call);
    const refuseSecond = () => {
      // Counts before it tests: call 1 is refused, call 2 answered, call 3 refused. `first` and
      // `more` share the count.
      if (++calls(call.world).count % 2) throw new Refusal('服务器繁忙，请稍后再试');
      return found;
    };
    // Functions, so that only the chosen trouble runs and the others leave the count alone.
    const answers: Record<Trouble, () => Page<Visit | null> | null | Promise<Page<Visit | null>>> = {
      slow: () => new Promise((resolve) => setTimeout(() => resolve(found), 3000)),
      first: refuseSecond,
      more: () => (found.current > 1 ? refuseSecond() : found),
      damaged: () => ({ ...found, records: found.records.map((visit, place) => (place % 5 ? visit : null)) }),
      // The empty query hides which page was asked for, so each page brings the same records, and
      // no total.
      repeated: () => ({ records: page(visits(call.world), { query: () => '' }).records }),
      empty: () => ({ records: [], total: 0 }),
      none: () => null,
    };
    return answers[call.param('trouble') as Trouble]();
  });
}
