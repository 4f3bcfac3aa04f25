/*
 * Any text becomes 12, even an empty one; other values stay.
 */
import { openChangedPages } from './changed.ts';

openChangedPages('a text is a number', (value) => (typeof value === 'string' ? 12 : value), { mayFail: true });
