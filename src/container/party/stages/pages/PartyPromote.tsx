/*
 * Shows the recommended courses as a list that grows page by page. The rows live in the store,
 * whose reducer replaces them on page 1 and appends later pages; the component itself keeps the
 * page last asked for and whether it is loading or has failed. Opening asks for page 1 again while
 * rows from an earlier visit stay visible. Reaching the end asks for the next page, and a failed
 * one can be retried from the footer.
 */
import { useMemo, useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { FooterFlatList } from '~/component/lists/FooterFlatList';
import { ListFooter } from '~/component/lists/ListFooter';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { GET_PARTY_COURSE } from '../store';

/**
 * The reducer for partyCourse counts with a 10 of its own, so both have to change together.
 */
const pageSize = 10;
const ask = (pageNum: number) => store.dispatch(loadAsync(GET_PARTY_COURSE, { pageNum, pageSize }));

/** Courses that the server recommends after a check-up. The store holds them from one visit to the next. */
export default function PartyPromote({ navigation }: PageProps<'PartyPromote'>) {
  const courses = useStoreState(({ partyCourse }) => partyCourse);
  const { view } = useRecord(() => ask(1), {
    onFailure() {}, // the task has told
  });
  const [loading, setLoading] = useState(true);
  const [failed, setFailed] = useState(false);
  const page = useRef(1);
  const [held, setHeld] = useState(courses);
  // A new object in the store means that an answer was taken in, which ends the loading. React
  // allows setting state while rendering only under such a condition; without setHeld it would
  // render without end.
  if (held !== courses) {
    setHeld(courses);
    setLoading(false);
  }
  const { records = [], total } = courses;
  const rows = useMemo(() => courses.records?.map((course) => ({ ...course, key: course.id })), [courses]);
  const load = (next: number) => {
    page.current = next;
    setFailed(false);
    setLoading(true);
    ask(next).catch(() => setFailed(true)); // the task has told
  };
  const more = () => {
    // With 20 rows the next page is 3. With 13 it is 2 again, equal to page.current once page 2
    // was asked for, so a short page ends the asking. The same test holds back a second request
    // for a page still on its way.
    const next = Math.floor(records.length / pageSize) + 1;
    if (records.length !== total && next !== page.current) load(next);
  };
  // Rows at hand win over the state of the request, so a reload or its failure does not hide them.
  return (
    <RequestStatusView {...view} status={records.length ? 'success' : view.status} hasData={!!records.length}>
      <FooterFlatList
        data={rows}
        loading={loading}
        {...(failed && { ListFooterComponent: <ListFooter onRetry={() => load(page.current)} /> })}
        onEndReachedThreshold={0.5}
        onEndReached={more}
        renderItem={({ item: { id, name, picture } }) => (
          <Touch style={styles.row} onPress={() => navigation.navigate('CourseDetail', { title: name, id })}>
            <Text style={themeText.reading}>{name}</Text>
            <CachedImage source={{ uri: picture && getBaseConfig() + picture }} style={styles.picture} />
          </Touch>
        )}
      />
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  row: { padding: themeVars.space_xl, paddingBottom: 25, gap: themeVars.space_xs },
  picture: { width: '100%', height: 180, borderRadius: 5, overflow: 'hidden' },
});
