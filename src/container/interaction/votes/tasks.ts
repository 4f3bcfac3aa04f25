import { all, call, delay, put, select } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { loadAsync, loadData, type AsyncAction } from '~/store/actions';
import type { RootState } from '~/store/state';
import { latest } from '~/store/tasks';
import { questionnaires, submitAnswers } from './api';
import { voteTypes as types } from './types';

type Task = Generator<any, void, any>;

function* getQuestionnaires({ param, resolve, reject }: AsyncAction): Task {
  try {
    yield put(loadData(types.GET_QUESTIONNAIRE_SUCCESS, yield call(questionnaires, param)));
    resolve?.();
  } catch (error) {
    yield put(loadData(types.GET_QUESTIONNAIRE_FAIL));
    Toast.fail(failureText(error));
    reject?.();
  }
}

function* submit({ param, resolve, reject }: AsyncAction): Task {
  const page = yield select(({ nav }: RootState) => nav);
  try {
    yield put(loadData(types.SUBMIT_QUESTIONNAIRE_SUCCESS, yield call(submitAnswers, param)));
    yield put(loadAsync(types.GET_QUESTIONNAIRE));
    resolve?.();
    Toast.info('提交成功', 1);
    yield delay(0); // the page learns first that nothing is left to send
    page.goBack?.();
  } catch (error) {
    yield put(loadData(types.SUBMIT_QUESTIONNAIRE_FAIL));
    Toast.fail(failureText(error));
    reject?.(error);
  }
}

export const voteTasks = [
  function* root() {
    yield all([latest(types.GET_QUESTIONNAIRE, getQuestionnaires), latest(types.SUBMIT_QUESTIONNAIRE, submit)]);
  },
];
