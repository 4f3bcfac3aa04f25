import { useRef } from 'react';
import { Tabs } from '~/component/bars/Tabs';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { useReturn } from '~/navigation/PageContext';
import { ownExams, StudyExamStatus, type StudyExamRecord } from '../api';
import { StudyExamItem } from '../components/StudyExamItem';

const renderItem = ({ item }: { item: StudyExamRecord }) => <StudyExamItem item={item} />;

/** The user's exams: those still to be sat, and the others. */
export default function StudyExam() {
  const todo = useRef<RefreshListHandle>(null);
  const done = useRef<RefreshListHandle>(null);
  useReturn(() => {
    todo.current?.refresh(true);
    done.current?.refresh(true);
  });
  const list = (kind: 'TODO' | 'DONE', ref: typeof todo) => (
    <RefreshList
      key={kind}
      ref={ref}
      {...{ tabLabel: StudyExamStatus[kind].title }}
      {...ownExams(kind)}
      renderItem={renderItem}
      nodataImageSource={require('~/images/NoDataIcon/nodata_exam_icon.png')}
    />
  );
  return (
    <Tabs>
      {list('TODO', todo)}
      {list('DONE', done)}
    </Tabs>
  );
}
