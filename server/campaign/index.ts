import type { Area } from '../core/routes';
import { disclosure } from './disclosure';
import { approval, grading, organising } from './evaluation';

const areas: Area[] = [disclosure, grading, organising, approval];
export default areas;
