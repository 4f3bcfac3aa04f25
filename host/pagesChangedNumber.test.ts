/*
 * 5 becomes '5'; texts, booleans and null stay as they are.
 */
import { openChangedPages } from './changed.ts';

openChangedPages('a number is a text', (value) => (typeof value === 'number' ? String(value) : value));
