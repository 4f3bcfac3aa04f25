import { activityRoutes } from './activities';
import { activityChoices } from './choices';
import { organising } from './organising';

export default [activityRoutes, activityChoices, organising];
