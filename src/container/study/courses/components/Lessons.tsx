/*
 * Lists the lessons of a course, numbered from 1 in the order they come in, and passes taps on to
 * `open` from `useLessons`. A tap on the chat button joins the group and opens its room.
 */
import { ScrollView } from 'react-native';
import { RowsPlace } from '~/component/lists/RowsPlace';
import { EmptyListView } from '~/component/status/EmptyListView';
import { LoadFailedView } from '~/component/status/LoadFailedView';
import { openChat } from '~/container/interaction/chat/openChat';
import { usePageNavigation } from '~/navigation/PageContext';
import { enterGroup, type LessonRecord } from '../api';
import type { useLessons } from '../useLessons';
import { LessonRow } from './LessonRow';

/** What is to be learnt, in order. */
export function Lessons({ lessons, failed, load, open }: ReturnType<typeof useLessons>) {
  const navigation = usePageNavigation();
  // `chatId` may be asserted here because `LessonRow` shows the chat button only when there is
  // one.
  const chat = ({ chatId, chatTitle }: LessonRecord) => {
    enterGroup(chatId!).catch(() => {}); // the room opens meanwhile
    openChat(navigation, { id: chatId!, cmd: 4, chatTitle: chatTitle ?? '', chatAvatar: '' });
  };
  // Has to come before the check for missing lessons, or a failed first load would show
  // placeholder rows instead of the retry.
  if (failed) return <LoadFailedView onErrorLoad={() => void load()} />;
  if (!lessons) return <RowsPlace />;
  return (
    <ScrollView>
      {lessons.map((lesson, place) => (
        <LessonRow
          key={lesson.id}
          lesson={lesson}
          number={place + 1}
          onPress={() => open(lesson)}
          onChat={() => chat(lesson)}
        />
      ))}
      {lessons.length === 0 && <EmptyListView />}
    </ScrollView>
  );
}
