/*
 * Numbers, booleans and texts become ''; null, lists and records stay.
 */
import { openChangedPages } from './changed.ts';

openChangedPages('a field is an empty text', (value) => (typeof value === 'object' ? value : ''));
