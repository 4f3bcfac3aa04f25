/*
 * Every value handed over becomes null, even a list or record.
 */
import { openChangedPages } from './changed.ts';

openChangedPages('a field is null', () => null);
