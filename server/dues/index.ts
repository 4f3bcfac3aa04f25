/*
 * Gathers the routes for dues, and lets `POST /dev/pay` steer the payments.
 */
import type { Orders } from '../core/controls';
import { bank } from './bank';
import { dues, steerPayments } from './dues';
import { payPages } from './payPages';

export const orders: Orders = { pay: steerPayments };

export default [dues, payPages, bank];
