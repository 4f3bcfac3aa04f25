import { useCallback, useEffect, useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import type { RequestStatus } from '~/component/status/RequestStatusView';
import { failureText } from '~/core/request/failure';
import { usePageNavigation, useReturn } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { countSubmitted, getSubTasks, getTask, type SubTaskRow, type TaskRecord } from './api';

export interface LoadedTask {
  record: TaskRecord;
  subTask: SubTaskRow[];
  /** How many files and form rows were handed in. */
  fileNumber?: number;
  tabNumber?: number;
}

/** A task as its server has it. `id` is empty until a new one has been saved. */
export function useTask(firstId: string) {
  const navigation = usePageNavigation();
  const userId = useStoreState(({ myMes }) => myMes.id);
  /** After a start from a notice the profile may come later than the task. */
  const isUser = useCallback((person?: string) => !!userId && person === userId, [userId]);
  const [id, setId] = useState(firstId);
  const [task, setTask] = useState<LoadedTask>();
  const [status, setStatus] = useState<RequestStatus>(firstId ? 'loading' : 'success');
  const round = useRef(0);

  const load = useCallback(
    async (of: string) => {
      const now = ++round.current;
      const isLate = () => now !== round.current || !navigation.isOpen();
      try {
        const record = await getTask(of);
        const seeAll = isUser(record.createdBy) || isUser(record.userLiable);
        const count = (what: 'atta' | 'tab') =>
          record.status === 'draft' ? undefined : countSubmitted(what, of, seeAll).catch(() => undefined);
        const [fileNumber, tabNumber, subTask] = await Promise.all([count('atta'), count('tab'), getSubTasks(of)]);
        if (isLate()) return;
        setTask((before) => ({
          record,
          subTask,
          fileNumber: fileNumber ?? before?.fileNumber,
          tabNumber: tabNumber ?? before?.tabNumber,
        }));
        navigation.setParams({ title: record.name });
        setStatus('success');
      } catch (error) {
        if (isLate()) return;
        Toast.fail(failureText(error));
        setStatus('fail');
      }
    },
    [navigation, isUser],
  );
  useEffect(() => {
    if (firstId) void load(firstId);
  }, [firstId, load]);

  const { record } = task ?? {};
  const isCreated = isUser(record?.createdBy);
  const isLiable = isUser(record?.userLiable);
  /** A new one, a draft, or one that its publisher has called back. */
  const isEdited = !record || record.status === 'draft' || (record.status === 'recall' && isCreated);
  useReturn(() => {
    if (id && !isEdited) void load(id);
  });
  const isHandling = record?.status === 'handling';
  return {
    id,
    setId,
    task,
    status,
    isCreated,
    isLiable,
    isEdited,
    /** The user still has to hand in his part. */
    taskEditable: isHandling && !!record.isInvolved && record.userStatus !== 'handled',
    taskOperation: isHandling && (isCreated || isLiable),
    reload: (of = id) => load(of),
    retry() {
      setStatus('loading');
      void load(id);
    },
  };
}
export type TaskHandle = ReturnType<typeof useTask>;
