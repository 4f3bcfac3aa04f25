/*
 * Bundles the five community route sets into one default list and offers two orders, of which
 * `gathering` unpacks an `id` before calling `moveOn`.
 */
import type { Orders } from '../core/controls';
import { approveAll } from './approvals';
import { convenienceServices } from './benefits';
import { serviceCentres } from './centres';
import { gatherings, moveOn } from './gatherings';
import { venueBooking } from './venues';
import { microWishes } from './wishes';

export const orders: Orders = { approve: approveAll, gathering: (world, { id }) => moveOn(world, id) };

export default [serviceCentres, microWishes, venueBooking, convenienceServices, gatherings];
