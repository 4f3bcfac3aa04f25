/*
 * Tests votes from the store up to the page, with the api mocked and the real reducers, tasks and
 * components in between. The first tests feed pages to the list and its hook; the later ones open
 * QuestionnaireExam and press their way through it. The store is shared by the tests and not
 * reset, so rows held by one are still there in the next.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { Alert, ScrollView } from 'react-native';
import { Provider } from 'react-redux';
import { Toast } from '~/component/LGWidget/Toast';
import { RequestError } from '~/core/request/failure';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { openPage } from '../../../../test/openPage';
import * as api from './api';
import { shareOf } from './components/Results';
import { voteTypes } from './types';
import { useQuestionnaires } from './useQuestionnaires';

// Turns the api's functions into mocks that return undefined until a test gives them an answer.
jest.mock('./api');
const calls = jest.mocked(api);
for (const kind of ['info', 'loading'] as const) jest.spyOn(Toast, kind).mockImplementation(() => {});
/**
 * Kept in a variable because the tests check which text was shown.
 */
const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});

// Clears the recorded calls but keeps the implementations, so an answer set by one test lasts
// until another replaces it.
beforeEach(() => jest.clearAllMocks());

/**
 * Goes straight to the reducer without a request. The total of 9 is more than any test holds, so a
 * next page is still due.
 */
const pageOf = (current: number, ...ids: number[]) =>
  loadData(voteTypes.GET_QUESTIONNAIRE_SUCCESS, { current, total: 9, records: ids.map((id) => ({ id: String(id) })) });
/**
 * Joins the ids in their order: rows 0 and 1 read "01".
 */
const held = () =>
  store
    .getState()
    .questionnaireList.records?.map(({ id }) => id)
    .join('');

test('pages of votes are added if they follow, and no vote stands there twice', () => {
  // Page 3 doesn't follow page 1 and is dropped. Page 2 brings 3 again, so only 4 is added. Page 1
  // replaces what was held.
  for (const [page, ids] of [
    [pageOf(1, 1, 2, 3), '123'],
    [pageOf(3, 7), '123'],
    [pageOf(2, 3, 4), '1234'],
    [pageOf(1, 1, 2), '12'],
  ] as const) {
    void store.dispatch(page);
    expect(held()).toBe(ids);
  }
});

test('the list that was opened again is loaded anew before its next page', async () => {
  void store.dispatch(pageOf(1, 1, 2, 3));
  // Collects the resolvers, so that the test decides when each page arrives.
  const answers: ((page: api.QuestionnairePage) => void)[] = [];
  calls.questionnaires.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const { result } = renderHook(useQuestionnaires, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  // Mounting has already asked for page 1. While that is on its way, `more` only notes that the
  // end was reached and sends nothing.
  await act(result.current.more); // the list is short: its end is in view at once
  expect(calls.questionnaires.mock.calls).toEqual([[{ current: 1, size: 15 }]]);
  await act(async () =>
    answers[0]!({ current: 1, total: 9, records: [{ id: '0' }, { id: '1' }] as api.QuestionnaireRow[] }),
  );
  // The new first page replaces the old rows. The end noted before then makes `refresh` go on: 2
  // of 9 rows are held and the current page is 1, so page 2 is next.
  expect(held()).toBe('01');
  expect(calls.questionnaires).toHaveBeenLastCalledWith({ current: 2, size: 15 });
  await act(async () => answers[1]!({ current: 2, total: 9, records: [{ id: '2' }] as api.QuestionnaireRow[] }));

  // A vote was handed in: how many rows there are now is up to the server.
  act(() => void store.dispatch(pageOf(1, 0)));
  // The dispatch put another list object in the store than the one the hook had loaded, so `more`
  // begins again at page 1.
  await act(async () => void result.current.more());
  expect(calls.questionnaires).toHaveBeenLastCalledWith({ current: 1, size: 15 });
  // It is no longer than before, so the list won't tell of its end again.
  await act(async () => answers[2]!({ current: 1, total: 9, records: [{ id: '0' }] as api.QuestionnaireRow[] }));
  // The loop in `more` ends only after a page that was asked for on top of the hook's own list, so
  // page 2 follows without another call.
  expect(calls.questionnaires).toHaveBeenLastCalledWith({ current: 2, size: 15 });
});

// 1 of 3 is 33.3 and rounds down, 2 of 3 is 66.7 and rounds up. With 0 of 0 a plain division would
// give NaN.
test.each([
  [1, 3, 33],
  [2, 3, 67],
  [0, 0, 0],
])('%d of %d are %d in a hundred', (count, all, share) => {
  expect(shareOf(count, all)).toBe(share);
});

const choices = [
  { key: 'A', value: '好' },
  { key: 'B', value: '差' },
];
/**
 * One item of each kind: the first takes one choice, the second several.
 */
const items = [
  { id: 'one', name: '单题', type: 's_choice', choices },
  { id: 'two', name: '多题', type: 'm_choice', choices },
];
const open = async (detail: Partial<api.QuestionnaireDetail>) => {
  // `detail` is spread last, and a status left out stays undefined, as for a vote that is missing.
  calls.questionnaireDetail.mockResolvedValue({ id: 'v', name: '调查', ...detail });
  calls.questionnaireItems.mockResolvedValue(items);
  // Handing in loads the list again, so that request needs an answer too.
  calls.questionnaires.mockResolvedValue({});
  return (await openPage('QuestionnaireExam', { id: 'v' })).navigation;
};
test('who leafs on to the end is asked before his vote is sent, and only told where an answer is missing', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  // The clock is set by hand, which puts the two presses of `leafOn` 900 ms apart without waiting.
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  await open({ status: 1, joinStatus: 'not_joined' });
  const leafOn = async (from: number) => {
    for (const [title, at] of [
      ['下一题', from],
      ['提 交', from + 900],
    ] as const) {
      now.mockReturnValue(at);
      await act(async () => fireEvent.press(screen.getByText(title), { nativeEvent: { pageX: 300, pageY: 800 } }));
      // Lets promises and timers that are already due run before the next press.
      await act(() => new Promise((resolve) => setTimeout(resolve)));
    }
  };
  await leafOn(10_000);
  // Nothing is chosen yet, so the end only shows the toast and the question before sending isn't
  // put.
  expect(fail).toHaveBeenLastCalledWith('请回答所有的题目');
  expect(alert).not.toHaveBeenCalled();
  // The paper stands at the second question: B is chosen there, then A on the first after going
  // back.
  for (const choice of ['B. 差', '上一题', 'A. 好']) fireEvent.press(screen.getByText(choice));
  await leafOn(20_000);
  // The mocked alert presses no button itself, so nothing may be sent until the test calls one.
  expect(calls.submitAnswers).not.toHaveBeenCalled();
  const [, question, answers] = alert.mock.lastCall!;
  expect(question).toBe('确定提交？');
  // The first button is the one that confirms.
  await act(async () => answers![0]!.onPress!());
  expect(calls.submitAnswers).toHaveBeenCalledTimes(1);
  now.mockRestore();
});

