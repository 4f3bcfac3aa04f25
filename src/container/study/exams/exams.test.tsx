/*
 * Checks how AnswerKeeper brings answers to a server that is slow or fails, how `resultOf` judges
 * a paper, and when the page of an exam offers to begin. The keeper tests use `slowServer`: each
 * save joins `waiting` in the order it was sent, and the test ends it by its place there, as
 * arrived or failed. Timers are fake, so pauses pass only when a test advances them.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Toast } from '~/component/LGWidget/Toast';
import type { PaperQuestion } from '~/component/questions/questions';
import { startSession } from '~/container/mine/session';
import { request } from '~/core/request/request';
import { PageContext } from '~/navigation/PageContext';
import { store } from '~/store/store';
import { AnswerKeeper } from './AnswerKeeper';
import StudyExamDetail from './pages/StudyExamDetail';
import { resultOf } from './result';
import { examSlices } from './store';
import { studyExam } from './tasks';

// Jest lifts this above the imports, so the modules below get the mock too. It answers undefined
// until a test gives it a reply.
jest.mock('~/core/request/request', () => ({ request: jest.fn() }));

const answers = (answer: string) => [{ refId: 'q1', answer }];

/** A server whose replies come when the test says so. */
function slowServer(note?: () => Promise<void>) {
  let held = '';
  const waiting: { answer: string; end: (arrives: boolean) => Promise<void> }[] = [];
  // The keeper saves whole lists; only the first answer is looked at, as `answers` builds lists of
  // one.
  const keeper = new AnswerKeeper(
    ([given]) =>
      new Promise<void>((resolve, reject) => {
        const { answer } = given!;
        waiting.push({
          answer,
          // The server takes over an answer when its save is ended, not when it is sent, so the
          // order of these calls decides what it holds. The two awaits give the keeper's promise
          // callbacks their turn, so that a save it sends in reply is already in `waiting`.
          async end(arrives) {
            if (arrives) held = answer;
            (arrives ? resolve : reject)();
            await Promise.resolve();
            await Promise.resolve();
          },
        });
      }),
    () => true,
    note,
  );
  return { keeper, waiting, held: () => held };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('each change goes out at once; an earlier one that is answered last does not win', async () => {
  const note = jest.fn(async () => {});
  const { keeper, waiting, held } = slowServer(note);
  keeper.keep(answers('A'));
  keeper.keep(answers('B'));
  expect(waiting.map(({ answer }) => answer)).toEqual(['A', 'B']);
  await waiting[1]!.end(true);
  expect(keeper.unsaved).toEqual(answers('B')); // "A" may still replace it
  expect(note).toHaveBeenLastCalledWith(answers('B')); // also once the app has ended
  // "A" now replaces "B" on the server. The keeper sees an older save answered after the newest
  // one and sends "B" again, as the third save.
  await waiting[0]!.end(true);
  expect(held()).toBe('A');
  await waiting[2]!.end(true);
  expect(held()).toBe('B');
  expect(keeper.unsaved).toBeUndefined();
  expect(note).toHaveBeenLastCalledWith([]);
});

test('what failed goes out again until it arrives, and no more once the paper is in', async () => {
  const { keeper, waiting, held } = slowServer();
  keeper.keep(answers('A'));
  for (const place of [0, 1]) {
    await waiting[place]!.end(false);
    expect(keeper.unsaved).toEqual(answers('A'));
    // Longer than the keeper's pause of 3 seconds. The rejection carries no `res`, so the pause
    // doesn't double, and one advance brings exactly one new save, which then waits for its reply.
    jest.advanceTimersByTime(10_000);
  }
  await waiting[2]!.end(true);
  expect(held()).toBe('A');
  jest.advanceTimersByTime(60_000);
  expect(waiting).toHaveLength(3);

  keeper.keep(answers('B'));
  await waiting[3]!.end(false);
  // The failed save has set a timer for the next try; closing must clear it, or a fifth save would
  // go out.
  keeper.close();
  jest.advanceTimersByTime(60_000);
  expect(waiting).toHaveLength(4);
});

test('answers that neither the server nor a full phone takes are spoken of, once', async () => {
  const toast = jest.spyOn(Toast, 'fail').mockImplementation(() => {});
  // The phone refuses each note, so only the server can still take the answers.
  const { keeper, waiting } = slowServer(() => Promise.reject(new Error('full')));
  keeper.keep(answers('A'));
  // The server has "A", so the refused note does no harm and nothing is said.
  await waiting[0]!.end(true);
  expect(toast).not.toHaveBeenCalled();
  keeper.keep(answers('B'));
  // Both tries for "B" fail, but the second finds the warning already given. The async advance
  // also lets the keeper's wait for the note finish.
  for (const place of [1, 2]) {
    await waiting[place]!.end(false);
    await jest.advanceTimersByTimeAsync(10_000);
  }
  expect(toast.mock.calls.map(([text]) => text)).toEqual(['答案还没有保存，请检查网络和手机存储空间']);
});

test('quick changes on a slow network leave room for the paper itself, and the newest arrives', async () => {
  const { keeper, waiting, held } = slowServer();
  for (const text of ['一', '一年', '一年半', '一年半左', '一年半左右']) keeper.keep(answers(text));
  // The first three texts are under way; the fourth and fifth only become the newest answers and
  // wait for a free place.
  expect(waiting).toHaveLength(3);
  // The length is read anew on each pass, so saves sent during the loop are ended too. Ending the
  // first frees a place for "一年半左右", which becomes the fourth save; the two older ones then end
  // without causing another.
  for (let place = 0; place < waiting.length; place++) await waiting[place]!.end(true);
  expect(held()).toBe('一年半左右');
  expect(waiting.length).toBeLessThan(7);
});

const question = (refId: string): PaperQuestion => ({ refId, qtype: 'SINGLE_CHOICE', title: refId });

test('a paper is judged question by question, or not at all while the answers are kept back', () => {
  // The answers are not in the order of the questions and q3 has none, so they must be matched by
  // `refId`.
  const record = {
    contents: [question('q1'), question('q2'), question('q3')],
    answer: [
      { refId: 'q2', answer: 'B' },
      { refId: 'q1', answer: 'A' },
    ],
    totalScore: 100,
    getScore: 0,
  };
  // Right answers go by place: q1 has "A" and is right, q2 has "B" instead of "C", and q3 is
  // unanswered. A score of 0 must stay a score and not count as having none.
  const open = resultOf({ ...record, rightAnswer: [{ answer: 'A' }, { answer: 'C' }, { answer: 'D' }] });
  expect(open).toMatchObject({ right: 1, isWithheld: false, hasNoScore: false, score: 0 });
  expect(open.questions.map(({ isRight }) => isRight)).toEqual([true, false, false]);

  // Without right answers no question is marked wrong: all three count as right, and the user's
  // own answers stand in their place, empty for q3.
  const withheld = resultOf({ ...record, totalScore: undefined, getScore: undefined });
  expect(withheld).toMatchObject({ right: 3, isWithheld: true, hasNoScore: true, score: undefined });
  expect(withheld.questions.map(({ rightAnswer }) => rightAnswer)).toEqual(['A', 'B', '']);
  expect(resultOf({}).questions).toEqual([]);
});

test('who waits on the page of an exam can begin at its start, whatever the list said before', async () => {
  startSession();
  // The page works through the store, so its slices and saga must be there before it is rendered.
  store.addAsyncReducer(examSlices);
  store.addAsyncSaga({ exams: [studyExam] });
  const navigation = { addListener: () => () => {}, isOpen: () => true, isFocused: () => true, navigate: jest.fn() };
  const exam = { id: '7', startedAt: 60_000, ts: 0, paperIds: ['p'] }; // the server's clock is another one
  jest.mocked(request).mockImplementation(async () => ({ success: true, data: exam }) as never);
  const params = { fromItem: { examId: '7', examName: '测试', status: 'NOT_STARTED' as const } };
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation as never}>
        <StudyExamDetail navigation={navigation as never} params={params} />
      </PageContext.Provider>
    </Provider>,
  );
  // On the server's clock it is now 59 seconds, one before the start.
  await act(() => jest.advanceTimersByTimeAsync(59_000));
  expect(screen.queryByText('开始答题')).toBeNull();
  // From here on each request fails, so the button must come from the time that has passed and not
  // from a new reply. The next advance ends at 60.5 seconds, just after the start, while
  // `fromItem` still says NOT_STARTED.
  jest.mocked(request).mockRejectedValue(new Error('网络连接失败!'));
  await act(() => jest.advanceTimersByTimeAsync(1500));
  expect(screen.getByText('开始答题')).toBeTruthy();
});
