import { millToString2 } from '~/core/timeUtils';
import type { TaskFormField, TaskFormRow } from './api';

const textOf = (value: unknown): string =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : '';

/** What a row says to each field of its form. */
export const valuesOf = (row: TaskFormRow, fields: readonly TaskFormField[]): string[] =>
  fields.map((_field, place) => textOf(row[`key${place}`] ?? row[`additionalProp${place + 1}`]));

/** A value as it is read: dates travel as milliseconds. */
export const shownValue = (field?: TaskFormField, value = ''): string =>
  field?.type === 'date' && value ? (millToString2(Number(value)) ?? '') : value;

const number = /^\d*\.?\d*$/;

/** Why a row can't be saved, if it can't. */
export function formProblem(fields: readonly TaskFormField[], values: readonly string[]): string | undefined {
  for (const [place, { type, name }] of fields.entries()) {
    if (!values[place]) return '表单不能为空';
    if (type === 'number' && !number.test(values[place])) return `${name}格式错误，需为数字`;
  }
  return undefined;
}

/** Dates go as numbers, all else as typed. */
export const tableResult = (fields: readonly TaskFormField[], values: readonly string[]): Record<string, unknown> =>
  Object.fromEntries(
    fields.map(({ type }, place) => [
      `key${place}`,
      type === 'date' ? Math.trunc(Number(values[place])) : values[place],
    ]),
  );
