/*
 * Tests the sign-in page as a whole, opened by openPage with a table of replies by path. The tests
 * change the table while the page is open, so that its next request finds the server in another
 * state. They follow an answer whose reply was lost, the wait for the new record, the return to
 * the page and the change of day.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { lostReply, openPage } from '../../../../test/openPage';

/**
 * The content needs no choices for this type; the key T is the one that reads 是.
 */
const question = { id: 'q', qtype: 'TRUE_OR_FALSE', content: { title: '每月一次？', answer: 'T' } };
const answered = { question, alreadySignin: true, result: true, answer: 'T', signCount: 1 };

// Takes back the spies on Date.now and AppState; a clock left at the next morning would carry over
// into the tests that follow.
afterEach(() => jest.restoreAllMocks());

// The sending fails in the same way in each case, and only the record loaded afterwards differs.
// The same question keeps the choice, a record that is signed in shows the result, and a question
// with another id drops the choice.
test.each([
  ['was refused', { question }, '答题签到', true],
  ['arrived, though its reply did not', answered, '今日已签到', true],
  ['was of a day that is over', { question: { ...question, id: 'next' } }, '答题签到', false],
])('an answer that %s', async (_case, later, button, isChosen) => {
  const replies: Record<string, unknown> = {
    '/api/main/learnSignin/get': { question },
    '/api/main/learnSignin/signin': new Error('网络连接超时'),
  };
  const { settled } = await openPage('StudySignInPage', {}, replies);
  fireEvent.press(screen.getByText('是'));
  // Changed between the first load and the press, so that it is the load after the failed sending
  // that gets it.
  replies['/api/main/learnSignin/get'] = later;
  await act(async () => fireEvent.press(screen.getByText('答题签到')));
  await settled();
  screen.getByText('网络连接超时');
  screen.getByText(button);
  expect(screen.queryAllByRole('radio', { checked: true })).toHaveLength(isChosen ? 1 : 0);
  expect(screen.queryAllByText('你的答案是：是，正确答案是：是')).toHaveLength(later === answered ? 1 : 0);
});

test('once the answer is in, the question as it was shows no more', async () => {
  const replies: Record<string, unknown> = { '/api/main/learnSignin/get': { question } };
  const { settled } = await openPage('StudySignInPage', {}, replies);
  fireEvent.press(screen.getByText('是'));
  let reply = (_record: object) => {};
  // Holds the reply back, so that the screen can be looked at between the sign-in and the new
  // record.
  replies['/api/main/learnSignin/get'] = () => new Promise((resolve) => (reply = resolve));
  await act(async () => fireEvent.press(screen.getByText('答题签到')));
  await settled();
  expect(screen.queryByText(/每月一次/)).toBeNull();
  reply(answered);
  await settled();
  screen.getByText('回答正确，您真棒!');
});

test('back on the page, the question of a new day can be answered', async () => {
  const replies: Record<string, unknown> = { '/api/main/learnSignin/get': answered };
  const { tell } = await openPage('StudySignInPage', {}, replies);
  screen.getByText('今日已签到');
  replies['/api/main/learnSignin/get'] = { question: { ...question, id: 'next' } };
  // Leaving and coming back is what makes the page load again, by renewsOnReturn.
  await tell('blur');
  await tell('focus');
  fireEvent.press(screen.getByText('是'));
  expect(screen.getByRole('button', { name: '答题签到' })).toBeEnabled();
});

test('the next morning nobody is told that he has signed in today, also while the network is not there yet', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const replies: Record<string, unknown> = { '/api/main/learnSignin/get': answered };
  const { settled } = await openPage('StudySignInPage', {}, replies);
  replies['/api/main/learnSignin/get'] = lostReply;
  const morning = Date.now() + 24 * 3_600_000;
  jest.spyOn(Date, 'now').mockReturnValue(morning);
  // The spy was set before the page opened and so caught its listeners. Calling them with 'active'
  // plays the return to the app, at which the page meets the changed clock.
  await act(async () => listen.mock.calls.forEach(([, heard]) => heard('active')));
  await settled();
  // The old record said that today was done; with the new load failing, that must not be shown any
  // more.
  expect(screen.queryByText('今日已签到')).toBeNull();
  replies['/api/main/learnSignin/get'] = { question: { ...question, id: 'next' } };
  await act(async () => fireEvent.press(screen.getByText('点击重试')));
  await settled();
  expect(screen.getByRole('radio', { name: /是/ })).toBeEnabled();
});

test('at midnight the new question is not asked for at once: the phone may be ahead of the server', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { calls, settled } = await openPage('StudySignInPage', {}, { '/api/main/learnSignin/get': answered });
  // The 24th hour rolls over to the next day, so this is one second past midnight. Only the
  // phone's clock has got there, and the single call expected below is the one made on opening the
  // page.
  jest.spyOn(Date, 'now').mockReturnValue(new Date().setHours(24, 0, 1, 0));
  await act(async () => listen.mock.calls.forEach(([, heard]) => heard('active')));
  await settled();
  expect(calls).toHaveLength(1);
});
