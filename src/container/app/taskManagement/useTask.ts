import { useEffect, useRef, useState } from 'react';
import { useRecord } from '~/component/status/useRecord';
import { surely } from '~/core/surely';
import { useRenewal } from '~/core/useRenewal';
import { usePageNavigation } from '~/navigation/PageContext';
import { store, useStoreState } from '~/store/store';
import { countSubmitted, getSubTasks, getTask, type SubTaskRow, type TaskRecord } from './api';

export interface LoadedTask {
  record: TaskRecord;
  /** Missing like the counts when they can't be had: the task shows without them. */
  subTask?: SubTaskRow[];
  /** How many files and form rows were handed in. */
  fileNumber?: number;
  tabNumber?: number;
}

async function readTask(id: string, before?: LoadedTask): Promise<LoadedTask> {
  const record = await getTask(id);
  const { myMes } = store.getState();
  const seeAll = !!myMes.id && [record.createdBy, record.userLiable].includes(myMes.id);
  /** One that a server never has is not waited for. */
  const part = <T>(read: () => Promise<T>, had?: T) => surely(read, had !== undefined).catch(() => undefined);
  const count = (what: 'atta' | 'tab', had?: number) =>
    record.status === 'draft' ? undefined : part(() => countSubmitted(what, id, seeAll), had);
  const [fileNumber, tabNumber, subTask] = await Promise.all([
    count('atta', before?.fileNumber),
    count('tab', before?.tabNumber),
    part(() => getSubTasks(id), before?.subTask),
  ]);
  return {
    record,
    subTask: subTask ?? before?.subTask,
    fileNumber: fileNumber ?? before?.fileNumber,
    tabNumber: tabNumber ?? before?.tabNumber,
  };
}

/** A task as its server has it. `id` is empty until a new one has been saved. */
export function useTask(firstId: string) {
  const navigation = usePageNavigation();
  const userId = useStoreState(({ myMes }) => myMes.id);
  const isUser = (person?: string) => !!userId && person === userId;
  const [id, show] = useState(firstId);
  const latestId = useRef(firstId);
  const last = useRef<LoadedTask>(undefined);
  const {
    record: task,
    view,
    renewal,
    load,
  } = useRecord(
    async (): Promise<LoadedTask | null> => (last.current = await readTask(latestId.current, last.current)),
    { known: firstId ? undefined : null }, // a new one
  );
  const record = task?.record;
  const title = record?.name;
  useEffect(() => {
    if (title) navigation.setParams({ title });
  }, [navigation, title]);

  const isCreated = isUser(record?.createdBy);
  const isLiable = isUser(record?.userLiable);
  /** A new one, a draft, or one that its publisher has called back: nothing is loaded over what is typed there. */
  const isEdited = task === null || record?.status === 'draft' || (record?.status === 'recall' && isCreated);
  const [isChanged, setChanged] = useState(false);
  const renew = async (changed: boolean) => {
    setChanged(changed);
    return isEdited || load(true, false, !changed);
  };
  const asked = useRenewal(renew, { shows: 'task', renewsOnReturn: true });
  const isHandling = record?.status === 'handling';
  return {
    id,
    setId(saved: string) {
      latestId.current = saved;
      show(saved);
    },
    task,
    view: renewal === 'fail' ? { ...view, status: 'fail' as const } : view,
    isCreated,
    isLiable,
    isEdited,
    /** The user still has to hand in his part. */
    taskEditable: isHandling && !!record.isInvolved && record.userStatus !== 'handled',
    taskOperation: isHandling && (isCreated || isLiable),
    /** Something was done above that may have ended these; how the task stands now is on its way. */
    isStale: isChanged && renewal === 'loading',
    reload() {
      asked();
      return load(true);
    },
  };
}
export type TaskHandle = ReturnType<typeof useTask>;
