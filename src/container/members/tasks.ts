/*
 * Pairs action types with the functions that ask the server and runs all the pairs from one root
 * saga. A dispatched type finds its request through this table, so a type that is missing here
 * gets no request from this saga.
 */
import { all } from 'redux-saga/effects';
import { loaders } from '~/core/request/loading';
import { mineTypes as types } from '../mine/types';
import { getBranchMembers } from './branch/api';
import {
  getCultivation,
  getFactors,
  getFourMat,
  getOwnCultivation,
  getOwnFactors,
  getOwnStudyScores,
  getShares,
  getStudyScores,
  getTrend,
} from './portraits/api';
import { getMember, getOrganisations } from './records/api';
import { applyForTransfer, decideOnTransfer, getPendingTransfers } from './transfer/api';

/**
 * Entries differ in how they treat their argument. Some pass it on whole, GET_MEMBER_MESSAGE and
 * TRANSFER_RESULT pick fields out of it, and those with getShares ignore it and ask for a fixed
 * name, for example 'job' for GET_MEMBER_TAG.
 */
const memberLoaders = () =>
  loaders([
    { type: types.GET_ORG_CHARACTER, ask: getCultivation },
    { type: types.GET_PARTY_TREND, ask: getTrend },
    { type: types.GET_ORG_KTE, ask: getFactors },
    { type: types.GET_COMPLETE_STUDY_With_ID, ask: getStudyScores },
    { type: types.GET_STUDY_SCORE, ask: getOwnStudyScores },
    { type: types.GET_MEMBER_MESSAGE, ask: ({ id }) => getMember(id) },
    { type: types.GET_MEMBER_TYPE, ask: () => getShares('memberType') },
    { type: types.GET_MEMBER_DEGREE, ask: () => getShares('degree') },
    { type: types.GET_MEMBER_DATE, ask: () => getShares('memberDate') },
    { type: types.GET_MEMBER_AGE, ask: () => getShares('age') },
    { type: types.GET_MEMBER_CATEGORY, ask: () => getShares('category') },
    { type: types.GET_MEMBER_TAG, ask: () => getShares('job') },
    { type: types.GET_MY_LODGE, ask: getBranchMembers },
    { type: types.GET_CHARACTER, ask: getOwnCultivation },
    { type: types.GET_MY_KTE, ask: getOwnFactors },
    { type: types.GET_FOUR_MAT, ask: getFourMat },
    { type: types.GET_ORG_TREE, ask: getOrganisations },
    { type: types.TRANSFER_LIST, ask: getPendingTransfers },
    { type: types.TRANSFER_ORG, ask: applyForTransfer },
    { type: types.TRANSFER_RESULT, ask: ({ id, data }) => decideOnTransfer(id, data) },
  ]);

export const memberTasks = [
  function* root() {
    // The loaders are built when the saga runs, not when the module loads, and `all` starts them
    // side by side.
    yield all(memberLoaders());
  },
];
