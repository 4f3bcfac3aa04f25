import type { Area } from '../core/routes';
import { serviceCentres } from './centres';
import { microWishes } from './wishes';

const areas: Area[] = [serviceCentres, microWishes];
export default areas;
