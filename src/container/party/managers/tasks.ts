import { all, call, delay, put, select } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { loaders } from '~/core/request/loading';
import { request, segment, type RequestOptions } from '~/core/request/request';
import { loadAsync, loadData, type AsyncAction } from '~/store/actions';
import type { RootState } from '~/store/state';
import { latest } from '~/store/tasks';
import { partyAppointmentTypes as types } from './store';

type Task = Generator<any, void, any>;

interface Sending {
  type: string;
  path: (param: any) => string;
  method?: RequestOptions['method'];
  body?: (param: any) => object;
  /** Said for a moment once it is done. */
  said?: string;
  /** What is out of date by then. */
  after: (param: any, state: RootState) => AsyncAction[];
  tell?: (text: string) => void;
}

/** Sends something for the page on top, closes that page, and loads anew what has changed. A refusal leaves it open. */
const sender = ({ type, path, method = 'POST', body = (param) => param, said, after, tell = Toast.fail }: Sending) =>
  latest(type, function* send({ param, resolve, reject }: AsyncAction): Task {
    const asking = yield select(({ nav }: RootState) => nav);
    try {
      const options: RequestOptions = { method, body: body(param) };
      const { data } = yield call(request, path(param), options);
      if (said) Toast.info(said, 1);
      resolve?.();
      yield delay(0); // the page learns first that nothing is left to send
      asking.goBack?.();
      yield put(loadData(`${type}_SUCCESS`, data));
      for (const action of after(param, yield select())) yield put(action);
    } catch (error) {
      tell(failureText(error));
      yield put(loadData(`${type}_FAIL`));
      reject?.();
    }
  });

const reloadList = loadAsync(types.GET_APPOINTMENT_LIST);
/** Another check-up that was opened meanwhile stays as it is. */
const reloadDetail = (id: string, { appointmentDetailId }: RootState) =>
  id === appointmentDetailId ? [loadAsync(types.REQUEST_APPOINTMENT_DETAIL, id)] : [];

export function* partyAppointment(): Task {
  const onFailure = (text: string) => Toast.fail(text);
  yield all([
    ...loaders([
      { type: types.GET_APPOINTMENT_LIST, path: '/api/appointment/currentOrganization', onFailure },
      { type: types.GET_PUBLIC_LIST, path: '/api/appointment/approvalList', onFailure },
      {
        type: types.REQUEST_APPOINTMENT_DETAIL,
        path: (id: string) => `/api/appointment/${segment(id)}/attendances`,
        onFailure,
      },
    ]),
    sender({
      type: types.REQUEST_APPOINTMENT,
      path: () => '/api/appointment/',
      said: '预约成功',
      after: () => [reloadList],
      tell: Toast.info,
    }),
    sender({
      type: types.CANCEL_APPOINTMENT,
      path: ({ id }) => `/api/appointment/${segment(id)}`,
      method: 'DELETE',
      after: ({ id }, state) => [reloadList, ...reloadDetail(id, state)],
    }),
    sender({
      type: types.EVALUATE_PERSON,
      path: ({ id }) => `/api/organizationEvaluation/${segment(id)}`,
      body: ({ data }) => data,
      said: '评价成功',
      after: ({ attendanceId }, state) => reloadDetail(attendanceId, state),
    }),
    sender({
      type: types.DEAL_PUBLIC,
      path: () => '/api/appointment/approval',
      said: '操作成功',
      after: () => [loadAsync(types.GET_PUBLIC_LIST)],
    }),
  ]);
}
