/*
 * Passes the status 500 alone, with no body beside it.
 */
import { openEveryPage } from './sweep.ts';

openEveryPage('when every request fails', { status: 500 });
