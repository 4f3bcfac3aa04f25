import { failureText, isRefusal } from '~/core/request/failure';
import { idOf, notRepeating } from '~/core/request/getList';
import type { PagedReply } from '~/core/request/paged';
import { request } from '~/core/request/request';
import { surely } from '~/core/surely';
import { removeFlaseListRepeatData } from '~/core/timeUtils';
import { wait } from '~/core/wait';
import { Toast } from '../LGWidget/Toast';
import { HeldRows, type PagedState } from './HeldRows';
import { callFor, questionOf, readPage, type PageSource } from './pageSource';

const shortestRefresh = 800;
const mostRowsInPlace = 100;
/** So many pages are asked for after one that brings nothing to show; some servers repeat a page for ever. */
const furtherPages = 3;

const countShown = (rows: unknown[]) => removeFlaseListRepeatData(rows).length;

/**
 * Something new in front pushes the last rows held onto the next page, where they may have changed: how many of that page
 * they are.
 */
function countPushed(held: unknown[], read: unknown[]): number {
  const place = held.findLastIndex((row) => !!idOf(row) && idOf(row) === idOf(read[0]));
  const pushed = place < 0 ? [] : held.slice(place);
  return pushed.every((row, at) => idOf(row) === idOf(read[at])) ? pushed.length : 0;
}

/** How the rows of a paged list are loaded. Of overlapping replies only the newest refresh counts. */
export class PagedRows<Row> extends HeldRows<Row> {
  private source!: PageSource<any, Row>;
  private isSeen!: () => boolean;
  private pageNO = 1;
  /** Differs from `pageNO` after a reload in place, which may hold more or fewer pages than were seen. */
  private nextPage = 1;
  /** Ids of the rows that have come since the last refresh, also of those that were removed. */
  private known = new Set<unknown>();
  /** What the rows held are the answer to. */
  private question?: string;
  /** The newest refresh; what belongs to an older one is dropped. */
  private run = 0;
  private busy = false;

  /** With what the owner says now. */
  serve(source: PageSource<any, Row>, isSeen: () => boolean): void {
    this.source = source;
    this.isSeen = isSeen;
  }

  /**
   * A list under another page only shows it: that page may have come without a fault. So does one under a mask, which is
   * about what the user has just sent.
   */
  private tell(error: unknown): void {
    if (this.isSeen() && !Toast.isWaiting()) Toast.fail(failureText(error, '网络连接失败!'));
  }

  subscribe = (listener: () => void) => {
    this.listener = listener;
    return () => {
      this.listener = () => {};
      this.run++; // nobody waits for what is still on its way
    };
  };

  private get size(): number {
    return this.source.size ?? 20;
  }

  /** Whether these are all rows there are. */
  private isAll(page: PagedReply, rows: Row[]): boolean {
    const { total } = page;
    const isHeld = total !== undefined && total !== null && rows.length >= total;
    return !!this.source.getIsLoadAll?.(page, rows) || isHeld;
  }

  /**
   * The rows of a page and, as long as there is nothing to show, of the pages after it; those behind the last one
   * `known` already.
   * `end` counts the rows that the server has up to there. Nothing when a newer refresh has begun meanwhile.
   */
  private async load(first: number, size: number, held: () => Row[], known?: ReadonlySet<unknown>) {
    const { run } = this;
    const rows: Row[] = [];
    const all = () => [...held(), ...rows];
    let pages = 0;
    for (let current = first; ; current++) {
      const { url, ...options } = callFor(this.source, current, size, current > 1 ? all().at(-1) : undefined);
      const { data } = await request(url, options);
      if (run !== this.run) return undefined;
      const { page, rows: read } = readPage(this.source, data);
      // Of a page that is asked for again: what stands before the last known row was there already, or is new in front.
      const next = known ? read.findLastIndex((row) => known.has(idOf(row))) + 1 : countPushed(all(), read);
      rows.push(...read.slice(next).filter(notRepeating(all())));
      const isEmpty = !page.records.length;
      if (!isEmpty) pages++;
      const shows = countShown(all()) > countShown(held());
      const isLast = current === first + furtherPages;
      const isAll = this.isAll(page, all()) || (!shows && (isEmpty ? current > 1 : isLast));
      if (shows || isEmpty || isAll) {
        const end = (current - 1) * size + page.records.length;
        return { rows, page, pages, isAll, end, nextPage: current + 1 };
      }
    }
  }

  /** The rows held behind the last of these: a reload in place reads only so many again. */
  private rowsBehind(rows: Row[]): Row[] {
    const { dataSource } = this.state;
    const last = idOf(rows.at(-1));
    const place = last === undefined ? -1 : dataSource.findLastIndex((row) => idOf(row) === last);
    return place < 0 ? [] : dataSource.slice(place + 1);
  }

