import { useCallback, useEffect, useRef, useState } from 'react';
import { prepared } from '~/component/prepared';
import { getBaseConfig } from '~/core/environment';
import { callOnceInInterval } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { onFilmEnd, playFilm, type Film } from '~/platform/player';
import { endLesson, getLessonFilm, getLessons, type LessonRecord } from './api';

/** The lessons of a course, and what opening one does. */
export function useLessons(courseId: string, picture?: string) {
  const navigation = usePageNavigation();
  const [lessons, setLessons] = useState<LessonRecord[]>();
  const [failed, setFailed] = useState(false);
  const newest = useRef(0);
  /** Why the lesson that was tapped is locked. */
  const [lock, setLock] = useState('');
  const playing = useRef<Film>(undefined);
  /** The lesson whose end the server has not taken yet. */
  const ended = useRef<string>(undefined);

  const load = useCallback(async (): Promise<LessonRecord[] | undefined> => {
    const asked = ++newest.current;
    setFailed(false);
    try {
      const loaded = await getLessons(courseId);
      if (asked === newest.current) setLessons(loaded); // an older reply would lock again what has been unlocked
      return loaded;
    } catch {
      setFailed(true);
      return undefined;
    }
  }, [courseId]);
  useEffect(() => void load(), [load]);

  const tellEnd = useCallback(async () => {
    const id = ended.current!;
    try {
      await endLesson(id);
    } catch {
      return undefined; // a tap on what it unlocks tells it again
    }
    if (ended.current === id) ended.current = undefined;
    return load();
  }, [load]);
  useEffect(
    () =>
      onFilmEnd((film) => {
        if (film !== playing.current) return;
        ended.current = film.id;
        void tellEnd();
      }),
    [tellEnd],
  );

  const play = async ({ id, name }: LessonRecord) => {
    const found = await prepared('', async () => ({
      file: await getLessonFilm(id),
      fresh: await getLessons(courseId).catch((): LessonRecord[] => []),
    }));
    if (!found) return undefined;
    playing.current = {
      id,
      url: getBaseConfig() + found.file,
      type: 'XXWK',
      title: name,
      coverPicture: picture ? getBaseConfig() + picture : '',
      lastTime: found.fresh.find((lesson) => lesson.id === id)?.detailsSchedule || 0,
    };
    return playFilm(playing.current);
  };

  const open = async (tapped: LessonRecord) => {
    let lesson = tapped;
    if (tapped.lockFlag) {
      const fresh = await prepared('', () => (ended.current ? tellEnd() : load())); // it may have been unlocked meanwhile
      lesson = fresh?.find(({ id }) => id === tapped.id) ?? tapped;
    }
    if (!navigation.isFocused()) return undefined; // left while the lessons were asked for
    if (lesson.lockFlag) return setLock(lesson.lockDesc || '尚未解锁');
    if (lesson.type !== 'EXAM') return play(lesson);
    return navigation.navigate('CourseExam', { id: lesson.id, fun_refresh: () => void load() });
  };

  return {
    lessons,
    failed: failed && !lessons,
    load,
    open: (lesson: LessonRecord) => callOnceInInterval(() => open(lesson)),
    lock,
    unlock: () => setLock(''),
  };
}
