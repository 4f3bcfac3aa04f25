/*
 * Takes the pages at places 0, 3, 6 and so on among the routes.
 */
import { openPagesWithRecords } from './records.ts';

openPagesWithRecords(1, 3);
