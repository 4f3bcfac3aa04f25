/*
 * Gathers the party routes for the server and hands the `checkup` order to the function that
 * steers check-ups.
 */
import type { Orders } from '../core/controls';
import { steerCheckups } from './appointments';
import { channels } from './channels';
import { checkups } from './checkups';
import { managers } from './managers';
import { menus } from './menus';

export const orders: Orders = { checkup: steerCheckups };

export default [menus, channels, checkups, managers];
