import type { Paper, PaperAnswer } from '../../src/component/questions/questions';
import type {
  ExamAnswerRecord,
  ExamRank,
  ExamStanding,
  StudyExamDetailRecord,
  StudyExamRecord,
  StudyExamState,
} from '../../src/container/study/exams/api';
import { page, type Page } from '../core/paging';
import { people, type Person } from '../core/people';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, minute, seed, type World } from '../core/world';
import { finishTask } from '../information/tasks';
import { earn } from '../mine/credit';
import { paperOf, type JudgedQuestion } from './papers';

interface Exam {
  id: string;
  name: string;
  startedAt: number;
  endAt: number;
  duration?: number;
  passScore?: number;
  hasPoints: boolean;
  isAnonymous: boolean;
  questions: JudgedQuestion[];
}

/** How far a user is with an exam, or with one of the papers for checking oneself. */
interface Sitting {
  histId: string;
  userId: string;
  examId: string;
  answers: PaperAnswer[];
  updatedAt: number;
  handedIn: boolean;
}

/** Name, first and last day, questions, minutes, mark, and what is special. */
const plan: [string, number, number, number, number, number, ('anonymous' | 'noPoints')?][] = [
  ['第四季度党章知识测试', -9, 8, 10, 30, 60],
  ['安全生产知识竞赛（初赛）', 12, 14, 8, 40, 80],
  ['作风建设随堂小测', -1, 0, 5, 30, 60],
  ['支部工作大家评', -2, 10, 6, 0, 0, 'anonymous'],
  ['年度党务知识大练兵：从支部建设、组织生活到党费管理，一百道题查漏补缺', -3, 20, 100, 120, 60],
  ['廉洁知识自测', -4, 15, 10, 20, 0, 'noPoints'],
  ['第三季度党章知识测试', -80, -60, 10, 30, 60],
  ['支部书记应知应会', -5, 12, 10, 45, 60],
  ['保密常识测试', -40, -30, 5, 15, 60],
  ['志愿服务常识自测', -50, -35, 10, 20, 0, 'noPoints'],
  ['党员教育管理条例学习测试', -6, 6, 8, 60, 60],
  ['新党员入门测试', -90, -70, 5, 30, 0],
  ...Array.from({ length: 24 }, (_, place): [string, number, number, number, number, number] => [
    `往期测试第${24 - place}期`,
    -100 - place * 30,
    -95 - place * 30,
    5,
    20,
    60,
  ]),
];

const exams = seed('exams', (): Exam[] =>
  plan.map(([name, first, last, count, duration, passScore, special], place) => ({
    id: `exam-${place + 1}`,
    name,
    startedAt: at(first, '08:00'),
    // the third one ends soon after the first look at any of them
    endAt: place === 2 ? Date.now() + 3 * minute : at(last, '18:00'),
    duration: duration || undefined,
    passScore: passScore || undefined,
    hasPoints: special !== 'noPoints',
    isAnonymous: special === 'anonymous',
    questions: paperOf(count, special !== 'noPoints'),
  })),
);

/** An answer that somebody might give who doesn't know the right one. */
function wrongAnswer({ qtype, choices, right }: JudgedQuestion): string {
  if (qtype === 'COMPLETION') return 'abc';
  const keys = qtype === 'TRUE_OR_FALSE' ? ['T', 'F'] : Object.keys(choices ?? {});
  return keys.find((key) => key !== right) ?? '';
}

/** The first so many questions answered rightly, the others wrongly. */
const answered = (questions: JudgedQuestion[], right: number): PaperAnswer[] =>
  questions.map((question, place) => ({
    refId: question.refId,
    answer: place < right ? question.right : wrongAnswer(question),
  }));

const sittings = seed('sittings', (world, random): Sitting[] => {
  const list: Sitting[] = [];
  const add = (userId: string, exam: Exam, answers: PaperAnswer[], handedIn = true) =>
    list.push({
      histId: `sitting-${list.length + 1}`,
      userId,
      examId: exam.id,
      answers,
      updatedAt: exam.startedAt,
      handedIn,
    });
  const all = exams(world);
  const own = ['exam-7', 'exam-8', 'exam-10', 'exam-12'];
  for (const person of people(world).all) {
    for (const exam of all) {
      const { id, questions, startedAt } = exam;
      if (startedAt > Date.now()) continue;
      const isAccount = !!person.password;
      const right = Math.ceil(questions.length * (isAccount ? 0.8 : 0.4 + random.int(0, 6) / 10));
      if (isAccount && id === 'exam-11') add(person.id, exam, answered(questions, 3).slice(0, 3), false);
      else if (isAccount ? own.includes(id) || Number(id.slice(5)) > 14 : random.chance(0.6)) {
        add(person.id, exam, answered(questions, right));
      }
    }
  }
  return list;
});

