import { rowsOf } from '~/core/request/getList';
import type { Paged, PagedReply } from '~/core/request/paged';

/** What the owner of a list says about its pages. */
export interface PageSource<Item, Row = Item> extends Paged<Item> {
  /** Makes a page of a reply's `data` that isn't one. Not called for a reply without data. */
  getStandardData?: (data: any) => PagedReply;
  dataToModel?: (item: Item) => Row;
  /** Asked after each page: true when no more is to be had. */
  getIsLoadAll?: (page: PagedReply, rows: Row[]) => boolean;
  size?: number;
}

/** What goes out for a page. */
export const callFor = <Row>(source: PageSource<any, Row>, current: number, size: number, lastItem?: Row) =>
  source.getRequestParam({
    query: { current, size, pageNo: current, pageNum: current, pageSize: size },
    method: 'GET',
    url: '',
    lastItem: lastItem ?? {},
  });

/** What the list asks for, whatever the page. */
export function questionOf(source: PageSource<any, any>, size: number): string {
  try {
    return JSON.stringify(callFor(source, 1, size));
  } catch {
    return ''; // whoever asks for the page fails in the same way, and says so
  }
}

const nothing: PagedReply = { records: [], total: 0 };

/**
 * A reply's `data` as a page; a list is the one page there is, however many of its rows can be shown, and a reply without
 * data or records an empty one.
 */
function toPage(data: unknown, getStandardData?: (data: any) => PagedReply): PagedReply {
  const standard = data && getStandardData ? getStandardData(data) : data;
  if (Array.isArray(standard)) return { records: standard, total: 0 };
  const page = (standard ?? nothing) as PagedReply;
  return Array.isArray(page.records) ? page : { ...page, records: [] };
}

/** The rows of a reply. One that is missing or can't be read leaves out itself alone. */
export function readPage<Row>({ getStandardData, read, dataToModel }: PageSource<any, Row>, data: unknown) {
  const page = toPage(data, getStandardData);
  const rows = rowsOf(page.records).flatMap((item): Row[] => {
    try {
      const row = read ? read(item) : item;
      return [dataToModel ? dataToModel(row) : row];
    } catch (error) {
      if (__DEV__) console.warn('A row could not be read, so it is left out', error);
      return [];
    }
  });
  return { page, rows };
}
