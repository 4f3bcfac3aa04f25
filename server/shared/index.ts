/*
 * Lists the route areas for stored files and for pickers.
 */
import { pickers } from './pickers';
import { storage } from './storage';

export default [storage, pickers];
