/*
 * Gathers the route functions of the office folder.
 */
import { documents } from './documents';
import { grid } from './grid';
import { issueRoutes } from './issues';

export default [documents, grid, issueRoutes];
