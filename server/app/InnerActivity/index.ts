import { activityRoutes } from './activities';

export default [activityRoutes];
