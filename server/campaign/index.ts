import type { Area } from '../core/routes';
import { conduct } from './conduct';
import { disclosure } from './disclosure';
import { themeEducation } from './theme';
import { approval, grading, organising } from './evaluation';

const areas: Area[] = [disclosure, conduct, grading, organising, approval, themeEducation];
export default areas;
