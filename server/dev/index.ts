import { visitRoutes } from './visits';

export default [visitRoutes];
