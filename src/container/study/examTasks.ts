import { Toast } from '~/component/LGWidget/Toast';
import type { PaperAnswer } from '~/component/questions/questions';
import { loaders } from '~/core/request/loading';
import { handInPaper, startExam, type ExamStart } from './exams/api';

/**
 * What begins and ends the answering of a paper, behind the actions of whoever has papers: the page that sent them hears
 * how it went, and closes itself.
 */
export const examTasks = ({ START_EXAM, END_EXAM }: Record<'START_EXAM' | 'END_EXAM', string>) =>
  loaders([
    { type: START_EXAM, ask: (param: ExamStart) => startExam(param), onFailure: Toast.fail },
    {
      type: END_EXAM,
      async ask({ answers, histId }: { answers: PaperAnswer[]; histId: string }) {
        const { data } = await handInPaper(answers, histId);
        Toast.info('答题完毕', 1);
        return data;
      },
      onFailure: Toast.fail,
    },
  ]);
