import type { DataAction } from '~/store/actions';
import type { QuestionnairePage } from './api';
import { voteTypes as types } from './types';

type LoadStatus = 'init' | 'request' | 'success' | 'fail';

/** Pages that follow are added. They may begin before the end of the rows held: no vote stands there twice. */
function questionnaireList(list: QuestionnairePage = {}, { type, data }: DataAction<QuestionnairePage>) {
  if (type !== types.GET_QUESTIONNAIRE_SUCCESS || !data) return list;
  if (!list.records?.length || data.current === 1) return data;
  if (data.current !== (list.current ?? 0) + 1) return list;
  const known = new Set(list.records.map(({ id }) => id));
  const added = (data.records ?? []).filter(({ id }) => !known.has(id));
  return { ...list, current: data.current, records: [...list.records, ...added] };
}

function getQuestionnaireListState(state: LoadStatus = 'init', { type }: DataAction): LoadStatus {
  if (type === types.GET_QUESTIONNAIRE) return state === 'init' ? 'request' : state;
  if (type === types.GET_QUESTIONNAIRE_SUCCESS) return 'success';
  return type === types.GET_QUESTIONNAIRE_FAIL ? 'fail' : state;
}

export const voteSlices = { questionnaireList, getQuestionnaireListState };

declare module '~/store/state' {
  interface RootState {
    /** The votes of a server below 1.9.0. */
    questionnaireList: QuestionnairePage;
    getQuestionnaireListState: LoadStatus;
  }
}
