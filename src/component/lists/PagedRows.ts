import type { Paged, PagedReply } from '../../core/request/paged';
import { request } from '../../core/request/request';
import { Toast } from '../LGWidget/Toast';
import { removeFlaseListRepeatData } from '../../core/timeUtils';

/** What the owner of a list says about its pages. */
export interface PageSource<Item, Row = Item> extends Paged<Item> {
  /** Makes a page of a reply's `data` that isn't one. */
  getStandardData?: (data: any) => PagedReply;
  dataToModel?: (item: Item) => Row;
  /** Asked after each page: true when no more is to be had. */
  getIsLoadAll?: (page: PagedReply, rows: Row[]) => boolean;
  size?: number;
}

export interface RefreshListHandle<Row = any> {
  /** From the first page, as after a pull; `true`: in place and silently; `false, true`: from an emptied list. */
  refresh: (inPlace?: boolean, emptied?: boolean) => void;
  /** Positions count the rows that are shown. */
  refreshItem: (position: number, row: Row) => void;
  removeItem: (position: number) => void;
  getItem: (position: number) => Row;
  addItem: (row: Row) => void;
  getDataSource: () => Row[];
  setDataSource: (rows: Row[]) => void;
}

interface PagedState<Row> {
  dataSource: Row[];
  refreshing: boolean;
  /** Complete: reaching the end asks for nothing. */
  isLoadAll: boolean;
  loading: boolean;
  /** Counts the refreshes that have ended. */
  round: number;
}

const shortestRefresh = 800;
const mostRowsInPlace = 100;
const keyOf = (row: unknown) => (row as { key?: unknown } | null)?.key;

/** An owner may change the copy and hand it back: only then do the rows see that something changed. */
const copyOf = <T>(row: T): T =>
  row && typeof row === 'object' ? Object.assign(Object.create(Object.getPrototypeOf(row)), row) : row;

/** The rows of a paged list and how they are loaded. Of overlapping replies only the newest refresh counts. */
export class PagedRows<Row> {
  private source!: PageSource<any, Row>;
  private state: PagedState<Row> = { dataSource: [], refreshing: false, isLoadAll: true, loading: true, round: 0 };
  private listener = () => {};
  private pageNO = 1;
  /** Differs from `pageNO` after a reload in place, which may hold more or fewer pages than were seen. */
  private nextPage = 1;
  /** The newest refresh; what belongs to an older one is dropped. */
  private run = 0;
  private reloading = false;
  private loadingMore = false;

  /** With what the owner says now. */
  serve(source: PageSource<any, Row>): void {
    this.source = source;
  }

  getState = () => this.state;

  subscribe = (listener: () => void) => {
    this.listener = listener;
    return () => {
      this.listener = () => {};
      this.run++; // nobody waits for what is still on its way
    };
  };

  private change(change: Partial<PagedState<Row>>): void {
    this.state = { ...this.state, ...change };
    this.listener();
  }

  private get size(): number {
    return this.source.size ?? 20;
  }

  private async ask(current: number, size: number): Promise<unknown> {
    const { url, ...options } = this.source.getRequestParam({
      query: { current, size, pageNo: current, pageNum: current, pageSize: size },
      method: 'GET',
      url: '',
      lastItem: (current > 1 && this.state.dataSource.at(-1)) || {},
    });
    return (await request(url, options)).data;
  }

  private read(data: unknown): { page: PagedReply; rows: Row[] } {
    const { getStandardData, dataToModel } = this.source;
    const standard = (getStandardData ? getStandardData(data ?? {}) : data) ?? {};
    const page = (Array.isArray(standard) ? { records: standard, total: standard.length } : standard) as PagedReply;
    const records = page.records ?? [];
    try {
      return { page, rows: dataToModel ? records.map((item) => dataToModel(item)) : [...records] };
    } catch (error) {
      if (__DEV__) console.warn('A row could not be read, so its page is left out', error);
      return { page, rows: [] };
    }
  }

  /** Whether these are all rows there are. */
  private completeness(page: PagedReply, rows: Row[]): Pick<PagedState<Row>, 'isLoadAll' | 'loading'> {
    const { total } = page;
    const all = total !== undefined && total !== null && rows.length >= total;
    const isLoadAll = !!this.source.getIsLoadAll?.(page, rows) || all;
    return { isLoadAll, loading: !isLoadAll };
  }

