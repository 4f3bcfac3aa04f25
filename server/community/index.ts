import type { Area } from '../core/routes';
import { convenienceServices } from './benefits';
import { serviceCentres } from './centres';
import { venueBooking } from './venues';
import { microWishes } from './wishes';

const areas: Area[] = [serviceCentres, microWishes, venueBooking, convenienceServices];
export default areas;
