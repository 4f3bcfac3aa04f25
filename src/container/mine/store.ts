import type { LoadStatus } from '~/component/status/StatusView';
import type { UserProfile } from '~/core/profile';
import { listOf, recordOf } from '~/core/request/loading';
import type { DataAction } from '~/store/actions';
import type { OwnOrganisation } from './api';
import type { OrgPoints, OrgRank, OrgRule, OwnPoints } from './points/api';
import { mineTypes as types } from './types';

/** What signing in needs; there from the start. */
export const sessionSlices = {
  myMes: recordOf(types.GET_MY_MESSAGE),
  getMyMesState: (value: LoadStatus = 'init', action: DataAction): LoadStatus => {
    if (action.type === types.GET_MY_MESSAGE_SUCCESS) return 'success';
    return action.type === types.GET_MY_MESSAGE_FAIL ? 'fail' : value;
  },
};

const forgotten = true;

export const mineSlices = {
  userIntegral: recordOf(types.GET_USER_INTEGRAL),
  orgIntegral: recordOf(types.GET_ORG_INTEGRAL, forgotten),
  lodgeInfo: recordOf(types.GET_LODGE_INFO, forgotten),
  // No page reads these.
  allGroupIntegral: recordOf(types.GET_ALL_GROUP_INTEGRAL, forgotten),
  LodgeOrg: recordOf(types.GET_LODGE_ORG, forgotten),
  partyMemberPointRules: listOf(types.GET_PARTY_MEMBER_POINTS_RULES),
  partyPointRules: listOf(types.GET_PARTY_POINTS_RULES),
  newAvater: recordOf(types.CHANGE_AVATER),
  mineJobs: recordOf(types.GET_ALL_JOB),
  getMineJobsState: (value = { status: 'normal' }, action: DataAction) => {
    if (action.type === types.GET_ALL_JOB) return { status: 'request' };
    if (action.type === types.GET_ALL_JOB_SUCCESS) return { status: 'success' };
    return action.type === types.GET_ALL_JOB_FAIL ? { status: 'fail' } : value;
  },
  mineJobOperHistory: (value = {}, action: DataAction) => {
    if (action.type === types.REQUEST_JOB_OPER_HISTORY_SUCCESS) return { ...action.data };
    const emptied = [types.REQUEST_JOB_OPER_HISTORY, types.REQUEST_JOB_OPER_HISTORY_FAIL].includes(action.type);
    return emptied ? {} : value;
  },
};

declare module '~/store/state' {
  interface RootState {
    /** The signed-in user; an empty record until the profile has come. */
    myMes: Partial<UserProfile>;
    getMyMesState: LoadStatus;
    userIntegral: OwnPoints;
    orgIntegral: OrgRank;
    allGroupIntegral: { records?: OrgRank[]; total?: number };
    lodgeInfo: OrgPoints;
    LodgeOrg: OwnOrganisation;
    partyMemberPointRules: { records?: OrgRule[] };
    partyPointRules: { records?: OrgRule[] };
  }
}
