import { Toast } from '~/component/LGWidget/Toast';
import { loaders } from '~/core/request/loading';
import { mineTypes as types } from './types';

const firstPage = { current: 1, size: 20 };
const onFailure = (message: string) => Toast.fail(message);

/** Points and branch of the user, and the rules of points. */
export const mineLoaders = () =>
  loaders([
    { type: types.GET_USER_INTEGRAL, path: '/api/credit/user' },
    { type: types.GET_ALL_GROUP_INTEGRAL, path: '/api/credit/allGroup' },
    { type: types.GET_LODGE_ORG, path: '/api/org/myself' },
    { type: types.GET_ORG_INTEGRAL, path: '/api/credit/group' },
    { type: types.GET_LODGE_INFO, path: '/api/credit/group/auth' },
    { type: types.GET_PARTY_MEMBER_POINTS_RULES, path: '/api/creditType/member', query: firstPage, onFailure },
    { type: types.GET_PARTY_POINTS_RULES, path: '/api/creditType', query: firstPage, onFailure },
  ]);