const over = '考试已经结束';
const done = '您已经完成考试';
/** For papers that hand themselves in at the end. */
const grace = 2 * minute;

const sittingOf = (world: World, user: Person, examId: string) =>
  sittings(world).find((sitting) => sitting.examId === examId && sitting.userId === user.id);

const isRight = ({ refId, right }: JudgedQuestion, answers: readonly PaperAnswer[]) =>
  answers.find((answer) => answer.refId === refId)?.answer.trim() === right;

const scoreOf = ({ questions, hasPoints }: Exam, answers: readonly PaperAnswer[]): number | undefined =>
  hasPoints
    ? Math.round(questions.reduce((sum, one) => sum + (isRight(one, answers) ? (one.score ?? 0) : 0), 0))
    : undefined;

function stateOf({ startedAt, endAt }: Exam, sitting?: Sitting): StudyExamState {
  if (sitting?.handedIn) return 'COMPLETED';
  if (Date.now() < startedAt) return 'NOT_STARTED';
  if (Date.now() > endAt) return 'MISSED';
  return sitting ? 'UNDER_WAY' : 'NOT_EXAM';
}

function recordOf(world: World, user: Person, exam: Exam): StudyExamRecord {
  const sitting = sittingOf(world, user, exam.id);
  return {
    examId: exam.id,
    examName: exam.name,
    status: stateOf(exam, sitting),
    scope: exam.isAnonymous ? 'ANONYMOUS' : 'ALL',
    paperType: exam.hasPoints ? 'SCORE' : 'NO_SCORE',
    completedCount: sittings(world).filter(({ examId, handedIn }) => examId === exam.id && handedIn).length,
    score: sitting?.handedIn ? scoreOf(exam, sitting.answers) : undefined,
    endAt: exam.endAt,
  };
}

/** The number that the app sends for checking oneself, and its papers. */
const selfCheck = '1e853502547ed409b2a714cd288f4d7';
const selfCheckField = '1e850469dba5f9091b9f1e521d521ed';
const selfCheckPapers = seed('self-checks', () =>
  ['组织生活对照自检', '联系群众对照自检', '学习情况对照自检：从计划、笔记到运用，逐条对照查找差距'].map(
    (paperName, place): Paper => ({
      id: `self-check-${place + 1}`,
      paperName,
      paperContent: paperOf(10, false)
        .filter(({ qtype }) => qtype !== 'COMPLETION')
        .slice(place, place + 5)
        .map(({ right: _right, analysis: _analysis, ...question }) => question),
    }),
  ),
);

const anonymousNames = seed('anonymous names', () => new Map<string, string>());

