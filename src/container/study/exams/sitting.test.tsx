/*
 * Plays three visits to one exam, each after a new login, against prepared replies. Saving fails
 * during the first two, and the third must bring the merged answers to the server.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { loadData, SAVE_TOKEN } from '~/store/actions';
import { store } from '~/store/store';
import { lostReply, openPage } from '../../../../test/openPage';

const question = (refId: string) => ({ refId, qtype: 'MULTIPLE_CHOICE', title: refId, choices: { A: '甲', B: '乙' } });

test('an answer taken away without a network stays away, however often the app ends; what another phone has answered joins', async () => {
  const middle = '/api/es/exam/middle/answer';
  const answer = [{ refId: 'q1', answer: 'A' }];
  let isOnline = false;
  const replies = {
    '/api/es/exam/start': 'h',
    '/api/es/paper': { id: 'p', paperContent: ['q1', 'q2', 'q3'].map(question) },
    // Reading works throughout; only saves lose their reply until `isOnline` is set.
    [middle]: ({ method }: { method: string }) => (method === 'GET' || isOnline ? { answer } : lostReply()),
    '/api/sys/info': { ts: 0 },
  };
  const begin = async (login: string) => {
    void store.dispatch(loadData(SAVE_TOKEN, login));
    return openPage('StudyExamPage', { fromItem: { id: 'e', paperIds: ['p'] } }, replies);
  };
  await begin('first');
  // The server already holds A for q1, so this press takes the answer away.
  await act(async () => fireEvent.press(screen.getByRole('checkbox', { name: /甲/ })));
  // The replies share this array, so the next visit reads q2 as well.
  answer.push({ refId: 'q2', answer: 'B' });
  await begin('second');
  isOnline = true;
  const { calls } = await begin('third');
  const saves = calls.filter(({ method, url }) => method === 'POST' && url === middle);
  expect(saves.map(({ body }) => body.answer)).toEqual([[{ refId: 'q2', answer: 'B' }]]);
});
