/*
 * Success with null as data: reading a field of it would throw.
 */
import { openEveryPage } from './sweep.ts';

openEveryPage('when replies hold no data', { body: { success: true, data: null } });
