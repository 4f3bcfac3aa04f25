import { defineArea } from '../../../navigation/defineArea';
import { activitySlices } from './store';
import { activityTasks } from './tasks';

defineArea('activities', { slices: activitySlices, tasks: activityTasks });
