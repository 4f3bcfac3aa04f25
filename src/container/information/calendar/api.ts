import { getList } from '~/core/request/getList';
import { request } from '~/core/request/request';
import { toTask, type DailyTaskRecord } from '../tasks/api';

/** The user's tasks of one day: all, or those of one type. */
export const getTasksOfDay = async (time: number, type?: string): Promise<DailyTaskRecord[]> =>
  (await getList<DailyTaskRecord>('/api/remind/task/self', { time, fromApp: true, ...(type && { types: type }) })).map(
    toTask,
  );

export interface DayMark {
  exist?: boolean;
}

/** For each day from the one that begins at `startTime` to the one at `endTime`: whether it holds tasks. */
export const getDayMarks = (startTime: number, endTime: number) =>
  request<DayMark[]>('/api/remind/task/selfCount', {
    method: 'GET',
    query: { fromApp: true, startTime, endTime },
  });
