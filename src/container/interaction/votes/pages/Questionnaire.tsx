/*
 * Lists votes from one of two sources, chosen by the server's version: a paged list of polls, or
 * the questionnaires that useQuestionnaires keeps in the store. Both draw their rows with VoteRow
 * and open them through useOpenVote. The two sources tell their status differently, as words or as
 * numbers, so each list works out by itself whether a row has begun.
 */
import { useEffect } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { FooterFlatList } from '~/component/lists/FooterFlatList';
import { ListFooter } from '~/component/lists/ListFooter';
import { RefreshList } from '~/component/lists/RefreshList';
import { EmptyListView } from '~/component/status/EmptyListView';
import { noData } from '~/component/status/noData';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { ServerVersion } from '~/core/serverVersion';
import { timeText } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { usePageNavigation } from '~/navigation/PageContext';
import { polls } from '../api';
import { VoteRow } from '../components/VoteRow';
import { hasBegun, pollState, questionnaireState } from '../states';
import { loadQuestionnaires, useQuestionnaires } from '../useQuestionnaires';

/**
 * Gives the press handler for both lists. The caller decides whether the vote has begun, as only
 * it knows how its rows tell their status.
 */
function useOpenVote() {
  const navigation = usePageNavigation();
  return (row: { id: string; name: string }, begun: boolean) => {
    // A vote that hasn't begun stays closed: the user gets a toast and no page is opened.
    if (!begun) return Toast.info('调查未开始');
    return navigation.navigate('QuestionnaireExam', { title: row.name, data: row, id: row.id });
  };
}

function Polls() {
  const open = useOpenVote();
  useEffect(() => void loadQuestionnaires(1), []);
  return (
    <RefreshList
      {...polls()}
      renderItem={({ item }) => (
        <VoteRow
          name={item.name}
          time={`发布时间：${timeText(item.releasedAt, 'YYYY/MM/DD HH:mm') || '--'}`}
          state={pollState(item.status)}
          joined={!!item.recordAt}
          onPress={() => open(item, hasBegun(item.status))}
        />
      )}
    />
  );
}

/** The list that older servers have. */
function Questionnaires() {
  const open = useOpenVote();
  const { records, total, status, refreshing, failed, more, refresh } = useQuestionnaires();
  // Covers the page only while no rows are held; a later refresh keeps the old rows on screen.
  if (!records && refreshing) return <RequestStatusView status="loading" />;
  // A failure takes the whole page only if there is nothing to show. With rows held they stay, and
  // `failed` puts a retry below them.
  if (!records && status === 'fail') return <RequestStatusView status="fail" onReload={() => void refresh()} />;
  // Loaded without records, the list is empty and shows its empty view.
  const rows = records ?? [];
  const time = (at: number) => timeText(at, 'YY/MM/DD HH:mm');
  return (
    <FooterFlatList
      data={rows}
      loading={total > rows.length}
      keyExtractor={({ id }) => id}
      refreshing={refreshing}
      onRefresh={() => void refresh()}
      onEndReachedThreshold={0.98}
      onEndReached={() => void more()}
      ListEmptyComponent={<EmptyListView imageSource={noData.papers} title="暂无数据" />}
      {...(failed && { ListFooterComponent: <ListFooter onRetry={() => void more()} /> })}
      renderItem={({ item }) => (
        <VoteRow
          name={item.name}
          time={`${time(item.startAt)}至${time(item.endAt)}`}
          state={questionnaireState(item.status)}
          joined={item.joinStatus === 'joined'}
          onPress={() => open(item, item.status !== 0)}
        />
      )}
    />
  );
}

/** The votes and surveys that the user is asked to. */
export default function Questionnaire(_props: PageProps<'Questionnaire'>) {
  // The version decides between two components, not inside one, so each keeps its own hooks.
  return ServerVersion.serverIsGreaterThanOrEqualTo('1.9.0') ? <Polls /> : <Questionnaires />;
}