  refresh = (inPlace = false, emptied = false): void => {
    // A refresh from the first page is under way: asked anew, it answers the later question too.
    if (inPlace && !this.state.refreshing) void this.reload();
    else void this.restart(emptied);
  };

  private async restart(emptied: boolean): Promise<void> {
    const run = ++this.run;
    const startedAt = Date.now();
    this.reloading = true;
    this.loadingMore = false;
    this.change({ refreshing: true, isLoadAll: false, loading: true, ...(emptied && { dataSource: [] }) });
    try {
      const data = await this.ask(1, this.size);
      if (run !== this.run) return;
      const { page, rows } = this.read(data);
      const rest = startedAt + shortestRefresh - Date.now();
      if (rest > 0) await new Promise((resolve) => setTimeout(resolve, rest));
      if (run !== this.run) return;
      this.reloading = false;
      this.pageNO = this.nextPage = 2;
      this.change({
        dataSource: rows,
        refreshing: false,
        round: this.state.round + 1,
        ...this.completeness(page, rows),
      });
    } catch (error) {
      if (run !== this.run) return;
      this.reloading = false;
      this.change({ refreshing: false });
      Toast.fail((error as Error)?.message || '网络连接失败!');
    }
  }

  private async reload(): Promise<void> {
    const run = ++this.run;
    const { size } = this;
    const most = Math.max(size, Math.floor(mostRowsInPlace / size) * size);
    this.reloading = true;
    this.loadingMore = false;
    try {
      const data = await this.ask(1, Math.min(size * this.pageNO, most));
      if (run !== this.run) return;
      const { page, rows } = this.read(data);
      this.nextPage = Math.max(2, Math.ceil((page.records?.length ?? 0) / size) + 1);
      this.change({ dataSource: rows, ...this.completeness(page, rows) });
    } catch {
      // what is shown stays, and stays usable
    }
    if (run !== this.run) return;
    this.reloading = false;
    this.change({ round: this.state.round + 1 });
  }

  /** The end of the list is in view. */
  loadMore = async (): Promise<void> => {
    if (this.state.isLoadAll || this.reloading || this.loadingMore) return;
    const { run } = this;
    this.loadingMore = true;
    try {
      const data = await this.ask(this.nextPage, this.size);
      if (run !== this.run) return;
      const { page, rows } = this.read(data);
      if (page.records?.length) {
        this.pageNO++;
        this.nextPage++;
        const dataSource = [...this.state.dataSource, ...rows];
        this.change({ dataSource, ...this.completeness(page, dataSource) });
      } else this.change({ isLoadAll: true, loading: false });
    } catch (error) {
      if (run === this.run) Toast.fail((error as Error)?.message);
    }
    if (run === this.run) this.loadingMore = false;
  };

  /** Where the row shown at a position is held: repeated rows are held but not shown. */
  private placeOf(position: number): number {
    const { dataSource } = this.state;
    const shown = removeFlaseListRepeatData(dataSource);
    return shown === dataSource ? position : dataSource.indexOf(shown[position]!);
  }

  private getDataSource = (): Row[] => this.state.dataSource.map(copyOf);
  private setDataSource = (rows: Row[]): void => this.change({ dataSource: [...rows] });
  private getItem = (position: number): Row => copyOf(this.state.dataSource[this.placeOf(position)]!);
  private addItem = (row: Row): void => this.change({ dataSource: [row, ...this.state.dataSource] });

  private refreshItem = (position: number, row: Row): void => {
    const place = this.placeOf(position);
    this.change({ dataSource: this.state.dataSource.map((held, at) => (at === place ? row : held)) });
  };

  private removeItem = (position: number): void => {
    const { dataSource } = this.state;
    const place = this.placeOf(position);
    const key = dataSource.length && keyOf(dataSource[0]) !== undefined ? keyOf(dataSource[place]) : undefined;
    // Its repetitions go too, or one of them would show in its place.
    this.change({
      dataSource: dataSource.filter((row, at) => at !== place && (key === undefined || keyOf(row) !== key)),
    });
  };

  /** What the owner of the list edits its rows with. */
  readonly handle: Omit<RefreshListHandle<Row>, 'refresh'> = {
    getDataSource: this.getDataSource,
    setDataSource: this.setDataSource,
    getItem: this.getItem,
    addItem: this.addItem,
    refreshItem: this.refreshItem,
    removeItem: this.removeItem,
  };
}
