import { defineArea } from '../../navigation/defineArea';
import { memberSlices } from './store';
import { memberTasks } from './tasks';

defineArea('members', { slices: memberSlices, tasks: memberTasks });