test('all questions are answered, then sent once; a refusal keeps the answers', async () => {
  const navigation = await open({ status: 1, joinStatus: 'not_joined' });
  fireEvent.press(screen.getByText('A. 好'));
  fireEvent.press(screen.getByText('B. 差'));
  const scrolled = screen.UNSAFE_getByType(ScrollView).instance;
  fireEvent.press(screen.getByText('下一题'));
  expect(screen.UNSAFE_getByType(ScrollView).instance).not.toBe(scrolled); // the next one begins at its top
  await act(async () => fireEvent.press(screen.getByText('提 交')));
  expect(fail).toHaveBeenLastCalledWith('请回答所有的题目');
  // Pressed as B, then A, but expected below as A, B: the keys don't follow the order of the
  // presses.
  for (const choice of ['B. 差', 'A. 好']) fireEvent.press(screen.getByText(choice));

  const send = () =>
    act(async () => {
      // Two presses in a row stand for an impatient user; they must lead to one request.
      fireEvent.press(screen.getByText('提 交'));
      fireEvent.press(screen.getByText('提 交'));
      await new Promise((resolve) => setTimeout(resolve, 5));
    });
  calls.submitAnswers.mockRejectedValueOnce(new Error('网络连接失败!'));
  await send();
  expect(fail).toHaveBeenLastCalledWith('网络连接失败!');
  expect(navigation.goBack).not.toHaveBeenCalled();
  await send();
  // Four presses in two rounds make two requests: the one that failed and the one that went
  // through.
  expect(calls.submitAnswers).toHaveBeenCalledTimes(2);
  expect(calls.submitAnswers).toHaveBeenLastCalledWith(
    expect.objectContaining({
      questionnaireId: 'v',
      itemResultList: [
        { itemId: 'one', keys: ['B'] },
        { itemId: 'two', keys: ['A', 'B'] },
      ],
    }),
  );
  // Only the second round closes the page; after the failure it was still open with its answers.
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('who has voted already, on a try whose reply was lost, sees what the others answered', async () => {
  await open({ status: 1, joinStatus: 'not_joined' });
  fireEvent.press(screen.getByText('A. 好'));
  fireEvent.press(screen.getByText('下一题'));
  fireEvent.press(screen.getByText('A. 好'));
  // This error carries a reply of the server, unlike the plain Error of the test before, and so
  // counts as a refusal.
  calls.submitAnswers.mockRejectedValueOnce(
    new RequestError('您已参与过该投票', { res: { errorMsg: '您已参与过该投票' } }),
  );
  // Set only after the page has opened, so the reload on refusal finds the vote joined and fetches
  // the statistics instead of the questions.
  calls.questionnaireDetail.mockResolvedValue({ id: 'v', status: 1, joinStatus: 'joined' });
  calls.questionnaireStatistics.mockResolvedValue({ questionnaireName: '调查', count: 3, itemStatisticsVOList: [] });
  await act(async () => {
    fireEvent.press(screen.getByText('提 交'));
    await new Promise((resolve) => setTimeout(resolve, 5));
  });
  // getByText throws if the text isn't there, so this line is itself the check.
  screen.getByText('参与调查人数：3人');
});

// The second case runs, so only its joinStatus refuses it. The last has no status at all and is
// told the same as a withdrawn one.
test.each([
  [{ status: 0, joinStatus: 'not_joined' }, '暂未开始，请稍后再试'],
  [{ status: 1, joinStatus: 'not_scope' }, '您暂无权限参与'],
  [{ status: 3, joinStatus: 'not_joined' }, '该资源不存在,或被撤回'],
  [{}, '该资源不存在,或被撤回'],
])('a vote with %o closes with "%s"', async (detail, text) => {
  const navigation = await open(detail);
  expect(fail).toHaveBeenCalledWith(text);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
