import { call, put, select } from 'redux-saga/effects';
import { Toast } from '../../component/LGWidget/Toast';
import { request, segment } from '../../core/request/request';
import { loadData, type AsyncAction } from '../../store/actions';
import type { RootState } from '../../store/state';
import { latest } from '../../store/tasks';
import { mineTypes as types } from './types';

interface Loader {
  type: string;
  path: string | ((param: any) => string);
  /** The fields to send: the action's own parameter, or fixed ones. */
  query?: 'param' | Record<string, unknown>;
  /** A failure is told to the user. */
  tells?: boolean;
}

const firstPage = { current: 1, size: 20 };

const loaders: Loader[] = [
  { type: types.GET_USER_INTEGRAL, path: '/api/credit/user' },
  { type: types.GET_ALL_GROUP_INTEGRAL, path: '/api/credit/allGroup' },
  { type: types.GET_LODGE_ORG, path: '/api/org/myself' },
  { type: types.GET_ORG_INTEGRAL, path: '/api/credit/group' },
  { type: types.GET_LODGE_INFO, path: '/api/credit/group/auth' },
  { type: types.GET_ORG_CHARACTER, path: '/api/ai/org/party', query: 'param' },
  { type: types.GET_PARTY_TREND, path: '/api/ai/org/party/trend', query: 'param' },
  { type: types.GET_ORG_KTE, path: '/api/ai/org/kte', query: 'param' },
  { type: types.GET_PERSON_KNOWLEDGE, path: '/api/ai/user/know', query: 'param' },
  {
    type: types.GET_COMPLETE_STUDY_With_ID,
    path: ({ id }) => `/api/course/user/${segment(id)}/score/`,
    query: 'param',
  },
  { type: types.GET_STUDY_SCORE, path: '/api/course/user/score/list', query: 'param' },
  { type: types.GET_MEMBER_MESSAGE, path: ({ id }) => `/api/member/${segment(id)}` },
  { type: types.GET_MEMBER_TYPE, path: '/api/member/analyse/memberType' },
  { type: types.GET_MEMBER_DEGREE, path: '/api/member/analyse/degree' },
  { type: types.GET_MEMBER_DATE, path: '/api/member/analyse/memberDate' },
  { type: types.GET_MEMBER_AGE, path: '/api/member/analyse/age' },
  { type: types.GET_MEMBER_CATEGORY, path: '/api/member/analyse/category' },
  { type: types.GET_MEMBER_TAG, path: '/api/member/analyse/job' },
  { type: types.GET_MY_LODGE, path: '/api/member/myself' },
  { type: types.GET_CHARACTER, path: '/api/ai/user/party', query: 'param' },
  { type: types.GET_MY_KTE, path: '/api/ai/user/kte', query: 'param' },
  { type: types.GET_FOUR_MAT, path: '/api/ai/user/4mat', query: 'param' },
  { type: types.GET_WAIT_STUDY, path: '/api/course/user/list', query: 'param' },
  { type: types.GET_START_STUDY, path: '/api/course/user/list', query: 'param' },
  { type: types.GET_COMPLETE_STUDY, path: '/api/course/user/list', query: 'param' },
  { type: types.GET_ORG_TREE, path: '/api/org/tree' },
  { type: types.TRANSFER_LIST, path: '/api/member/transfer', query: 'param' },
  { type: types.GET_PARTY_MEMBER_POINTS_RULES, path: '/api/creditType/member', query: firstPage, tells: true },
  { type: types.GET_PARTY_POINTS_RULES, path: '/api/creditType', query: firstPage, tells: true },
];

const outcome = (type: string, result: 'SUCCESS' | 'FAIL') => `${type.replace(/CATEGORY_DATE$/, 'CATEGORY')}_${result}`;

const watch = ({ type, path, query, tells }: Loader) =>
  latest(type, function* load({ param }: AsyncAction): Generator<any, void, any> {
    try {
      const { data } = yield call(request, typeof path === 'string' ? path : path(param ?? {}), {
        method: 'GET',
        query: query === 'param' ? param : query,
      });
      yield put(loadData(outcome(type, 'SUCCESS'), data));
    } catch (error) {
      yield put(loadData(outcome(type, 'FAIL')));
      if (tells) Toast.fail((error as Error).message);
    }
  });

const topPage = (state: RootState) => state.nav;

function* transferOrg({ param }: AsyncAction): Generator<any, void, any> {
  try {
    const { data } = yield call(request, '/api/member/transfer/myself', { method: 'POST', body: param });
    yield put(loadData(types.TRANSFER_ORG_SUCCESS, data));
    Toast.success('申请提交成功');
    (yield select(topPage)).pop();
  } catch (error) {
    yield put(loadData(types.TRANSFER_ORG_FAIL));
    Toast.fail((error as Error).message);
  }
}

function* transferResult({ param }: AsyncAction): Generator<any, void, any> {
  try {
    const path = `/api/member/transfer/${segment(param.id)}/apply`;
    const { data } = yield call(request, path, { method: 'POST', body: param.data });
    yield put(loadData(types.TRANSFER_RESULT_SUCCESS, data));
    Toast.success('申请审批成功');
    (yield select(topPage)).goBack();
  } catch {
    yield put(loadData(types.TRANSFER_RESULT_FAIL));
  }
}

export const loaderWatchers = () => [
  ...loaders.map(watch),
  latest(types.TRANSFER_ORG, transferOrg),
  latest(types.TRANSFER_RESULT, transferResult),
];
