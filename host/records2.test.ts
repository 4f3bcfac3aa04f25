/*
 * Takes the pages at places 1, 4, 7 and so on.
 */
import { openPagesWithRecords } from './records.ts';

openPagesWithRecords(2, 3);
