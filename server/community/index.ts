import type { Area } from '../core/routes';

const areas: Area[] = [];
export default areas;
