import { combineReducers } from 'redux';
import { listOf, recordOf, stateOf, type LoadState } from '~/core/request/loading';
import { mineTypes as types } from '../mine/types';
import type {
  AnalysisBucket,
  CultivationComparison,
  KteComparison,
  PartyTrendPoint,
  StudyScores,
} from './portraits/api';
import type { MemberRecord } from './records/api';

const forgotten = true;
type Slice = ReturnType<typeof recordOf>;

/** Of one member or organisation at a time: empty from the moment that another one is asked for. */
const ofOne =
  (type: string, slice: (type: string, forgotten: boolean) => Slice = recordOf): Slice =>
  (value, action) =>
    slice(type, forgotten)(action.type === type ? undefined : value, action);

/** What charts are drawn from: before it has come they are not empty yet. */
const charted = [
  types.GET_ORG_CHARACTER,
  types.GET_PARTY_TREND,
  types.GET_ORG_KTE,
  types.GET_MEMBER_TYPE,
  types.GET_MEMBER_DEGREE,
  types.GET_MEMBER_DATE,
  types.GET_MEMBER_AGE,
  types.GET_MEMBER_TAG,
];

/** Portraits, member analysis and transfers. */
export const memberSlices = {
  myLodge: listOf(types.GET_MY_LODGE, forgotten),
  memberMessage: ofOne(types.GET_MEMBER_MESSAGE),
  character: recordOf(types.GET_CHARACTER),
  orgCharacter: ofOne(types.GET_ORG_CHARACTER),
  myKte: recordOf(types.GET_MY_KTE),
  orgKte: ofOne(types.GET_ORG_KTE),
  fourMat: recordOf(types.GET_FOUR_MAT),
  partyTrend: ofOne(types.GET_PARTY_TREND, listOf),
  studyScore: recordOf(types.GET_STUDY_SCORE, forgotten),
  userCompleteStudy: ofOne(types.GET_COMPLETE_STUDY_With_ID),
  memberType: listOf(types.GET_MEMBER_TYPE, forgotten),
  memberDegree: listOf(types.GET_MEMBER_DEGREE, forgotten),
  memberDate: listOf(types.GET_MEMBER_DATE, forgotten),
  memberAge: listOf(types.GET_MEMBER_AGE, forgotten),
  memberCategory: listOf('@@mine/GET_MEMBER_CATEGORY'),
  memberTag: listOf(types.GET_MEMBER_TAG, forgotten),
  orgTree: listOf(types.GET_ORG_TREE),
  transferList: recordOf(types.TRANSFER_LIST),
  chartLoads: combineReducers(Object.fromEntries(charted.map((type) => [type, stateOf(type)]))),
};

declare module '~/store/state' {
  interface RootState {
    memberMessage: Partial<MemberRecord>;
    orgCharacter: CultivationComparison;
    orgKte: KteComparison;
    partyTrend: PartyTrendPoint[];
    studyScore: StudyScores;
    userCompleteStudy: StudyScores;
    memberType: AnalysisBucket[];
    memberDegree: AnalysisBucket[];
    memberDate: AnalysisBucket[];
    memberAge: AnalysisBucket[];
    memberCategory: unknown;
    memberTag: AnalysisBucket[];
    /** By the types of their actions. */
    chartLoads: Record<string, LoadState>;
  }
}
