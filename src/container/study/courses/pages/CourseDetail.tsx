/*
 * Puts a course together from a cover, three tabs and the popup for locked lessons. The course,
 * the lessons and the comments are each held by a hook at this level and handed down, so the
 * cover, the tabs and the popup work on the same state. Playing from the cover goes through the
 * same `open` as a tap in the list.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tab } from '~/component/bars/Tab';
import { Tabs, type TabsHandle } from '~/component/bars/Tabs';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { CourseComments, useCourseComments } from '../components/CourseComments';
import { FilmCover } from '../components/FilmCover';
import { Introduction } from '../components/Introduction';
import { Lessons } from '../components/Lessons';
import { LockPopup } from '../components/LockPopup';
import { useCourse } from '../useCourse';
import { useLessons } from '../useLessons';

/** A course: what it is about, its lessons, and what was said about it. */
export default function CourseDetail({ params }: PageProps<'CourseDetail'>) {
  const { id = '', title = '' } = params;
  const course = useCourse(id);
  // The picture is undefined until the course has arrived.
  const lessons = useLessons(id, course.record?.picture);
  const comments = useCourseComments(id);
  const tabs = useRef<TabsHandle>(null);

  const playFirst = async () => {
    // Pages count from 0, so 1 is the list of lessons.
    tabs.current?.goToPage(1); // it shows that the lessons are still being asked for
    // Uses the lessons at hand and loads them only when there are none yet; a load that yields
    // nothing, or an empty list, ends without playing.
    const [first] = lessons.lessons ?? (await lessons.load()) ?? [];
    if (first) await lessons.open(first);
  };

  return (
    <View style={styles.page}>
      <FilmCover picture={course.record?.picture} onPlay={playFirst} />
      <Tabs ref={tabs}>
        <Tab tabLabel="简介">
          <Introduction id={id} title={title} {...course} />
        </Tab>
        <Tab tabLabel="列表">
          <Lessons {...lessons} />
        </Tab>
        <Tab tabLabel="评论">
          <CourseComments id={id} {...comments} />
        </Tab>
      </Tabs>
      <LockPopup text={lessons.lock} onClose={lessons.unlock} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill } });
