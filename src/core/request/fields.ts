import { tidied } from '~/platform/tidied';
import { rowsOf } from './getList';

type Readers<T> = { [K in keyof T]?: (value: any) => T[K] | undefined };

/**
 * Some servers write numbers as texts, texts as numbers, and 0 for no. This says what the app takes a record's fields for
 * where their names don't tell (see `tidied`); one that can't be read as that is missing. All others stay as they are.
 *
 *     const toVenue = fields<Venue>({ seats: number, open: flag, slots: eachRow(fields<Slot>({ price: number })) });
 */
export function fields<T extends object>(readers: Readers<T>): <Row extends Partial<T>>(record: Row) => Row {
  const names = Object.keys(readers) as (keyof T)[];
  return (record) => {
    const read: Partial<T> = { ...record };
    for (const name of names) {
      if (read[name] !== undefined) read[name] = readers[name]!(read[name]);
      if (read[name] === undefined) delete read[name];
    }
    return read as typeof record;
  };
}

export const text = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

export function number(value: unknown): number | undefined {
  const read = tidied(typeof value === 'string' && value.trim() ? Number(value) : value);
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
}

export const flag = (value: unknown): boolean => !!value && value !== '0' && value !== 'false';

export const eachRow =
  <Row>(read: (row: Row) => Row) =>
  (rows: readonly Row[]): Row[] =>
    rowsOf(rows).map(read);
