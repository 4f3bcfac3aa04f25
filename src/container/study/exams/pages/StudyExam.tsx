/*
 * Shows two tabs of exams, one for each kind. Both lists come from one helper, where the kind
 * picks the tab's label and the props that `ownExams` gives the list.
 */
import { Tabs } from '~/component/bars/Tabs';
import { RefreshList } from '~/component/lists/RefreshList';
import { noData } from '~/component/status/noData';
import { ownExams, type StudyExamRecord } from '../api';
import { StudyExamItem } from '../components/StudyExamItem';
import { StudyExamStatus } from '../states';

/**
 * Defined outside the component so that it stays the same function across renders.
 */
const renderItem = ({ item }: { item: StudyExamRecord }) => <StudyExamItem item={item} />;

/** The user's exams: those still to be sat, and the others. */
export default function StudyExam() {
  const list = (kind: 'TODO' | 'DONE') => (
    <RefreshList
      {...{ tabLabel: StudyExamStatus[kind].text }}
      {...ownExams(kind)}
      renewsOnReturn
      renderItem={renderItem}
      nodataImageSource={noData.papers}
    />
  );
  return (
    <Tabs>
      {list('TODO')}
      {list('DONE')}
    </Tabs>
  );
}
