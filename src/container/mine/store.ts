import type { Reducer } from 'redux';
import type { LoadStatus } from '../../component/status/StatusView';
import * as appTypes from '../../store/actions';
import type { DataAction } from '../../store/actions';
import type { UserProfile } from './api';
import { mineTypes as types } from './types';

const record: Record<string, any> = {};
const list: any[] = [];

/** Takes the data of a successful reply as it came, if any came; a user's own things go when the user signs out. */
const filledBy =
  (type: string, initial: typeof record | typeof list, own = false): Reducer<any, any> =>
  (value = initial, action: DataAction) => {
    if (action.type === type) return action.data ?? initial;
    return own && action.type === appTypes.RM_TOKEN ? initial : value;
  };

const own = true;

export const mineSlices = {
  myMes: filledBy(types.GET_MY_MESSAGE_SUCCESS, record),
  getMyMesState: (value: LoadStatus = 'init', action: DataAction): LoadStatus => {
    if (action.type === types.GET_MY_MESSAGE_SUCCESS) return 'success';
    return action.type === types.GET_MY_MESSAGE_FAIL ? 'fail' : value;
  },
  userIntegral: filledBy(types.GET_USER_INTEGRAL_SUCCESS, record),
  orgIntegral: filledBy(types.GET_ORG_INTEGRAL_SUCCESS, record, own),
  allGroupIntegral: filledBy(types.GET_ALL_GROUP_INTEGRAL_SUCCESS, record, own),
  lodgeInfo: filledBy(types.GET_LODGE_INFO_SUCCESS, record, own),
  myLodge: filledBy(types.GET_MY_LODGE_SUCCESS, list, own),
  LodgeOrg: filledBy(types.GET_LODGE_ORG_SUCCESS, record, own),
  memberMessage: filledBy(types.GET_MEMBER_MESSAGE_SUCCESS, record),
  character: filledBy(types.GET_CHARACTER_SUCCESS, record),
  orgCharacter: filledBy(types.GET_ORG_CHARACTER_SUCCESS, record),
  myKte: filledBy(types.GET_MY_KTE_SUCCESS, record),
  orgKte: filledBy(types.GET_ORG_KTE_SUCCESS, record),
  fourMat: filledBy(types.GET_FOUR_MAT_SUCCESS, record),
  personKnowledge: filledBy(types.GET_PERSON_KNOWLEDGE_SUCCESS, list),
  partyTrend: filledBy(types.GET_PARTY_TREND_SUCCESS, list),
  waitStudy: filledBy(types.GET_WAIT_STUDY_SUCCESS, list),
  startStudy: filledBy(types.GET_START_STUDY_SUCCESS, list),
  completeStudy: filledBy(types.GET_COMPLETE_STUDY_SUCCESS, list),
  studyScore: filledBy(types.GET_STUDY_SCORE_SUCCESS, record),
  userCompleteStudy: filledBy(types.GET_COMPLETE_STUDY_With_ID_SUCCESS, list),
  memberType: filledBy(types.GET_MEMBER_TYPE_SUCCESS, list),
  memberDegree: filledBy(types.GET_MEMBER_DEGREE_SUCCESS, list),
  memberDate: filledBy(types.GET_MEMBER_DATE_SUCCESS, list),
  memberAge: filledBy(types.GET_MEMBER_AGE_SUCCESS, list),
  memberCategory: filledBy(types.GET_MEMBER_CATEGORY_SUCCESS, list),
  memberTag: filledBy(types.GET_MEMBER_TAG_SUCCESS, list),
  orgTree: filledBy(types.GET_ORG_TREE_SUCCESS, list),
  transferList: filledBy(types.TRANSFER_LIST_SUCCESS, record),
  partyMemberPointRules: filledBy(types.GET_PARTY_MEMBER_POINTS_RULES_SUCCESS, list),
  partyPointRules: filledBy(types.GET_PARTY_POINTS_RULES_SUCCESS, list),
  newAvater: filledBy(types.CHANGE_AVATER_SUCCESS, record),
  mineJobs: filledBy(types.GET_ALL_JOB_SUCCESS, record),
  getMineJobsState: (value = { status: 'normal' }, action: DataAction) => {
    if (action.type === types.GET_ALL_JOB) return { status: 'request' };
    if (action.type === types.GET_ALL_JOB_SUCCESS) return { status: 'success' };
    return action.type === types.GET_ALL_JOB_FAIL ? { status: 'fail' } : value;
  },
  mineJobOperHistory: (value = record, action: DataAction) => {
    if (action.type === types.REQUEST_JOB_OPER_HISTORY_SUCCESS) return { ...action.data };
    const emptied = [types.REQUEST_JOB_OPER_HISTORY, types.REQUEST_JOB_OPER_HISTORY_FAIL].includes(action.type);
    return emptied ? record : value;
  },
};

declare module '../../store/state' {
  interface RootState {
    /** The signed-in user; an empty record until the profile has come. */
    myMes: Partial<UserProfile>;
    getMyMesState: LoadStatus;
    userIntegral: {
      totalScore?: number;
      orgRanking?: number;
      userName?: string;
      orgName?: string;
      avatar?: string;
    };
    lodgeInfo: { totalScore?: number; orgName?: string };
    orgIntegral: Record<string, any>;
    allGroupIntegral: Record<string, any>;
    LodgeOrg: Record<string, any>;
    memberMessage: Record<string, any>;
    personKnowledge: any;
    partyTrend: any[];
    studyScore: Record<string, any>;
    userCompleteStudy: any;
    orgCharacter: Record<string, any>;
    orgKte: Record<string, any>;
    memberType: any[];
    memberDegree: any[];
    memberDate: any[];
    memberAge: any[];
    memberCategory: any[];
    memberTag: any[];
  }
}
