import { useCallback, useEffect, useRef, useState } from 'react';
import { Toast } from '../../../../component/LGWidget/Toast';
import { FooterFlatList } from '../../../../component/lists/FooterFlatList';
import { RefreshList } from '../../../../component/lists/RefreshList';
import { EmptyListView } from '../../../../component/status/EmptyListView';
import { RequestStatusView } from '../../../../component/status/RequestStatusView';
import { ServerVersion } from '../../../../core/serverVersion';
import { formatTime } from '../../../../core/timeUtils';
import type { PageProps } from '../../../../navigation/navigation.types';
import { usePageNavigation } from '../../../../navigation/PageContext';
import { loadAsync } from '../../../../store/actions';
import { store, useStoreState } from '../../../../store/store';
import { themeVars } from '../../../../theme/theme';
import { polls } from '../api';
import { VoteRow } from '../components/VoteRow';
import { voteTypes as types } from '../types';

const notYet = { label: '未开始', color: themeVars.color_tag_waiting };
const running = { label: '进行中', color: themeVars.color_tag_done };
const over = { label: '已结束', color: themeVars.color_text_light_grey };

const size = 15;
const load = (current: number) => store.dispatch(loadAsync(types.GET_QUESTIONNAIRE, { current, size }));

function useOpenVote() {
  const navigation = usePageNavigation();
  return (row: { id: string; name: string }, begun: boolean) => {
    if (!begun) return Toast.info('调查未开始');
    return navigation.navigate('QuestionnaireExam', { title: row.name, data: row, id: row.id });
  };
}

function Polls() {
  const open = useOpenVote();
  const tags: Record<string, { label: string; color: string } | undefined> = { RELEASE: running, OVER: over };
  return (
    <RefreshList
      {...polls()}
      renderItem={({ item }) => (
        <VoteRow
          name={item.name}
          time={`发布时间：${formatTime(item.releasedAt)('YYYY/MM/DD HH:mm')}`}
          tag={tags[item.status] ?? notYet}
          joined={!!item.recordAt}
          onPress={() => open(item, !!tags[item.status])}
        />
      )}
    />
  );
}

/** The list that older servers have. */
function Questionnaires() {
  const open = useOpenVote();
  const { records, total = 0 } = useStoreState(({ questionnaireList }) => questionnaireList);
  const status = useStoreState(({ getQuestionnaireListState }) => getQuestionnaireListState);
  const [refreshing, setRefreshing] = useState(false);
  const busy = useRef(false);
  const ask = useCallback(async (page: number) => {
    if (busy.current) return;
    busy.current = true;
    if (page === 1) setRefreshing(true);
    await load(page).catch(() => {}); // the task has told the user
    setRefreshing(false);
    busy.current = false;
  }, []);
  if (status === 'request') return <RequestStatusView status="loading" />;
  if (status === 'fail' && !records) return <RequestStatusView status="fail" onReload={() => void ask(1)} />;
  const rows = records ?? [];
  const time = (at: number) => formatTime(at)('YY/MM/DD HH:mm');
  return (
    <FooterFlatList
      data={rows}
      loading={total > rows.length}
      keyExtractor={({ id }) => id}
      refreshing={refreshing}
      onRefresh={() => void ask(1)}
      onEndReachedThreshold={0.98}
      onEndReached={() => {
        if (total !== rows.length) void ask(Math.floor(rows.length / size) + 1);
      }}
      ListEmptyComponent={<EmptyListView title="暂无数据" />}
      renderItem={({ item }) => (
        <VoteRow
          name={item.name}
          time={`${time(item.startAt)}至${time(item.endAt)}`}
          tag={[notYet, running, over][item.status]}
          joined={item.joinStatus === 'joined'}
          onPress={() => open(item, item.status !== 0)}
        />
      )}
    />
  );
}

/** The votes and surveys that the user is asked to. */
export default function Questionnaire(_props: PageProps<'Questionnaire'>) {
  useEffect(() => void load(1), []);
  return ServerVersion.serverIsGreaterThanOrEqualTo('1.9.0') ? <Polls /> : <Questionnaires />;
}
