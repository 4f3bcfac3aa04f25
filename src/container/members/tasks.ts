import { all, call, put, select } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { loaders } from '~/core/request/loading';
import { request, segment } from '~/core/request/request';
import { loadData, type AsyncAction } from '~/store/actions';
import type { RootState } from '~/store/state';
import { latest, leading } from '~/store/tasks';
import { mineTypes as types } from '../mine/types';

const memberLoaders = () =>
  loaders([
    { type: types.GET_ORG_CHARACTER, path: '/api/ai/org/party', query: 'param' },
    { type: types.GET_PARTY_TREND, path: '/api/ai/org/party/trend', query: 'param' },
    { type: types.GET_ORG_KTE, path: '/api/ai/org/kte', query: 'param' },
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
    { type: types.GET_ORG_TREE, path: '/api/org/tree' },
    { type: types.TRANSFER_LIST, path: '/api/member/transfer', query: 'param' },
  ]);

const topPage = (state: RootState) => state.nav;

function* transferOrg({ param, resolve }: AsyncAction): Generator<any, void, any> {
  const asking = yield select(topPage);
  Toast.loading('正在提交');
  try {
    const { data } = yield call(request, '/api/member/transfer/myself', { method: 'POST', body: param });
    yield put(loadData(types.TRANSFER_ORG_SUCCESS, data));
    Toast.success('申请提交成功');
    asking.pop();
  } catch (error) {
    yield put(loadData(types.TRANSFER_ORG_FAIL));
    Toast.fail(failureText(error));
  }
  resolve?.(); // the form's button hears again
}

function* transferResult({ param }: AsyncAction): Generator<any, void, any> {
  const asking = yield select(topPage);
  try {
    const path = `/api/member/transfer/${segment(param.id)}/apply`;
    const { data } = yield call(request, path, { method: 'POST', body: param.data });
    yield put(loadData(types.TRANSFER_RESULT_SUCCESS, data));
    Toast.success('申请审批成功');
    asking.goBack();
  } catch {
    yield put(loadData(types.TRANSFER_RESULT_FAIL));
  }
}

export const memberTasks = [
  function* root() {
    yield all([
      ...memberLoaders(),
      leading(types.TRANSFER_ORG, transferOrg),
      latest(types.TRANSFER_RESULT, transferResult),
    ]);
  },
];
