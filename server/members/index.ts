import { branches } from './branch';
import { letterRoutes } from './letters';
import { memberRecords } from './memberRecords';
import { portraits } from './portraits';
import { records } from './records';
import { transfers } from './transfers';

export default [branches, portraits, transfers, letterRoutes, records, memberRecords];
