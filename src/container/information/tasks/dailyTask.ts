import { ServerVersion } from '~/core/serverVersion';
import { millToString2 } from '~/core/timeUtils';
import { PageRegistry, type PageEntry } from '~/service/menus/PageRegistry';
import { themeVars } from '~/theme/theme';
import { look } from '../look';
import type { DailyTaskRecord, TodoRecord } from './api';

/** A task as its row shows it. Without a `link` there is no page for it. */
export interface DailyTask extends TodoRecord, Partial<Omit<PageEntry, 'title'>> {
  /** The name of the page, not of the task. */
  title?: string;
  address?: string;
  /** How far the task is. */
  flag: string;
  flagColor?: string;
  timeStr: string;
  /** The day that the row stands for; today if unsaid. */
  date?: Date | number;
}

export const RUNNING = '进行中';

const flags: Record<string, [flag: string, flagColor: string]> = {
  NOTSTART: ['未开始', themeVars.color_text_grey],
  PROCESSING: [RUNNING, look.taskRunning],
  NOTFINISHED: ['未完成', themeVars.color_brand],
  OVER: ['已完成', look.taskDone],
};

/** A row of the daily tasks. */
export function DailyTaskDataToModel(task: DailyTaskRecord): DailyTask {
  const [flag, flagColor] = flags[task.userStatus ?? ''] ?? [''];
  const end = ServerVersion.compatible_2_0_0() ? task.refEnd : task.endAt;
  return {
    ...task,
    address: task.addr,
    flag,
    flagColor,
    timeStr: task.startAt && end ? `${millToString2(task.startAt)}至${millToString2(end)}` : '无时间限制',
    ...PageRegistry.getPageByPath(task.type),
  };
}

const day = 24 * 60 * 60 * 1000;

function nearness(startAt: number): string {
  const rest = startAt - Date.now();
  if (rest <= 0) return '已经开始';
  return rest < day ? '即将开始' : '';
}

/** A row of the to-do list. */
export function TodoListDataToModel(todo: TodoRecord): DailyTask {
  return {
    ...todo,
    address: todo.addr || '不限地点',
    flag: todo.startAt ? nearness(todo.startAt) : '',
    timeStr: millToString2(todo.startAt) ?? '',
    ...PageRegistry.getPageByPath(todo.type),
  };
}
