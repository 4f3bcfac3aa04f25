/*
 * Tests the question components as a user meets them: it renders one, presses by label or text,
 * then checks the callbacks or what is drawn. `question` builds what the server sends and
 * `pagerQuestion` what the pager takes, with `withAnswers` leading from the first to the second.
 * Fake timers stand under all tests, so the clock moves only when a test advances it. Labels carry
 * the option's key, its text and, when looking back, the verdict, so changing that wording breaks
 * many tests at once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Alert, Text } from 'react-native';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { AnswerSheet } from './AnswerSheet';
import { ExamPaper, type ExamPaperHandle } from './ExamPaper';
import { QuestionPager, type PagerState } from './QuestionPager';
import { withAnswers, type PagerQuestion, type PaperQuestion } from './questions';
import { QuestionView } from './QuestionView';
import { withExitConfirm } from './withExitConfirm';

// The countdown test needs `Date.now()` and the timeouts to move together, which
// `advanceTimersByTime` does only on faked ones.
beforeEach(() => jest.useFakeTimers());

/**
 * A string must equal the whole label, a pattern may match a part of it.
 */
const press = (name: string | RegExp) => fireEvent.press(screen.getByLabelText(name));
/** Two presses in a row are meant, not a double tap. */
const tap = (title: string) => fireEvent.press(screen.getByText(title));
const labels = (role: 'radio' | 'checkbox') => screen.getAllByRole(role).map(({ props }) => props.accessibilityLabel);

// Columns: type, answer before, option pressed, answer reported. Keys come back sorted, so "B" and
// a tap on A give "AB", not "BA". A second tap on a single choice clears it here, unlike in
// `ExamPaper`, where it stays chosen.
test.each([
  ['MULTIPLE_CHOICE', '', 'B', 'B'],
  ['MULTIPLE_CHOICE', 'B', 'A', 'AB'],
  ['MULTIPLE_CHOICE', 'AB', 'A', 'B'],
  ['SINGLE_CHOICE', 'A', 'B', 'B'],
  ['SINGLE_CHOICE', 'A', 'A', ''],
  ['TRUE_OR_FALSE', '', '否', 'F'],
])('%s: "%s" and a tap on %s give "%s"', (type, selectedAnswer, option, expected) => {
  const onSelectChanged = jest.fn();
  render(
    <QuestionView
      type={type}
      selectedAnswer={selectedAnswer}
      options={{ b: '乙', a: '甲' }}
      onSelectChanged={onSelectChanged}
    />,
  );
  // Anchored, since the label goes on after the key, as in "A. 甲". The options are passed with
  // small letters, so the match also needs the view to show them as capitals.
  press(new RegExp(`^${option}`));
  expect(onSelectChanged).toHaveBeenCalledWith(expected);
});

/**
 * The choices are out of order on purpose: only so can a test tell the server's order from a
 * sorted one. The title ends in `refId`, which shows what question is drawn.
 */
const question = (refId: string, qtype = 'SINGLE_CHOICE'): PaperQuestion => ({
  refId,
  qtype,
  title: `题目${refId}`,
  choices: { B: '乙', A: '甲', C: '丙' },
});

test('a paper keeps the order of the server, a question view that of the keys', () => {
  render(<ExamPaper data={{ paperContent: [question('1')] }} />);
  expect(labels('radio')).toEqual(['B. 乙', 'A. 甲', 'C. 丙']);
  screen.unmount();
  render(<QuestionView options={question('1').choices} />);
  expect(labels('radio')).toEqual(['A. 甲', 'B. 乙', 'C. 丙']);
});

// `judged` still brings the choices A, B and C; `optionsOf` ignores them for this type and offers
// its own two.
test('the keys of true-or-false questions stand on no page', () => {
  const judged = question('1', 'TRUE_OR_FALSE');
  render(<ExamPaper data={{ paperContent: [judged] }} />);
  expect(labels('radio')).toEqual(['是', '否']);
  screen.unmount();
  render(<QuestionView type={judged.qtype} options={judged.choices} />);
  expect(labels('radio')).toEqual(['是', '否']);
});

