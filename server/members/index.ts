import { branches } from './branch';
import { letterRoutes } from './letters';
import { memberRecords } from './memberRecords';
import { records } from './records';
import { transfers } from './transfers';

export default [branches, transfers, letterRoutes, records, memberRecords];