  /** A reply knows nothing of what was done to its rows while it was on its way. */
  private withEdits(rows: Row[]): Row[] {
    return rows.flatMap((row) => {
      const id = idOf(row);
      if (id === undefined || !this.edited.has(id)) return [row];
      const own = this.edited.get(id);
      return own === undefined ? [] : [own];
    });
  }

  private learn(rows: Row[]): void {
    for (const id of rows.map(idOf)) if (id !== undefined) this.known.add(id);
  }

  /**
   * Answers whether the rows have come, or a newer refresh has taken over. `isChanged`: the user may have changed them, so
   * that one lost reply is made up for.
   */
  refresh = (inPlace = false, emptied = false, isChanged = true): Promise<boolean> => {
    // Before the first rows there is no place to keep. And when a refresh from the first page is under way, that one,
    // asked anew, answers the later question too.
    return this.renew(inPlace && this.question !== undefined && !this.state.refreshing, emptied, isChanged);
  };

  /** The list's own first load, and its pulls. Whoever refreshes a list as it opens has begun the first already. */
  pull = (): void => {
    if (!this.state.refreshing) void this.renew(false, false, false);
  };

  private async renew(inPlace: boolean, emptied: boolean, isChanged: boolean): Promise<boolean> {
    const run = ++this.run;
    const startedAt = Date.now();
    const { size } = this;
    const most = Math.max(size, Math.floor(mostRowsInPlace / size) * size);
    const question = questionOf(this.source, size);
    const isNew = question !== this.question;
    const isQuiet = inPlace && !isNew;
    const wanted = isQuiet ? Math.min(size * this.pageNO, most) : size;
    const { failed } = this.state;
    const held = emptied ? [] : this.state.dataSource;
    const staysFailed = held.length ? isQuiet && failed === 'more' : !emptied;
    this.busy = true;
    this.edited.clear();
    this.change({
      dataSource: held,
      outdated: isNew && held.length > 0,
      failed: staysFailed ? failed : undefined,
      ...(!inPlace && { refreshing: true, isLoadAll: false, loading: true }),
    });

    let outcome: Partial<PagedState<Row>> = {};
    try {
      const found = await surely(() => this.load(1, wanted, () => []), isChanged && !isNew);
      const rest = inPlace ? 0 : shortestRefresh - Math.abs(Date.now() - startedAt);
      if (rest > 0) await wait(rest);
      if (!found || run !== this.run) return true;
      const isCut = isQuiet && !found.isAll && found.end >= wanted;
      const behind = isCut ? this.rowsBehind(found.rows) : [];
      const rows = this.withEdits(found.rows);
      const dataSource = [...rows, ...behind];
      const isLoadAll = found.isAll || (behind.length > 0 && this.isAll(found.page, dataSource));
      const answered = this.state.answered + Number(isNew && this.question !== undefined);
      outcome = { dataSource, outdated: false, failed: undefined, isLoadAll, loading: !isLoadAll, answered };
      this.question = question;
      this.known.clear();
      this.learn(dataSource);
      const end = found.end + behind.length;
      this.nextPage = isQuiet ? Math.max(2, Math.ceil(end / size) + 1) : found.nextPage;
      this.removed = (isQuiet && end ? (this.nextPage - 1) * size - end : 0) + found.rows.length - rows.length;
      if (!isQuiet) this.pageNO = found.nextPage;
    } catch (error) {
      if (run !== this.run) return true;
      if (!isQuiet) {
        // Rows of an older search would pass for what was found now.
        outcome = {
          failed: isNew || !held.length ? 'rows' : 'more',
          refusal: isRefusal(error) ? error.message : undefined,
        };
        this.tell(error);
      }
    }
    this.busy = false;
    this.change({ ...outcome, refreshing: false, round: this.state.round + 1 });
    return !!outcome.dataSource;
  }

  /** The end of the list is in view. */
  loadMore = async (): Promise<void> => {
    const { isLoadAll, failed } = this.state;
    if (isLoadAll || this.busy || failed === 'rows') return;
    const { run, size, removed } = this;
    // After rows were removed, the page that is next for the server begins behind the first rows still to come.
    const known = removed && this.known.size ? this.known : undefined;
    const back = known ? Math.ceil(Math.max(0, removed) / size) : 0;
    this.busy = true;
    this.removed = 0;
    if (failed) this.change({ failed: undefined });
    try {
      const held = () => this.state.dataSource;
      const found = await this.load(Math.max(1, this.nextPage - back), size, held, known);
      if (!found) return;
      const { rows, isAll, pages, nextPage } = found;
      this.learn(rows);
      this.pageNO += pages;
      this.nextPage = nextPage;
      this.change({ dataSource: [...held(), ...rows], isLoadAll: isAll, loading: !isAll });
    } catch (error) {
      if (run !== this.run) return;
      this.removed += removed;
      this.change({ failed: 'more' });
      this.tell(error);
    }
    this.busy = false;
  };
}
