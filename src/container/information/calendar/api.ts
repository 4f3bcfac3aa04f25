import { getData, getList } from '~/core/request/getList';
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
  getData<DayMark[]>('/api/remind/task/selfCount', { fromApp: true, startTime, endTime });
