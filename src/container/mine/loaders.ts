/*
 * Pairs each action type with the function that fetches its data, and hands the pairs to the
 * shared loader helper.
 */
import { Toast } from '~/component/LGWidget/Toast';
import { loaders } from '~/core/request/loading';
import { getOwnOrganisation } from './api';
import { getOrgPoints, getOwnPoints, stored } from './points/api';
import { mineTypes as types } from './types';

/**
 * Given to the two loads of rules alone; the other five entries pass no failure handler of their
 * own.
 */
const onFailure = (message: string) => Toast.fail(message);

/** Points and branch of the user, and the rules of points. */
export const mineLoaders = () =>
  loaders([
    { type: types.GET_USER_INTEGRAL, ask: getOwnPoints },
    { type: types.GET_ALL_GROUP_INTEGRAL, ask: stored.branches },
    { type: types.GET_LODGE_ORG, ask: getOwnOrganisation },
    { type: types.GET_ORG_INTEGRAL, ask: stored.organisation },
    { type: types.GET_LODGE_INFO, ask: getOrgPoints },
    { type: types.GET_PARTY_MEMBER_POINTS_RULES, ask: stored.memberRules, onFailure },
    { type: types.GET_PARTY_POINTS_RULES, ask: stored.orgRules, onFailure },
  ]);
