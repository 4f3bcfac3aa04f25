/*
 * Gathers the route functions for tasks and forms in one list.
 */
import { forms } from './forms';
import { tasks } from './tasks';

export default [tasks, forms];
