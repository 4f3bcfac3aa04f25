import { branches } from './branch';
import { letterRoutes } from './letters';
import { records } from './records';
import { transfers } from './transfers';

export default [branches, transfers, letterRoutes, records];
