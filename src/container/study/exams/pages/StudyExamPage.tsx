/*
 * Lets the user answer an exam and hand it in. `useSitting` starts it and supplies the questions,
 * the end time and the handlers, while the pager reports changed answers to `keep` and the
 * finished paper to `submit`. The remaining time is shown only where the sitting has an end.
 */
import { useCallback, useState } from 'react';
import { PaperHeader } from '~/component/questions/PaperHeader';
import { QuestionPager } from '~/component/questions/QuestionPager';
import { withExitConfirm } from '~/component/questions/withExitConfirm';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { PageProps } from '~/navigation/navigation.types';
import { RemainingTime } from '../components/RemainingTime';
import { useSitting } from '../useSitting';

/** An exam, answered against the clock. */
function StudyExamPage({ navigation, params }: PageProps<'StudyExamPage'>) {
  // `sitting` is undefined until the exam has been started and its paper read, so the pager first
  // mounts with the kept answers already filled in.
  const { view, sitting, keep, submit } = useSitting(navigation, params);
  const [showsSheet, setShowsSheet] = useState(false);
  const turnSheet = useCallback(() => setShowsSheet((shown) => !shown), []);
  return (
    <RequestStatusView {...view}>
      {sitting && (
        <QuestionPager
          questions={sitting.questions}
          endTime={sitting.endTime}
          showAnswerSheet={showsSheet}
          onSelectedAnswerChanged={keep}
          onSubmit={submit}
          renderHeader={({ index, questions, remainingTime }) => (
            <PaperHeader place={index} count={questions.length} open={showsSheet} onPress={turnSheet}>
              {sitting.endTime !== undefined && <RemainingTime left={remainingTime} />}
            </PaperHeader>
          )}
        />
      )}
    </RequestStatusView>
  );
}

export default withExitConfirm(StudyExamPage);