test.each([
  ['a paper', () => <ExamPaper data={{ paperContent: ['1', '2', '3'].map((id) => question(id)) }} />],
  [
    'a pager',
    () => (
      <QuestionPager
        questions={withAnswers(
          ['1', '2', '3'].map((id) => question(id)),
          [],
        )}
      />
    ),
  ],
])('in %s two quick taps on the way to the next question skip none', (_name, paper) => {
  render(paper());
  // The time of a touch is set by hand, as the guard against double taps needs it. The tap at
  // 10,200 comes 200 ms after the first and is dropped; the one at 10,900 counts.
  const touch = (timestamp: number) =>
    fireEvent.press(screen.getByText('下一题'), { nativeEvent: { pageX: 300, pageY: 800, timestamp } });
  touch(10_000);
  touch(10_200);
  screen.getByText(/题目2/);
  touch(10_900);
  screen.getByText(/题目3/);
});

test('a paper hands in what is answered, kept answers too, in its own order', () => {
  const paper = {
    paperContent: ['1', '2', '3', '4', '5'].map((id) => question(id, id === '3' ? 'MULTIPLE_CHOICE' : undefined)),
  };
  const [handSubmit, autoHandSubmit, onChosen] = [jest.fn(), jest.fn(), jest.fn()];
  const ref = createRef<ExamPaperHandle>();
  render(
    <ExamPaper
      ref={ref}
      data={paper}
      kept={{ 5: ['C'], 'of another paper': ['A'] }}
      {...{ handSubmit, autoHandSubmit, onChosen }}
    />,
  );
  press('A. 甲');
  press('A. 甲'); // stays chosen
  tap('下一题');
  tap('下一题');
  // Question 3 takes several choices: B goes on and off again, which leaves C and A, kept as A, C.
  for (const option of ['C. 丙', 'A. 甲', 'B. 乙', 'B. 乙']) press(option);
  expect(onChosen.mock.lastCall![0]).toMatchObject({ 1: ['A'], 3: ['A', 'C'], 5: ['C'] });
  // Pressing both again empties question 3, so the sheet must call it unanswered and it must be
  // missing from what is handed in.
  for (const option of ['C. 丙', 'A. 甲']) press(option);
  press(/^答题卡/);
  expect(screen.getByLabelText('第3题，未答')).toBeTruthy();
  press('第5题，已答');
  tap('提 交');
  // Questions 2 and 4 were never answered, 3 was emptied, and the answer kept for another paper
  // has no question here. The kept `['C']` goes out as the text "C".
  const left = [
    { refId: '1', answer: 'A' },
    { refId: '5', answer: 'C' },
  ];
  expect(handSubmit).toHaveBeenCalledWith(left);
  // Called through the ref and not by an event, so it needs its own `act`.
  act(() => ref.current!.autoHandSubmit());
  expect(autoHandSubmit).toHaveBeenCalledWith(left);
});

const pagerQuestion = (more: Partial<PagerQuestion>): PagerQuestion => ({
  refId: '1',
  title: '题目',
  type: 'SINGLE_CHOICE',
  options: { A: '甲', B: '乙' },
  selectedAnswer: '',
  ...more,
});

// With no choice made, the right option bears no verdict: the label is compared whole, so "A. 甲"
// would not match one with a verdict after it.
test.each([
  ['a right choice', { selectedAnswer: 'A', rightAnswer: 'A' }, 'A. 甲，回答正确'],
  ['a wrong choice', { selectedAnswer: 'B', rightAnswer: 'A' }, 'B. 乙，回答错误'],
  ['no choice', { rightAnswer: 'A' }, 'A. 甲'],
])('looking back, %s is marked as what it was', (_, more, label) => {
  render(<QuestionPager disabled questions={[pagerQuestion(more)]} />);
  expect(screen.getByLabelText(label)).toBeTruthy();
});

test('typed answers stay as they were typed', () => {
  const changed = jest.fn();
  render(
    <QuestionPager
      questions={[pagerQuestion({ type: 'COMPLETION', selectedAnswer: 'app' })]}
      onSelectedAnswerChanged={changed}
    />,
  );
  expect(screen.getByDisplayValue('app')).toBeTruthy();
  // In small letters, so treating the text like option keys and raising it to capitals would fail
  // here.
  fireEvent.changeText(screen.getByDisplayValue('app'), 'apps');
  expect(changed.mock.lastCall![0]).toMatchObject([{ selectedAnswer: 'apps' }]);
});