export function studyExams({ get, post }: Routes): void {
  get<Page<StudyExamRecord>>('/api/es/user/list', (call) => {
    const { world, user, query } = call;
    const isDone = ({ status }: StudyExamRecord) => ['COMPLETED', 'MISSED'].includes(status);
    const rows = exams(world).map((exam) => recordOf(world, user, exam));
    return page(
      rows.filter((row) => isDone(row) === (query('status') === 'DONE')),
      call,
    );
  });
  get<ExamStanding>('/api/es/user/info', ({ world, user, query }) => {
    const { id, endAt, name } = find(exams(world), query('examId'), '考试');
    return { taken: !!sittingOf(world, user, id)?.handedIn, endAt, examName: name };
  });
  get<StudyExamDetailRecord>('/api/es/exam', ({ world, query }) => {
    const { id, questions, startedAt, endAt, duration, passScore, hasPoints, isAnonymous } = find(
      exams(world),
      query('id'),
      '考试',
    );
    return {
      id,
      questionCount: questions.length,
      startedAt,
      endAt,
      duration,
      scope: isAnonymous ? 'ANONYMOUS' : 'ALL',
      ...(hasPoints && { totalScore: 100, passScore }),
      paperIds: [`paper-of-${id}`],
      ts: Date.now(),
    };
  });

  get<Paper[]>('/api/es/paper/field', ({ world, query }) =>
    query('fieldId') === selfCheckField ? selfCheckPapers(world) : [],
  );
  get<Paper>('/api/es/paper', ({ world, query }) => {
    const { id, name, questions } = find(exams(world), query('id').replace('paper-of-', ''), '试卷');
    const paperContent = questions.map(({ right: _right, analysis: _analysis, ...question }) => question);
    return { id: `paper-of-${id}`, paperName: name, paperContent };
  });

  const begin = (world: World, user: Person, examId: string): string => {
    const list = sittings(world);
    const histId = `sitting-${list.length + 1}`;
    list.push({ histId, userId: user.id, examId, answers: [], updatedAt: 0, handedIn: false });
    return histId;
  };
  post<string>('/api/es/exam/start', ({ world, user, body }) => {
    const { examId } = need(body, 'examId', 'paperId', 'userId');
    if (examId === selfCheck) return begin(world, user, find(selfCheckPapers(world), body.paperId, '试卷').id);
    const exam = find(exams(world), examId, '考试');
    const sitting = sittingOf(world, user, examId);
    if (sitting?.handedIn) throw new Refusal(done);
    if (Date.now() > exam.endAt) throw new Refusal(over);
    if (Date.now() < exam.startedAt) throw new Refusal('考试还没有开始');
    return sitting?.histId ?? begin(world, user, examId);
  });
  post('/api/es/exam/end', ({ world, user, body }) => {
    const { answers, histId } = need(body, 'answers', 'histId');
    const sitting = sittings(world).find((one) => one.histId === histId && one.userId === user.id);
    if (!sitting) throw new Refusal('没有找到这次考试');
    if (sitting.handedIn) throw new Refusal(done);
    const exam = exams(world).find(({ id }) => id === sitting.examId);
    if (exam && Date.now() > exam.endAt + grace) throw new Refusal(over);
    Object.assign(sitting, { answers, handedIn: true });
    if (!exam) return;
    finishTask(world, user.id, 'EXAM', exam.id);
    const score = scoreOf(exam, answers);
    if (score !== undefined && score >= (exam.passScore ?? 0)) earn(world, user, 'exam');
  });

  get<{ answer: PaperAnswer[] }>('/api/es/exam/middle/answer', ({ world, user, query }) => ({
    answer: sittingOf(world, user, query('examId'))?.answers ?? [],
  }));
  post('/api/es/exam/middle/answer', ({ world, user, body }) => {
    const { answer, examId, updatedAt } = need(body, 'answer', 'examId', 'updatedAt');
    const sitting = sittingOf(world, user, examId);
    if (!sitting) throw new Refusal('考试还没有开始');
    if (sitting.handedIn) throw new Refusal(done);
    Object.assign(sitting, { answers: answer, updatedAt: Date.parse(updatedAt) });
  });

  get<ExamRank>('/api/es/user/rank', ({ world, user, query }) => {
    const exam = find(exams(world), query('examId'), '考试');
    const own = sittingOf(world, user, exam.id);
    if (!own?.handedIn || !exam.hasPoints) return {};
    const ofBranch = new Set(people(world).all.flatMap(({ id, orgId }) => (orgId === user.orgId ? id : [])));
    const score = scoreOf(exam, own.answers)!;
    const better = sittings(world).filter(
      ({ examId, handedIn, answers }) => examId === exam.id && handedIn && scoreOf(exam, answers)! > score,
    );
    return {
      rankOforg: better.filter(({ userId }) => ofBranch.has(userId)).length + 1,
      rankOfTotal: better.length + 1,
    };
  });
  get<ExamAnswerRecord>('/api/es/user/record', ({ world, user, query }) => {
    const exam = find(exams(world), query('examId'), '考试');
    const sitting = sittingOf(world, user, exam.id);
    if (!sitting?.handedIn) throw new Refusal('您还没有完成考试');
    const isOpen = Date.now() > exam.endAt;
    return {
      contents: exam.questions.map(({ right: _right, analysis, ...question }) => ({
        ...question,
        ...(isOpen && { analysis }),
      })),
      answer: sitting.answers,
      rightAnswer: isOpen ? exam.questions.map(({ right }) => ({ answer: right })) : [],
      totalScore: exam.hasPoints ? 100 : 0,
      getScore: scoreOf(exam, sitting.answers),
    };
  });

  get<{ userName: string }>('/api/user/anonymous', ({ world, user, query }) => {
    const names = anonymousNames(world);
    if (query('userName')) names.set(user.id, query('userName'));
    return { userName: names.get(user.id) ?? `匿名-${user.id.replace(/\D/g, '').padStart(4, '0')}` };
  });
}
