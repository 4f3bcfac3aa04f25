import type { DataAction } from '~/store/actions';
import { studyJobTypes as types } from './types';

/** A value that each action of the one type replaces, and that a newly opened book may empty. */
const keptFrom =
  <T>(type: string, first: T, emptiedByBook = false) =>
  (value: T = first, action: DataAction): T => {
    if (action.type === type) return action.data;
    return emptiedByBook && action.type === types.OPEN_BOOK ? first : value;
  };

/** An entry of a book's table of contents. */
export interface BookCatalogEntry {
  id: string;
  href: string;
  label: string;
  subitems?: BookCatalogEntry[];
}

const noEntries: BookCatalogEntry[] = [];

/** The open book, and how the reader looks. */
export const studySlices = {
  returnExam: keptFrom<unknown>(types.GET_EXAM_SUCCESS, ''),
  bookCatalog: keptFrom(types.CHANGE_CATALOG, noEntries, true),
  currentCatalog: keptFrom(types.CHANGE_CURRENT_CATALOG, '', true),
  currentTheme: keptFrom(types.CHANGE_THEME, 'yellow'),
  bookFontsize: keptFrom(types.CHANGE_FONTSIZE, 18),
};

declare module '~/store/state' {
  interface RootState {
    returnExam: unknown;
    bookCatalog: BookCatalogEntry[];
    /** Address of the entry that is open. */
    currentCatalog: string;
    currentTheme: string;
    bookFontsize: number;
  }
}
