import { listOf, recordOf } from '../../core/request/loading';
import { mineTypes as types } from '../mine/types';

const forgotten = true;

/** Portraits, member analysis and transfers. */
export const memberSlices = {
  myLodge: listOf(types.GET_MY_LODGE, forgotten),
  memberMessage: recordOf(types.GET_MEMBER_MESSAGE),
  character: recordOf(types.GET_CHARACTER),
  orgCharacter: recordOf(types.GET_ORG_CHARACTER),
  myKte: recordOf(types.GET_MY_KTE),
  orgKte: recordOf(types.GET_ORG_KTE),
  fourMat: recordOf(types.GET_FOUR_MAT),
  partyTrend: listOf(types.GET_PARTY_TREND),
  studyScore: recordOf(types.GET_STUDY_SCORE),
  userCompleteStudy: listOf(types.GET_COMPLETE_STUDY_With_ID),
  memberType: listOf(types.GET_MEMBER_TYPE),
  memberDegree: listOf(types.GET_MEMBER_DEGREE),
  memberDate: listOf(types.GET_MEMBER_DATE),
  memberAge: listOf(types.GET_MEMBER_AGE),
  memberCategory: listOf('@@mine/GET_MEMBER_CATEGORY'),
  memberTag: listOf(types.GET_MEMBER_TAG),
  orgTree: listOf(types.GET_ORG_TREE),
  transferList: recordOf(types.TRANSFER_LIST),
};

declare module '../../store/state' {
  interface RootState {
    memberMessage: unknown;
    orgCharacter: unknown;
    orgKte: unknown;
    partyTrend: unknown;
    studyScore: unknown;
    userCompleteStudy: unknown;
    memberType: unknown;
    memberDegree: unknown;
    memberDate: unknown;
    memberAge: unknown;
    memberCategory: unknown;
    memberTag: unknown;
  }
}
