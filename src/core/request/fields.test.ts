/*
 * Feeds loosely typed records to a reader built with fields and checks which values are converted,
 * dropped or left alone.
 */
import { eachRow, fields, flag, number, text } from './fields';

interface Slot {
  price?: number;
}
interface Venue {
  id: string;
  seats?: number;
  isOpen?: boolean;
  slots?: Slot[];
  intro?: string;
}
const toVenue = fields<Venue>({
  id: text,
  seats: number,
  isOpen: flag,
  slots: eachRow(fields<Slot>({ price: number })),
});

// toStrictEqual tells a missing key from one that is undefined: seats '' is no number, so its key
// has to be deleted. The intro has no reader and stays the number 12.
test.each<[string, object, object]>([
  [
    'numbers as texts',
    { id: 7, seats: '30', slots: [{ price: '9.499999999999998' }] },
    { id: '7', seats: 30, slots: [{ price: 9.5 }] },
  ],
  ['0 and 1 for no and yes', { id: '7', isOpen: 0 }, { id: '7', isOpen: false }],
  ['no, written out', { id: '7', isOpen: 'false' }, { id: '7', isOpen: false }],
  ['texts that are no numbers', { id: '7', seats: '', slots: 'none' }, { id: '7', slots: [] }],
  ['what nobody asked about', { id: '7', intro: 12, more: '3' }, { id: '7', intro: 12, more: '3' }],
])('a record with %s', (_what, sent, read) => expect(toVenue(sent as Venue)).toStrictEqual(read));
