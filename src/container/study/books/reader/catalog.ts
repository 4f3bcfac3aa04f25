import type { BookCatalogEntry } from '~/container/study/store';

export interface CatalogRow extends BookCatalogEntry {
  depth: number;
}

/** A table of contents in reading order. */
export const flatten = (entries: BookCatalogEntry[], depth = 0): CatalogRow[] =>
  entries.flatMap((entry) => [{ ...entry, depth }, ...flatten(entry.subitems ?? [], depth + 1)]);

/** The title of the section that is open, cut to what a line of the window holds beside the percentage. */
export function getBottomTitle(catalog: BookCatalogEntry[], section: string, width: number, fontScale = 1): string {
  const label =
    flatten(catalog)
      .find(({ href }) => href === section)
      ?.label.trim() ?? '';
  const letters = (width - 92) / (14 * fontScale);
  return label.length < Math.floor(letters - 1) ? label : `${label.slice(0, Math.max(0, Math.floor(letters - 4)))}...`;
}
