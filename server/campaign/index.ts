import type { Area } from '../core/routes';
import { approval, grading, organising } from './evaluation';

const areas: Area[] = [grading, organising, approval];
export default areas;
