/*
 * Gathers the campaign's areas, among them the theme education routes, into one list as the
 * default export.
 */
import type { Area } from '../core/routes';
import { conduct } from './conduct';
import { disclosure } from './disclosure';
import { approval, grading, organising } from './evaluation';
import { themeEducation } from './theme';

const areas: Area[] = [disclosure, conduct, grading, organising, approval, themeEducation];
export default areas;
