/*
 * Takes the pages at places 2, 5, 8 and so on.
 */
import { openPagesWithRecords } from './records.ts';

openPagesWithRecords(3, 3);
