/*
 * Opens the whole home page against faked server replies and checks which tabs and texts appear.
 * Tests pass a `replies` object to openHome and may change it afterwards, so that a later request
 * gets another answer. Requests are then counted through `calls`, once `settled` has let the page
 * come to rest.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { failInfoRecord } from '~/component/LGWidget/Toast';
import { getConfig, setConfig } from '~/core/environment';
import { storage } from '~/platform/storage';
import { lostReply, openPage, type Replies } from '../../../../test/openPage';

/**
 * Records the listeners that the page registers, so that comeBack can call them by hand. openHome
 * clears the record first; otherwise listeners of pages opened by earlier tests would be called
 * too.
 */
const front = jest.spyOn(AppState, 'addEventListener');
/**
 * Calls every recorded listener with 'active', as if the app had just returned to the foreground.
 */
const comeBack = () => act(async () => front.mock.calls.forEach(([, heard]) => heard('active')));
const tap = (name: string) => act(async () => fireEvent.press(screen.getByRole('tab', { name })));
const tabs = () => screen.getAllByRole('tab');

/**
 * What a 2.1.0 server offers in the first test: two entries at the top, hence the two tabs
 * expected there, with one function nested two levels down in the group.
 */
const offered = [
  { resPath: 'home' },
  { resPath: 'group', children: [{ resName: '党务办理', children: [{ resPath: 'swgk', resName: '三公开' }] }] },
];

/** Opens the home page of a customer that the phone doesn't know yet. */
async function openHome(cid: string, replies: Replies) {
  // The stored id and the reply for /api/user/myself below name the same user.
  await storage.setItem('userId', 'me');
  setConfig({ ...getConfig(), cid });
  front.mockClear();
  replies['/api/user/myself'] = { id: 'me' };
  return openPage('Home', {}, replies);
}

test.each([
  ['coming back', comeBack],
  ['a tap on a tab', () => tap('党务')],
])('functions that could not be had come by %s, and are then known', async (way, again) => {
  // Both replies are lost, so neither the server's version nor the functions are known when the
  // page opens.
  const replies: Replies = { '/api/sys/info': lostReply, '/api/auth/resource': lostReply };
  const { calls, settled } = await openHome(way, replies);
  screen.getByRole('tab', { name: '互动' }); // as for the oldest servers
  await tap('党务');
  expect(screen.queryByText('暂无内容')).toBeNull(); // nobody knows that yet
  Object.assign(replies, { '/api/sys/info': { devVer: '2.1.0' }, '/api/auth/resource': offered });
  await again();
  await settled();
  expect(tabs()).toHaveLength(2);
  await tap('党务');
  screen.getByText('三公开');

  const asked = () => calls.filter(({ url }) => /info$|resource$/.test(url)).length;
  // Once everything has been answered, the same trigger must not send either request again, so the
  // count has to stay where it is.
  const before = asked();
  await again();
  await settled();
  expect(asked()).toBe(before);

  // The next morning the server can't be asked.
  jest.spyOn(Date.prototype, 'toDateString').mockReturnValueOnce('tomorrow');
  // Only the next call of toDateString gives 'tomorrow', so the day seems to change once. That is
  // worth one more request, and its failure must leave the two tabs and the open function as they
  // were.
  replies['/api/auth/resource'] = lostReply;
  await comeBack();
  await settled();
  expect(asked()).toBe(before + 1);
  expect(tabs()).toHaveLength(2);
  screen.getByText('三公开');
});

test('while functions are asked for again the tabs stay, and nobody is told a second time that they did not come', async () => {
  const replies: Replies = { '/api/sys/info': lostReply, '/api/auth/resource': lostReply };
  const { calls, settled } = await openHome('slow', replies);
  const told = failInfoRecord.length;
  // Does nothing until the functions are requested; then it becomes the reject of that pending
  // promise, and the test decides when the request fails.
  let fail = (_error: Error) => {};
  replies['/api/sys/info'] = { devVer: '2.1.0' };
  replies['/api/auth/resource'] = () => new Promise((_resolve, reject) => (fail = reject));
  // All three taps fall into the time in which the second request is still unanswered.
  for (const name of ['党务', '学习', '党务']) {
    await tap(name);
    await settled();
  }
  expect(tabs()).toHaveLength(5);
  // One request was lost on opening, and one serves the three taps together.
  expect(calls.filter(({ url }) => url === '/api/auth/resource')).toHaveLength(2);
  fail(new Error('Network request failed'));
  await settled();
  screen.getByRole('tab', { name: '资讯' }); // as for any server of that release
  // The record of failure messages must not have grown since the page was opened.
  expect(failInfoRecord).toHaveLength(told);
});

test('who opens the news by their tab has read what is new there', async () => {
  const { calls, settled } = await openHome('news', {
    '/api/sys/info': { devVer: '2.1.0' },
    '/api/auth/resource': [{ resPath: 'home' }, { resPath: 'newsPage' }],
    '/api/v1.9/notice/count': [{ resPath: 'newsPage', resourceType: 'NEWS', count: 1 }],
  });
  await settled();
  await tap('资讯');
  await settled();
  // One unread notice of the news page leads to exactly one request that clears it.
  expect(calls.filter(({ url }) => url.startsWith('/api/v1.9/notice/clear'))).toHaveLength(1);
});

test('tabs without functions say so, and those put away can be brought back', async () => {
  // The first tab has no children at all; the group has one function, but its id is in the hidden
  // list. Both therefore read as empty, and only the second has something to show after 编辑 is
  // pressed.
  const replies: Replies = {
    '/api/sys/info': { devVer: '2.1.0' },
    '/api/auth/resource': [
      { resPath: 'service' },
      { resPath: 'group', children: [{ children: [{ id: 'own', resPath: 'swgk', resName: '三公开' }] }] },
    ],
    '/api/resource/app/menu/hidden': ['own'],
  };
  const { settled } = await openHome('bare', replies);
  screen.getByText('暂无内容');
  await tap('党务');
  await settled();
  screen.getByText('暂无内容');
  await act(async () => fireEvent.press(screen.getByText('编辑')));
  screen.getByText('三公开');
});

test('who has no functions on the oldest servers reads so', async () => {
  // An empty list is an answer, unlike the lost reply in the first test, so here the page may say
  // that there is nothing.
  const { settled } = await openHome('old', { '/api/sys/info': { devVer: '1.9.0' }, '/api/auth/resource': [] });
  await tap('党务');
  await settled();
  screen.getByText('暂无内容');
});

test('who has no functions yet still finds the own page', async () => {
  // The same empty list on a 2.1.0 server brings the advice to ask the administrator, and a button
  // that leads to the user's own page.
  const { navigation } = await openHome('nothing', { '/api/sys/info': { devVer: '2.1.0' }, '/api/auth/resource': [] });
  screen.getByText('暂无可用功能，请联系管理员');
  fireEvent.press(screen.getByRole('button', { name: '我的' }));
  expect(navigation.navigate).toHaveBeenCalledWith('Mine', { showNav: true });
});
