/*
 * Collects the route installers of this area in the default export, and hands the views three
 * pages, the codes being drawn for the origin of the request.
 */
import type { Views } from '../core/controls';
import { commentArea } from './comments';
import { home } from './home';
import { news } from './news';
import { noticeArea } from './notices';
import { codesPage, scanner, survey, terminals } from './scanner';
import { taskArea } from './tasks';

export const views: Views = {
  codes: (c, worlds) => c.html(codesPage(worlds, new URL(c.req.url).origin)),
  terminals: (c, worlds) => c.json(terminals(worlds)),
  survey: (c) => c.html(survey()),
};

export default [noticeArea, scanner, news, home, taskArea, commentArea];
