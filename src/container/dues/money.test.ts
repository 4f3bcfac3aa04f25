/*
 * Checks the sums in fen, the status and label of a month, and the editing of a typed amount.
 * Amounts go in as yuan and sums come out as fen, so 30 becomes 3000.
 */
import { editAmount, tidyAmount } from './amountText';
import { monthLabel, statusOf, sumUp } from './money';

const month = (monthBaseAmount: number, amount = 0) => ({ month: 0, monthBaseAmount, amount });

// Part paid: the base is 6000 and 1000 is paid, so 5000 is due and the monthly mean is 6000 / 2.
// When 4500 is paid for 3000, due stops at 0.
test.each([
  ['nothing chosen', [], { monthly: 0, due: 0, paid: 0 }],
  ['a part is paid', [month(30, 10), month(30)], { monthly: 3000, due: 5000, paid: 1000 }],
  ['too much is paid', [month(30, 45)], { monthly: 3000, due: 0, paid: 4500 }],
  ['decimals leave no remainder', [month(0.1, 0.3), month(0.2)], { monthly: 15, due: 0, paid: 30 }],
])('sums when %s', (_case, months, sums) => expect(sumUp(months)).toEqual(sums));

test.each([
  [20, 20, 0, 'paid'],
  [0, 5, 0, 'paid'],
  [20, 5, 0, 'partlyPaid'],
  [20, 0, 0, 'unpaid'],
  [20, 0, 2, 'toCome'],
  [20, -1, 0, 'toCome'],
])('a month of %d with %d paid, begun at %d of 1, is %s', (monthBaseAmount, amount, start, status) =>
  expect(statusOf({ month: start, monthBaseAmount, amount }, 1)).toBe(status),
);

// 16:00 UTC plus eight hours is midnight on 1 March.
test('months are those of the servers, wherever the phone is', () => {
  expect(monthLabel({ month: Date.parse('2020-02-29T16:00:00Z') })).toBe('2020/03');
});

/**
 * '<' stands for the delete key; the text is tidied once, after the last key.
 */
const keys = (text: string, typed: string) =>
  tidyAmount([...typed].reduce((before, key) => editAmount(before, key === '<' ? 'delete' : key), text));
test.each([
  ['50.00', '7', '50.00'],
  ['50.00', '<<1', '50.1'],
  ['', '.5', '0.5'],
  ['', '12.', '12.0'],
  ['', '.', '0.'],
  ['', '.123', '0.12'],
  ['', '1.2.3', '1.23'],
  ['', '<005', '005'],
])('"%s" and the keys %s are %s', (text, typed, result) => expect(keys(text, typed)).toBe(result));
