import type { Paper } from '~/component/questions/questions';
import { listOf, recordOf, stateOf, type LoadState } from '~/core/request/loading';
import type { PagedReply } from '~/core/request/paged';
import { RM_TOKEN, type DataAction } from '~/store/actions';
import type { StudyExamDetailRecord, StudyExamRecord } from './api';
import { checkMyselfTypes, studyExamTypes as types } from './types';

type ExamPage = PagedReply<StudyExamRecord> & { current?: number };

const noExams: ExamPage = { records: [] };
/** The first page replaces what is held, later ones follow it. */
const pagesOf =
  (type: string) =>
  (value = noExams, action: DataAction<ExamPage>): ExamPage => {
    if (action.type === RM_TOKEN) return noExams;
    if (action.type !== `${type}_SUCCESS` || !action.data) return value;
    const { data } = action;
    return data.current === 1 ? data : { ...data, records: [...value.records, ...data.records] };
  };

/** A slice that begins anew when the user signs out. */
const forgotten =
  (reduce: (value: LoadState | undefined, action: DataAction) => LoadState) =>
  (value: LoadState | undefined, action: DataAction): LoadState =>
    reduce(action.type === RM_TOKEN ? undefined : value, action);

/** Later pages come without a word. */
const firstPageOf = (type: string) => {
  const state = stateOf(type);
  return forgotten((value = 'init', action) =>
    action.type === type && value !== 'init' ? value : state(value, action),
  );
};

/** Until the user has chosen another one. */
export const anonymous = '匿名-0983';

export const examSlices = {
  userAnonymous: (value = anonymous, action: DataAction<string>) => {
    if (action.type === RM_TOKEN) return anonymous;
    return action.type === `${types.GET_USER_ANONYMOUS}_SUCCESS` ? action.data || anonymous : value;
  },
  checkSelfExam: listOf(checkMyselfTypes.GET_CHECK_EXAM),
  // No page reads these.
  studyExamTodo: pagesOf(types.GET_TODO),
  studyExamTodoState: firstPageOf(types.GET_TODO),
  studyExamDone: pagesOf(types.GET_DONE),
  studyExamDoneState: firstPageOf(types.GET_DONE),
  studyExamDetail: recordOf(types.GET_EXAM_DETAIL, true),
  studyExamDetailState: forgotten(stateOf(types.GET_EXAM_DETAIL)),
  getCheckSelfExamState: stateOf(checkMyselfTypes.GET_CHECK_EXAM),
  /** Of the paper that was opened last; none until its start has been answered. */
  examStartId: (value = '', action: DataAction<string>) => {
    if (action.type === checkMyselfTypes.START_EXAM) return '';
    return action.type === `${checkMyselfTypes.START_EXAM}_SUCCESS` ? (action.data ?? '') : value;
  },
};

declare module '~/store/state' {
  interface RootState {
    studyExamTodo: ExamPage;
    studyExamTodoState: LoadState;
    studyExamDone: ExamPage;
    studyExamDoneState: LoadState;
    studyExamDetail: Partial<StudyExamDetailRecord>;
    studyExamDetailState: LoadState;
    /** The name under which the user sits anonymous exams. */
    userAnonymous: string;
    checkSelfExam: Paper[];
    getCheckSelfExamState: LoadState;
    examStartId: string;
  }
}
