/*
 * Runs both checks at their length limits and one step past them, for drafts and for releases, and
 * the two lookups with a state they have no entry for. Some rows break two rules at once, so the
 * expected message also pins the order of the checks.
 */
import { getProgress, troubleState, surveyProblem, troubleProblem } from './states';

const long = (length: number) => '调'.repeat(length);

// A row's part is laid over a survey that passes, so only what it names can fail.
test.each([
  [{ title: '', aim: '' }, false, '调研主题不能为空'],
  [{ aim: '' }, false, '调研对象不能为空'],
  [{ title: long(65) }, false, '调研主题不能超过64个字符'],
  [{ title: long(64), aim: long(65) }, false, '调研对象不能超过64个字符'],
  [{ report: long(2001) }, false, '调查研究不能超过2000字'],
  [{ report: '' }, false, undefined],
  [{ report: '' }, true, '调查研究不能为空'],
  [{ report: long(2000) }, true, undefined],
])('a survey with %j, published: %s', (part, isReleased, problem) => {
  expect(surveyProblem({ title: '停车', aim: '职工', report: '多数满意', ...part }, isReleased)).toBe(problem);
});

test.each([
  ['', '', false, '问题标题不能为空'],
  [long(65), '', false, '问题标题不能超过64字'],
  ['标题', long(501), false, '调研概述不能超过500字'],
  ['标题', '', false, undefined],
  ['标题', '', true, '调研概述不能为空'],
  [long(64), long(500), true, undefined],
])('a problem %s, %s, published: %s', (title, description, isReleased, problem) => {
  expect(troubleProblem(title, description, isReleased)).toBe(problem);
});

test('what the app does not know has a name all the same', () => {
  expect([getProgress('PAUSED').label, troubleState('PAUSED').text]).toEqual(['未知进度', '草稿']);
});
