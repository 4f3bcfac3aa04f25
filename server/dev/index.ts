/*
 * Lists the functions that add the routes of the development pages.
 */
import { unsteadyPictures } from './pictures';
import { visitRoutes } from './visits';

export default [visitRoutes, unsteadyPictures];
