/*
 * Opens pages on replies whose states and flags come in unusual types, and checks the wording that
 * users get to see. Each row of `cases` holds a page, its params, the replies by path, a text that
 * has to appear and, in some rows, one that must not. A single test body runs all rows through
 * `openPage`.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { ServerVersion } from '~/core/serverVersion';
import type { Routes } from '~/navigation/routes';
import { openPage, type Replies } from './openPage';

// Set once for the whole file, so all rows run with this check answering true.
jest.spyOn(ServerVersion, 'compatible_2_0_0').mockReturnValue(true);

const study = '/api/interactive/learnMystudy';
const pageOf = (row: object) => ({ records: [{ id: '1', ...row }], total: 1 });
/**
 * The 90 differs from the 93 in the reply below, so finding 93 shows that the reply was read.
 */
const score = { id: 'a', organizationScore: 90 };
/**
 * The exam travels as a text inside the reply; its 60 is the score that the row expects to see.
 */
const exam = JSON.stringify({ questions: [{ type: 'true_or_false', content: '', resultScore: 60 }] });

/**
 * "0" is a non-empty string and so counts as true in a plain condition, which would turn this no
 * into a yes.
 */
const issue = { title: '议题', status: 'APPROVAL', disLogin: 1, approvalLogin: '0' };

/** What a page shows, and what not, of replies with numbers for texts, and 1, 0 and "0" for yes and no. */
const cases: [keyof Routes, object, Replies, shown: string, hidden?: string][] = [
  [
    'V20ActivityDetail',
    { id: 'a' },
    {
      '/api/amActivity/detail/a': { id: 'a', joinStatus: 1, progressStatus: 2, activityStatus: 1 },
      '/api/amUser2activity/status': { status: 3 },
    },
    '请假被驳回',
    '签到',
  ],
  ['MyStudy', {}, { [`${study}/list`]: [{ id: '1', title: '课', dataSource: 0, isObligatory: 1 }] }, '不可'],
  ['StudyExamTransitionPage', { id: 'e' }, { '/api/es/user/info': { taken: '0', endAt: 1 } }, '考试已结束'],
  ['CourseExam', { id: 'l' }, { '/api/lesson/l/resource': { content: exam, alreadyExam: 1 } }, '本次考试成绩为：60分'],
  [
    'LearnVideos',
    { id: 's' },
    { '/api/cms/content/sp/s': { title: '系列', canDiscuss: 1, children: [{ id: 'e', title: '甲' }] } },
    '写评论',
  ],
  [
    'V20LearningStatistics',
    { id: 'b' },
    { [`${study}/branchMember`]: { page: pageOf({ name: '甲', joinStudy: 1 }) } },
    '甲',
    '未参加',
  ],
  [
    'GridPeopleList',
    { id: 'g' },
    { '/api/problem/app/grid/problemCount': pageOf({ name: '甲', gridManFlag: 0 }) },
    '甲(不可用)',
  ],
  ['VBSignListPage', { sn: '1', code: '2' }, { '/api/service/space/signList': [{ spaceId: '1', sign: 0 }] }, '未签到'],
  [
    'DYInfoShowPage',
    { id: 'm' },
    {
      '/api/dictionary/list': { tag: [{ codeId: '2', codeName: '流动党员' }] },
      '/api/member/m': { id: 'm', member: { tag: 2 } },
    },
    '流动党员',
  ],
  ['IssuesDetail', { id: '1' }, { '/api/imIssue/details': issue }, '同意', '通过议题'],
  [
    'EvaluatePerson',
    { data: score, finish: true },
    {
      '/api/organizationEvaluationItem/list': [{ id: '1', name: '政治素质' }],
      '/api/organizationEvaluation/a': { draws: '0', evaluations: [{ name: '政治素质', score: 93 }] },
    },
    '93',
  ],
];

test.each(cases)('%s reads states and flags however a server writes them', async (name, params, replies, ...texts) => {
  // A row without a hidden text checks instead that no bare `undefined` is shown.
  const [shown, hidden = 'undefined'] = texts;
  await openPage(name, params as any, replies);
  // The value may stand in a text or in an input field.
  await waitFor(() => expect(screen.queryByText(shown) ?? screen.queryByDisplayValue(shown)).not.toBeNull());
  expect(screen.queryByText(hidden)).toBeNull();
});
