import { Tabs } from '~/component/bars/Tabs';
import { RefreshList } from '~/component/lists/RefreshList';
import { noData } from '~/component/status/noData';
import { ownExams, StudyExamStatus, type StudyExamRecord } from '../api';
import { StudyExamItem } from '../components/StudyExamItem';

const renderItem = ({ item }: { item: StudyExamRecord }) => <StudyExamItem item={item} />;

/** The user's exams: those still to be sat, and the others. */
export default function StudyExam() {
  const list = (kind: 'TODO' | 'DONE') => (
    <RefreshList
      {...{ tabLabel: StudyExamStatus[kind].title }}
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
