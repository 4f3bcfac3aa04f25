import { convenienceServices } from './benefits';
import { serviceCentres } from './centres';
import { gatherings } from './gatherings';
import { venueBooking } from './venues';
import { microWishes } from './wishes';

export default [serviceCentres, microWishes, venueBooking, convenienceServices, gatherings];
