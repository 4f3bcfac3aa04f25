/*
 * Loads the newest few comments on a course and shows them above a link to all of them and a bar
 * for writing one. The hook holds the rows and the failure mark, while the component only receives
 * them, so whoever renders it calls the hook and passes the result on. Deleting, writing or a
 * refused action ends in a reload through the same `load`, which also updates the shared comment
 * count.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { DiscussBar } from '~/component/comments/DiscussBar';
import { Floor } from '~/component/comments/Floor';
import { useNewFloor } from '~/component/comments/useNewFloor';
import { RowsPlace } from '~/component/lists/RowsPlace';
import { LoadFailedView } from '~/component/status/LoadFailedView';
import { surely } from '~/core/surely';
import { useRenewal } from '~/core/useRenewal';
import { usePageNavigation } from '~/navigation/PageContext';
import { CommentType, latestComments } from '~/service/comments/api';
import { discussDataToMadel, type DiscussModel } from '~/service/comments/discussModel';
import { leaveDiscussNum, setDiscussNum } from '~/service/comments/discussNum';
import { themeVars } from '~/theme/theme';

const type = CommentType.COURSE;
const shown = 5;

/** The latest comments on a course, loaded anew whenever its page is shown. Keeps their count. */
export function useCourseComments(id: string) {
  const [rows, setRows] = useState<DiscussModel[]>();
  const [failed, setFailed] = useState(false);
  // Number of the latest request. If a second load starts before the first has answered, this is
  // 2, and the first, holding 1, changes nothing whichever reply comes first.
  const newest = useRef(0);
  const load = useCallback(
    async (isChanged = false): Promise<boolean> => {
      const asked = ++newest.current;
      setFailed(false);
      // A failure becomes `undefined` here, so `load` answers false instead of rejecting and
      // callers may drop its promise.
      const reply = await surely(() => latestComments(id, type, shown), isChanged).catch(() => undefined);
      if (asked !== newest.current) return true; // it may lack what the user has written meanwhile
      setFailed(!reply);
      // Earlier rows stay as they are; the component offers a retry only when it has none.
      if (!reply) return false;
      setRows(reply.records.map((record) => discussDataToMadel(record, type)));
      setDiscussNum(reply.total ?? 0, id);
      return true;
    },
    [id],
  );
  // Another `id` makes another `load`, so the count is given up and the comments are asked for
  // again.
  useEffect(() => {
    void load();
    return leaveDiscussNum;
  }, [load]);
  useRenewal(load, { shows: 'comment', renewsOnReturn: true });
  return { rows, setRows, failed, load };
}

interface CourseCommentsProps extends ReturnType<typeof useCourseComments> {
  id: string;
}

export function CourseComments({ id, rows, setRows, failed, load }: CourseCommentsProps) {
  const navigation = usePageNavigation();
  // The bar and the page with all comments get the same description of the course.
  const params = { title: '评论', id, type };
  return (
    <View style={styles.page}>
      <ScrollView style={styles.page}>
        {rows?.map((item) => (
          <View key={item.id}>
            <Floor
              item={item}
              contentId={id}
              floorPage="DiscussDetail"
              onGone={() => {
                // Takes the row away at once; the reload after it can fill the gap with the next
                // comment, up to five again.
                setRows((known) => known?.filter((row) => row.id !== item.id));
                void load(true);
              }}
              onRefusal={() => void load(true)}
              onReplies={(discussCount) =>
                setRows((known) => known?.map((row) => (row.id === item.id ? { ...row, discussCount } : row)))
              }
            />
          </View>
        ))}
        {rows ? (
          <Touch style={styles.more} onPress={() => navigation.navigate('CMSDiscussPage', params)}>
            <Text style={styles.moreTitle}>更多评论</Text>
          </Touch>
        ) : failed ? (
          <LoadFailedView onErrorLoad={() => void load()} />
        ) : (
          <RowsPlace />
        )}
      </ScrollView>
      <DiscussBar item={params} type={type} showSendDiscuss={useNewFloor(id, type, () => void load(true))} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  more: { height: 52, alignItems: 'center', justifyContent: 'center' },
  moreTitle: { fontSize: themeVars.font_size_base, color: themeVars.color_brand },
});
