import { useCallback, useEffect, useRef, useState } from 'react';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import type { QuestionnairePage } from './api';
import { voteTypes } from './types';

const size = 15;
export const loadQuestionnaires = (current: number): Promise<void> =>
  store.dispatch(loadAsync(voteTypes.GET_QUESTIONNAIRE, { current, size }));

/** The votes of an older server, page by page. One page is asked for at a time: a second question ends the first. */
export function useQuestionnaires() {
  const { records, total = 0 } = useStoreState(({ questionnaireList }) => questionnaireList);
  const status = useStoreState(({ getQuestionnaireListState }) => getQuestionnaireListState);
  const [refreshing, setRefreshing] = useState(true);
  /** The rows after those held could not be had. */
  const [failed, setFailed] = useState(false);
  const busy = useRef(false);
  /** The list tells of its end once, and did so while another page was on its way. */
  const missed = useRef(false);
  /** The rows as this page has asked for them: after a vote was handed in, the server's own first page stands there. */
  const own = useRef<QuestionnairePage>(undefined);

  const ask = useCallback(async (page: number): Promise<boolean> => {
    busy.current = true;
    setFailed(false);
    if (page === 1) setRefreshing(true);
    const isLoaded = await loadQuestionnaires(page).then(
      () => true,
      () => false, // the task has told the user
    );
    if (isLoaded) own.current = store.getState().questionnaireList;
    setRefreshing(false);
    busy.current = false;
    return isLoaded;
  }, []);

  const more = useCallback(async (): Promise<void> => {
    missed.current = busy.current;
    if (busy.current) return;
    // After a first page the next one is due as well: where it is as long as what stood there, the list doesn't tell of
    // its end again.
    for (let isOwn = false; !isOwn;) {
      const list = store.getState().questionnaireList;
      const { records: held = [], total: all = 0, current = 0 } = list;
      if (all === held.length) return;
      isOwn = list === own.current;
      // Rows that two pages had in common count once: the pages held may be more than the rows tell.
      const page = isOwn ? Math.max(Math.floor(held.length / size), current) + 1 : 1;
      if (!(await ask(page))) return setFailed(true);
    }
  }, [ask]);

  const refresh = useCallback(async (): Promise<void> => {
    if (busy.current) return;
    await ask(1);
    if (missed.current) await more();
  }, [ask, more]);
  useEffect(() => void refresh(), [refresh]);

  return { records, total, status, refreshing, failed, more, refresh };
}
