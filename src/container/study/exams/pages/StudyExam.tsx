import { Tabs } from '~/component/bars/Tabs';
import { RefreshList } from '~/component/lists/RefreshList';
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
      nodataImageSource={require('~/images/NoDataIcon/nodata_exam_icon.png')}
    />
  );
  return (
    <Tabs>
      {list('TODO')}
      {list('DONE')}
    </Tabs>
  );
}
