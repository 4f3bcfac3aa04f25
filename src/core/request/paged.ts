import type { Some } from '../changes';
import type { RequestOptions } from './request';

/** Endpoints name their page fields differently; all names travel, or the list picks a pair. */
export type PageQuery = { current: number; size: number; pageNo: number; pageNum: number; pageSize: number };

export interface PageRequest<Item = any> {
  query: PageQuery;
  method: 'GET';
  url: string;
  /** The last row held; an empty record for the first page. */
  lastItem: Partial<Item>;
}

export interface PagedReply<Item = any> {
  records: Item[];
  /** Rows of the whole list. */
  total?: number;
}

/** How a list asks for its pages. Called also to see whether the question has changed, so it does nothing else. */
export interface Paged<Item> {
  getRequestParam: (page: PageRequest) => { url: string } & RequestOptions;
  /** What its rows show: the list is asked for again once one of these was changed on another page. */
  shows?: Some;
  /** What a row's fields are taken for (see `fields`). */
  read?: (row: Item) => Item;
  /** Never set: it carries the type of the rows. */
  itemType?: Item;
}

type PageCall = { url: string } & Partial<RequestOptions>;

/**
 * A list that comes in pages, or whole in one reply:
 *
 *     export const articles = paged<NewsRecord, ArticleFilter>((page, { channel }) => ({ url, query: { ...page, channel } }));
 *     <RefreshList {...articles(filter)} renderItem={...} />
 *
 * Without a `query` the page's own fields go alone. `shows` names what the rows tell, such as 'vote'; `read` says what
 * their fields are taken for (see `fields`).
 */
export const paged =
  <Item, Filter = void>(
    ask: (page: PageQuery, filter: Filter, lastItem: Partial<Item>) => PageCall,
    shows?: Some,
    read?: (row: Item) => Item,
  ) =>
  (filter: Filter): Paged<Item> => ({
    shows,
    read,
    getRequestParam: ({ query, method, lastItem }) => ({ method, query, ...ask(query, filter, lastItem) }),
  });
