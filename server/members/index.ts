/*
 * Collects the route functions of the member area; `memberRecords` stands last because its
 * `/api/member/:id` pattern would also fit `/api/member/history`.
 */
import { partyAreas } from './areas';
import { branches } from './branch';
import { letterRoutes } from './letters';
import { partyMap } from './map';
import { memberRecords } from './memberRecords';
import { portraits } from './portraits';
import { records } from './records';
import { transfers } from './transfers';

export default [partyAreas, branches, partyMap, portraits, transfers, letterRoutes, records, memberRecords];
