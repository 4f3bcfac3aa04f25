/*
 * Runs the requests behind the vote actions: loading the list and handing in answers. Each task
 * puts its outcome into the store, tells the user by toast if it failed, then settles the promise
 * of whoever dispatched it.
 */
import { all, call, put } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { surely } from '~/core/surely';
import { loadAsync, loadData, type AsyncAction } from '~/store/actions';
import { each, latest } from '~/store/tasks';
import { questionnaires, submitAnswers } from './api';
import { voteTypes as types } from './types';

type Task = Generator<any, void, any>;

/**
 * Rejects without an error, since the toast has already told the user why.
 */
function* getQuestionnaires({ param, resolve, reject }: AsyncAction): Task {
  try {
    yield put(loadData(types.GET_QUESTIONNAIRE_SUCCESS, yield call(surely, () => questionnaires(param), !param)));
    resolve?.();
  } catch (error) {
    yield put(loadData(types.GET_QUESTIONNAIRE_FAIL));
    Toast.fail(failureText(error));
    reject?.();
  }
}

/** The page that sent the answers closes once it hears of it. */
function* submit({ param, resolve, reject }: AsyncAction): Task {
  try {
    yield put(loadData(types.SUBMIT_QUESTIONNAIRE_SUCCESS, yield call(submitAnswers, param)));
    // Asks without a param, so no page or size goes to the server, and what comes back may replace
    // the rows held.
    yield put(loadAsync(types.GET_QUESTIONNAIRE));
    Toast.info('提交成功', 1);
    resolve?.();
  } catch (error) {
    // Unlike a failed list, the error is handed on, so that the caller can tell a refusal from a
    // lost connection.
    yield put(loadData(types.SUBMIT_QUESTIONNAIRE_FAIL));
    Toast.fail(failureText(error));
    reject?.(error);
  }
}

export const voteTasks = [
  function* root() {
    yield all([latest(types.GET_QUESTIONNAIRE, getQuestionnaires), each(types.SUBMIT_QUESTIONNAIRE, submit)]);
  },
];
