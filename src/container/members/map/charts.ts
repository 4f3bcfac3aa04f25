/*
 * Turns named figures into the options of the map's bar and pie charts, without fetching or
 * drawing anything. Rates are cut by `floored` on their way, while counts go through as they come.
 */
import { bars, pie } from '~/component/charts/options';
import { look } from '../look';
import type { NamedRate } from './api';

/** Cut after two decimals; what a computer makes of 8.2 stays 8.2. */
export const floored = (value = 0): number => Math.floor(Number((value * 100).toFixed(6))) / 100;

/**
 * A row without a name still yields a label, so names and values stay paired by position.
 */
const namesOf = (rows: NamedRate[]) => rows.map(({ name }) => name ?? '');

export const rateChart = (rows: NamedRate[]) => ({
  ...bars(namesOf(rows), [{ name: '', values: rows.map(({ rate }) => floored(rate)) }]),
  color: [look.rate],
});
/** Rates on the left, counts on the right. */
export const rateAndCountChart = (rows: NamedRate[], [rate, count]: readonly [string, string]) => ({
  ...bars(namesOf(rows), [
    { name: rate, values: rows.map((row) => floored(row.rate)) },
    { name: count, values: rows.map((row) => row.count), right: true },
  ]),
  color: [look.rate, look.count],
});
export const partsChart = (name: string, parts: { name: string; value: number }[]) => pie(name, parts);
