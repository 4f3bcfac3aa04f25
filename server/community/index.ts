import { serviceCentres } from './centres';
import { gatherings } from './gatherings';
import { microWishes } from './wishes';

export default [serviceCentres, microWishes, gatherings];
