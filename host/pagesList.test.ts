/*
 * Success with [] as data: it can be looped over, without rows.
 */
import { openEveryPage } from './sweep.ts';

openEveryPage('when replies are empty lists', { body: { success: true, data: [] } });