test('the clock ticks alone, and the end comes once with the latest answers', () => {
  const [onSubmit, drawFooter] = [jest.fn(), jest.fn(() => null)];
  const clock = ({ remainingTime }: PagerState) => <Text>{`还剩${Math.floor(remainingTime / 1000)}秒`}</Text>;
  render(
    <QuestionPager
      questions={[pagerQuestion({})]}
      endTime={Date.now() + 3400}
      onSubmit={onSubmit}
      renderHeader={clock}
      renderFooter={drawFooter}
    />,
  );
  // Counted after mounting, so the test doesn't depend on how often the first render draws the
  // footer.
  const drawn = drawFooter.mock.calls.length;
  expect(screen.getByText('还剩3秒')).toBeTruthy();
  // 3400 ms show as 3 seconds. After 401 ms 2999 are left, shown as 2; another 1000 leave 1999,
  // shown as 1. These are the steps `useCountdown` waits for.
  act(() => jest.advanceTimersByTime(401));
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText('还剩1秒')).toBeTruthy();
  expect(drawFooter).toHaveBeenCalledTimes(drawn);
  press('B. 乙');
  act(() => jest.advanceTimersByTime(60_000));
  // Comparing all calls proves that the minute beyond the end brings no second one, and that the
  // late choice of B is in it.
  expect(onSubmit.mock.calls).toEqual([[true, [pagerQuestion({ selectedAnswer: 'B' })]]]);
});

test('the answer sheet says in words what its colours say', () => {
  render(
    <AnswerSheet
      data={[
        { selectedAnswer: '' },
        { selectedAnswer: 'A' },
        { selectedAnswer: 'A', rightAnswer: 'A' },
        { selectedAnswer: '', rightAnswer: 'A' },
      ]}
      onSelect={() => {}}
    />,
  );
  // Without a `rightAnswer` the sheet tells only answered from unanswered; with one, an empty
  // answer counts as wrong.
  const said = screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);
  expect(said).toEqual(['第1题，未答', '第2题，已答', '第3题，正确', '第4题，错误']);
});

test('leaving asks once for two quick taps; what the page closes itself is not asked about', () => {
  // The mock never presses a button, so the question stays open while the second attempt comes.
  const asked = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  let leaving: (event: object) => void = () => {};
  const navigation = {
    state: { key: 'exam', params: {} },
    // Keeps the listener, whatever event it is for, so that `leave` can play the navigator.
    addListener: (_: string, listener: typeof leaving) => {
      leaving = listener;
      return () => {};
    },
  } as unknown as PageNavigation<any>;
  const Page = withExitConfirm(() => null);
  render(
    <PageContext.Provider value={navigation}>
      <Page navigation={navigation} params={{}} />
    </PageContext.Provider>,
  );
  const preventDefault = jest.fn();
  const leave = (action: object) => leaving({ preventDefault, data: { action } });
  // Its source equals `state.key`, which marks it as the page's own doing. The later `GO_BACK` has
  // no source and is held up both times.
  leave({ type: 'POP', source: 'exam' });
  expect(preventDefault).not.toHaveBeenCalled();
  leave({ type: 'GO_BACK' });
  leave({ type: 'GO_BACK' });
  expect(preventDefault).toHaveBeenCalledTimes(2);
  expect(asked.mock.calls).toEqual([['是否退出？', '稍后可以继续答题', expect.anything(), expect.anything()]]);
});

test('a question goes when the next one comes, also when what stands below it is named by its place', () => {
  const paper = withAnswers([question('1'), question('2'), question('3')], []);
  // The footer's key is the index, 0 and then 1, so it can meet the key of a neighbour.
  render(<QuestionPager questions={paper} renderFooter={({ index }) => <Text key={index}>解析{index + 1}</Text>} />);
  tap('下一题');
  // as it is drawn: React forgets what it leaves there when two neighbours have one key
  const drawn = JSON.stringify(screen.toJSON());
  expect(drawn.match(/题目\d/g)).toEqual(['题目2']);
});
