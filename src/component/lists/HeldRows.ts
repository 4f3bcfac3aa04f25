import { idOf } from '~/core/request/getList';
import { removeFlaseListRepeatData } from '~/core/timeUtils';

export interface PagedState<Row> {
  dataSource: Row[];
  refreshing: boolean;
  /** Complete: reaching the end asks for nothing. */
  isLoadAll: boolean;
  loading: boolean;
  /** What could not be had: the rows that were asked for, or only those after the ones held. */
  failed?: 'rows' | 'more';
  /** The server's own words when it has refused the rows: only a pull asks again. */
  refusal?: string;
  /** The rows held answer an earlier question, such as an older search. */
  outdated: boolean;
  /** Counts the refreshes that have ended. */
  round: number;
  /** Counts the answers to another question than the one before. */
  answered: number;
}

/** Positions count the rows that are shown. */
export interface RowEdits<Row> {
  refreshItem: (position: number, row: Row) => void;
  removeItem: (position: number) => void;
  /** What is gone on the server: until the list has been read again, the others would move up under the finger. */
  removeWhere: (isGone: (row: Row) => boolean) => void;
  getItem: (position: number) => Row;
  /** In front of the first. */
  addItem: (row: Row) => void;
  getDataSource: () => Row[];
  setDataSource: (rows: Row[]) => void;
}

const keyOf = (row: unknown) => (row as { key?: unknown } | null)?.key;

/** An owner may change the copy and hand it back: only then do the rows see that something changed. */
const copyOf = <T>(row: T): T =>
  row && typeof row === 'object' ? Object.assign(Object.create(Object.getPrototypeOf(row)), row) : row;

/** The rows that a list holds, and what its owner edits them with. */
export class HeldRows<Row> {
  protected state: PagedState<Row> = {
    dataSource: [],
    refreshing: false,
    isLoadAll: true,
    loading: true,
    outdated: false,
    round: 0,
    answered: 0,
  };
  /** So many rows more have been removed than added since the last page came. */
  protected removed = 0;
  /** What was done to rows since the newest refresh set out, by their ids: none stands for a row that was removed. */
  protected readonly edited = new Map<unknown, Row | undefined>();
  protected listener = () => {};

  getState = () => this.state;

  protected change(change: Partial<PagedState<Row>>): void {
    const names = Object.keys(change) as (keyof PagedState<Row>)[];
    if (names.every((name) => change[name] === this.state[name])) return; // a quiet reload draws nothing as it begins
    this.state = { ...this.state, ...change };
    this.listener();
  }

  private edit(dataSource: Row[]): void {
    this.removed += this.state.dataSource.length - dataSource.length;
    this.change({ dataSource });
  }

  /** Where the row shown at a position is held: repeated rows are held but not shown. */
  private placeOf(position: number): number {
    const { dataSource } = this.state;
    const shown = removeFlaseListRepeatData(dataSource);
    return shown === dataSource ? position : dataSource.indexOf(shown[position]!);
  }

  private getDataSource = (): Row[] => this.state.dataSource.map(copyOf);
  private setDataSource = (rows: Row[]): void => this.edit([...rows]);
  private getItem = (position: number): Row => copyOf(this.state.dataSource[this.placeOf(position)]!);
  private addItem = (row: Row): void => this.edit([row, ...this.state.dataSource]);

  private refreshItem = (position: number, row: Row): void => {
    const place = this.placeOf(position);
    this.edited.set(idOf(this.state.dataSource[place]), row);
    this.edit(this.state.dataSource.map((held, at) => (at === place ? row : held)));
  };

  private removeItem = (position: number): void => {
    const { dataSource } = this.state;
    const place = this.placeOf(position);
    this.edited.set(idOf(dataSource[place]), undefined);
    const key = dataSource.length && keyOf(dataSource[0]) !== undefined ? keyOf(dataSource[place]) : undefined;
    // Its repetitions go too, or one of them would show in its place.
    this.edit(dataSource.filter((row, at) => at !== place && (key === undefined || keyOf(row) !== key)));
  };

  private removeWhere = (isGone: (row: Row) => boolean): void => {
    const { dataSource } = this.state;
    for (const row of dataSource.filter(isGone)) this.edited.set(idOf(row), undefined);
    this.edit(dataSource.filter((row) => !isGone(row)));
  };

  /** What the owner of the list edits its rows with. */
  readonly edits: RowEdits<Row> = {
    getDataSource: this.getDataSource,
    setDataSource: this.setDataSource,
    getItem: this.getItem,
    addItem: this.addItem,
    refreshItem: this.refreshItem,
    removeItem: this.removeItem,
    removeWhere: this.removeWhere,
  };
}
