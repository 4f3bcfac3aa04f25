/*
 * Gathers the four sets of inner activity routes into one list.
 */
import { activityRoutes } from './activities';
import { attending } from './attending';
import { activityChoices } from './choices';
import { organising } from './organising';

export default [activityRoutes, activityChoices, organising, attending];
