import { useCallback, useEffect, useRef, useState } from 'react';
import { DailyTaskDataToModel, type DailyTask } from '../tasks/dailyTask';
import { getTasksOfDay } from './api';
import { allTypes } from './taskTypes';

interface Question {
  day: number;
  type: string;
  /** The user only comes back to the page: it stays as it is until the answer has come, and when none comes. */
  isQuiet?: boolean;
}

/** The tasks of the day that was chosen last, and how to choose another day or a type of task. */
export function useDayTasks() {
  const [asked, setAsked] = useState<Question>(() => ({ day: Date.now(), type: allTypes }));
  const [answer, setAnswer] = useState<Question & { tasks: DailyTask[] }>();
  const [status, setStatus] = useState<'loading' | 'done' | 'failed'>('loading');
  /** A reply to anything but the newest question comes too late. */
  const newest = useRef(asked);

  useEffect(() => {
    newest.current = asked;
    const { day, type, isQuiet } = asked;
    const isNewest = () => newest.current === asked;
    if (!isQuiet) setStatus('loading');
    getTasksOfDay(day, type === allTypes ? undefined : type)
      .then((found) => {
        if (!isNewest()) return;
        const tasks = found.map((task) => ({ ...DailyTaskDataToModel(task), date: day })).filter(({ link }) => link);
        setAnswer({ ...asked, tasks });
        setStatus('done');
      })
      .catch(() => {
        if (isNewest()) setStatus('failed');
      });
  }, [asked]);

  const ask = useCallback(
    (change: Partial<Question> = {}) => setAsked((last) => ({ ...last, isQuiet: false, ...change })),
    [],
  );
  return {
    tasks: answer?.tasks,
    type: asked.type,
    status,
    /** Whether the tasks are those of the chosen day and type; until then the last ones stay. */
    answered: answer?.day === asked.day && answer.type === asked.type,
    chooseDay: useCallback((day: number) => ask({ day }), [ask]),
    chooseType: useCallback((type: string) => ask({ type }), [ask]),
    reload: useCallback(() => ask(), [ask]),
    renew: useCallback(() => ask({ isQuiet: true }), [ask]),
  };
}
