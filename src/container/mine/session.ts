import { defineArea } from '~/navigation/defineArea';
import { sessionSlices } from './store';
import { sessionTasks } from './tasks';

/** What signing in needs of this area; its pages follow with the signed-in app. */
export const startSession = (): void => defineArea('session', { slices: sessionSlices, tasks: sessionTasks });
