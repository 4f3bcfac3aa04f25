/*
 * Pages through the problems of one person and opens the detail page by problemId; each row cuts
 * the request to three lines and shows the status.
 */
import { Touch } from '~/component/buttons/Touch';
import { RefreshList } from '~/component/lists/RefreshList';
import { usePageNavigation } from '~/navigation/PageContext';
import { problems } from '../api';
import { ProblemFacts } from './ProblemFacts';

/** The problems of one person; without an id one's own. */
export function ProblemList({ userId = '' }: { userId?: string }) {
  // Taken from the context, as the list is also rendered inside tabs and gets no navigation as a
  // prop.
  const navigation = usePageNavigation();
  return (
    <RefreshList
      {...problems({ userId })}
      renderItem={({ item }) => (
        <Touch onPress={() => navigation.navigate('GridProblemDetail', { title: '问题详情', id: item.problemId })}>
          <ProblemFacts problem={item} lines={3} showStatus />
        </Touch>
      )}
    />
  );
}
