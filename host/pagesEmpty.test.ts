/*
 * Success with {} as data: reading a field gives undefined, not null.
 */
import { openEveryPage } from './sweep.ts';

openEveryPage('when replies are empty records', { body: { success: true, data: {} } });
