import { letterRoutes } from './letters';
import { records } from './records';
import { transfers } from './transfers';

export default [transfers, letterRoutes, records];
