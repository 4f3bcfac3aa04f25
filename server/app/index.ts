/*
 * Lists the route functions for resources, launch and warnings.
 */
import { launch } from './launch';
import { warningRoutes } from './PartyWarning';
import { resources } from './resources';

export default [resources, launch, warningRoutes];
