import { listOf, recordOf } from '~/core/request/loading';
import { mineTypes as types } from '../mine/types';
import type { AnalysisBucket } from './portraits/api';

const forgotten = true;

/**
 * Member analysis reads its own; of all others pages keep what they were answered, and the store only what was asked for
 * last, so `RootState` doesn't know them.
 */
export const memberSlices = {
  character: recordOf(types.GET_CHARACTER),
  orgCharacter: recordOf(types.GET_ORG_CHARACTER, forgotten),
  orgKte: recordOf(types.GET_ORG_KTE, forgotten),
  fourMat: recordOf(types.GET_FOUR_MAT),
  memberType: listOf(types.GET_MEMBER_TYPE, forgotten),
  memberDegree: listOf(types.GET_MEMBER_DEGREE, forgotten),
  memberDate: listOf(types.GET_MEMBER_DATE, forgotten),
  memberAge: listOf(types.GET_MEMBER_AGE, forgotten),
  memberTag: listOf(types.GET_MEMBER_TAG, forgotten),
  // No page reads these.
  myLodge: listOf(types.GET_MY_LODGE, forgotten),
  memberMessage: recordOf(types.GET_MEMBER_MESSAGE, forgotten),
  myKte: recordOf(types.GET_MY_KTE),
  partyTrend: listOf(types.GET_PARTY_TREND, forgotten),
  studyScore: recordOf(types.GET_STUDY_SCORE, forgotten),
  userCompleteStudy: recordOf(types.GET_COMPLETE_STUDY_With_ID, forgotten),
  memberCategory: listOf('@@mine/GET_MEMBER_CATEGORY'),
  orgTree: listOf(types.GET_ORG_TREE),
  transferList: recordOf(types.TRANSFER_LIST),
};

declare module '~/store/state' {
  interface RootState {
    memberType: AnalysisBucket[];
    memberDegree: AnalysisBucket[];
    memberDate: AnalysisBucket[];
    memberAge: AnalysisBucket[];
    memberTag: AnalysisBucket[];
  }
}
