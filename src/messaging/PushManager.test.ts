/*
 * Drives PushManager with the real store, while the network and the push service are faked. A test
 * puts the server's replies into `answers`, calls PushManager, lets pending promises run with
 * `settle`, and then reads the outcome from the store, from storage or from the calls that the
 * fakes recorded. The store and PushManager's module state outlive a single test, so `beforeEach`
 * brings back the login, the server version, the badges and the replies. The spy on ServerVersion
 * chooses who counts the badges: the server, or the app itself below 1.9.0.
 */
import { createHash } from 'node:crypto';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { getConfig, setConfig } from '../core/environment';
import { ServerVersion } from '../core/serverVersion';
import { send } from '../platform/http';
import { pushService } from '../platform/pushService';
import { loadData, RM_TOKEN, SAVE_NAV, SAVE_TOKEN } from '../store/actions';
import { store } from '../store/store';
import { itemOf } from './frames';
import { PushManager } from './PushManager';

jest.mock('../platform/http');
// `clearAllMocks` forgets the recorded calls but keeps the implementations given here, so
// 'phone-1' and 4 hold in each test that doesn't override them.
jest.mock('../platform/pushService', () => ({
  pushService: {
    setTags: jest.fn(),
    setAlias: jest.fn(),
    deleteAlias: jest.fn(),
    getRegistrationId: jest.fn(async () => 'phone-1'),
    setBadge: jest.fn(),
    getBadge: jest.fn(async () => 4),
    onOpened: jest.fn(),
    scriptLoaded: jest.fn(),
    scriptUnloaded: jest.fn(),
  },
}));

/**
 * Computed with Node's own crypto, so that the expected tags and alias don't depend on the app's
 * `md5`.
 */
const md5 = (text: string) => createHash('md5').update(text).digest('hex');
const storedKey = 'v1.9.0@@app/UNREAD_MESSAGE';
const base = 'http://server.test/dj';

/**
 * Replies by path, without the base and the query. A value may be a promise: the fake `send`
 * awaits it, so a test decides when the reply comes or whether it fails.
 */
let answers: Record<string, unknown>;
const calls = () => jest.mocked(send).mock.calls.map(([{ method, url }]) => `${method} ${url.slice(base.length)}`);
/**
 * Runs promise callbacks only, up to 50 turns deep; it advances no timer. A longer chain of awaits
 * would need more steps.
 */
const settle = async () => {
  for (let step = 0; step < 50; step++) await Promise.resolve();
};
const signIn = (token: string) => void store.dispatch(loadData(SAVE_TOKEN, token));
const isNew = jest.spyOn(ServerVersion, 'serverIsGreaterThanOrEqualTo');

// `clearAllMocks` leaves the return value of `isNew` in place, so it has to be set to true again
// after a test that played an old server.
beforeEach(() => {
  jest.clearAllMocks();
  isNew.mockReturnValue(true);
  setConfig({ ...getConfig(), server: base, cid: '1001' });
  signIn('first');
  PushManager.removeMenuBadge();
  answers = {};
  // A path that is absent fails with status 500, while one that is set to null succeeds without
  // data; hence the check with `in` instead of for a truthy value. A rejected promise makes `send`
  // itself reject, as a broken connection does.
  jest.mocked(send).mockImplementation(async ({ url }) => {
    const path = url.slice(base.length).split('?')[0]!;
    if (!(path in answers)) return { url, status: 500, headers: {}, text: '{}' };
    return { url, status: 200, headers: {}, text: JSON.stringify({ success: true, data: await answers[path] }) };
  });
});

test('ties the device to the user who signs in, and unties it with the login of the one who leaves', async () => {
  answers['/api/push/pushUser2reg/associated'] = null;
  PushManager.registerNotification('u1');
  await settle();
  expect(pushService.setTags).toHaveBeenLastCalledWith(['1001', 'u1', md5('2.1.0'), '2.1.0']);
  expect(pushService.setAlias).toHaveBeenLastCalledWith(md5('1001u1'));

  // The store loses the login first and holds another one before the untying request leaves,
  // because the registration id is awaited in between. The request must therefore carry 'first'
  // from the argument; taken from the store, it would be 'second'.
  void store.dispatch(loadData(RM_TOKEN));
  PushManager.removeRegisterNotification('u1', 'first');
  signIn('second');
  await settle();
  expect(pushService.setTags).toHaveBeenLastCalledWith(['1001', md5('2.1.0'), '2.1.0']);
  expect(pushService.deleteAlias).toHaveBeenCalledTimes(1);
  const sent = jest.mocked(send).mock.calls.map(([{ headers, body }]) => [headers.Authorization, JSON.parse(body!)]);
  expect(sent).toEqual([
    ['first', { registrationId: 'phone-1', type: 0, userId: 'u1' }],
    ['first', { registrationId: 'phone-1', type: 1, userId: 'u1' }],
  ]);
});

// Without a reply the first attempt gets status 500 and `associate` runs a second time, which
// gives [0, 0]; the second failure is swallowed and no third attempt follows.
test('tying the device is tried once more, unless it has been untied meanwhile', async () => {
  const path = '/api/push/pushUser2reg/associated';
  const types = () => jest.mocked(send).mock.calls.map(([{ body }]) => JSON.parse(body!).type);
  PushManager.registerNotification('u1');
  await settle();
  expect(types()).toEqual([0, 0]);

  jest.mocked(send).mockClear();
  // The promise runs its executor at once, so `fail` already holds the real rejection when the
  // request is made.
  let fail = () => {};
  answers[path] = new Promise((_resolve, reject) => (fail = () => reject(new Error('Network request failed'))));
  PushManager.registerNotification('u1');
  await settle();
  // The store still holds 'first' here, so only the remembered untied login can stop the second
  // attempt. Both requests wait for the same promise; when it rejects, the tying one finds itself
  // untied and sends nothing more, which leaves [0, 1].
  PushManager.removeRegisterNotification('u1', 'first'); // before the login ends
  await settle();
  fail();
  await settle();
  expect(types()).toEqual([0, 1]);
});

test('a device without a registration id is not announced', async () => {
  jest.mocked(pushService.getRegistrationId).mockResolvedValueOnce('');
  PushManager.registerNotification('u1');
  await settle();
  expect(calls()).toEqual([]);
});

// The listener is registered while the tests are being collected, and taken from the mock before
// `clearAllMocks` wipes its calls. PushManager registers it only once, so a later
// `receiveNotification` would not deliver it again.
describe('a tapped notification', () => {
  const reset = jest.fn();
  PushManager.receiveNotification();
  const [tap] = jest.mocked(pushService.onOpened).mock.calls[0]!;
  beforeEach(() => void store.dispatch(loadData(SAVE_NAV, { reset, navigate: jest.fn() } as object)));

  // The extras are JSON within JSON: the outer text holds the route name and a second text, which
  // holds the id and the content. Both are parsed separately, so either can be damaged on its own.
  const payload = (routeName: unknown, extras: unknown) => ({
    alertContent: '提醒',
    extras: JSON.stringify({ routeName, extras }),
  });
  // Content inside the inner extras wins over the alert text, as the second row shows; the others
  // fall back to '提醒'. The text 'null' parses but is no record, so the page is still found and
  // only the id stays empty. With '{' the route name is lost too, which leads to the plain page.
  test.each([
    ['its page', payload('TOPIC_CODE_XXKS', '{"id":"e1"}'), 'StudyExamTransitionPage', 'e1', '提醒'],
    [
      'the plain page for an unknown code',
      payload('NEWS_TO_COME', '{"content":"正文"}'),
      'NotificationDetail',
      '',
      '正文',
    ],
    ['its page without an id when that is no record', payload('EXAM', 'null'), 'StudyExamTransitionPage', '', '提醒'],
    ['the plain page for a damaged payload', { alertContent: '提醒', extras: '{' }, 'NotificationDetail', '', '提醒'],
  ])('opens %s', (_what, tapped, name, id, content) => {
    tap(tapped);
    expect(reset).toHaveBeenCalledWith([{ name: 'Home' }, { name, params: { id, title: undefined, content } }]);
  });

  test('does nothing while nobody is signed in', () => {
    void store.dispatch(loadData(RM_TOKEN));
    tap(payload('EXAM', '{}'));
    signIn('first');
    expect(reset).not.toHaveBeenCalled();
  });
});

describe('the number of unread notices', () => {
  const path = '/api/push/pushNotice';
  test.each([
    ['a number', 7, 7],
    ['a number as a text', '7', 7],
    ['anything else', 'seven', 0],
  ])('is taken from a reply with %s', async (_what, data, count) => {
    answers[path] = data;
    await expect(PushManager.getBadgeCount()).resolves.toBe(count);
    expect(store.getState().badgeCount).toBe(count);
    expect(pushService.setBadge).toHaveBeenLastCalledWith(count);
  });

  // No reply is set, so the request gets status 500; 4 is what the faked `getBadge` tells.
  test('is the one at the icon when the server fails', async () => {
    await expect(PushManager.getBadgeCount()).resolves.toBe(4);
    expect(store.getState().badgeCount).toBe(4);
  });

  // The login changes while the reply with 9 is under way. The store ends at 0 and the icon was
  // last set to 2, so the late number has reached neither.
  test('is not taken from a reply to an earlier login', async () => {
    answers[path] = 2;
    await PushManager.getBadgeCount();
    answers[path] = 9;
    void PushManager.getBadgeCount();
    signIn('second');
    await settle();
    expect(store.getState().badgeCount).toBe(0);
    expect(pushService.setBadge).toHaveBeenLastCalledWith(2);
  });

  test('goes from the icon with the login', () => {
    PushManager.removeMenuBadge();
    expect(pushService.setBadge).toHaveBeenLastCalledWith(0);
  });
});

describe('badges counted by the server', () => {
  const exam = { count: 3, resPath: 'learnTest', resourceType: 'EXAM', showType: 'RED_COUNT' };
  const other = { count: 1, resPath: 'unheard-of', resourceType: 'OTHER', showType: 'RED_POINT' };
  const discuss = { count: 2, resPath: '', resourceType: 'REDSHARE_DISCUSS' };
  const praise = { count: 1, resPath: '', resourceType: 'REDSHARE_ZAN' };
  // Plays one whole count by the server and gives back the badges that result from it.
  const refresh = async (...counts: object[]) => {
    answers['/api/v1.9/notice/count'] = counts;
    PushManager.updateMenuBadgeCount();
    await settle();
    return store.getState().unreadMessage;
  };

  // A count of 0 leaves no entry. With no unread discussion or praise, the share circle's news
  // isn't asked for either, so one request is all that is sent.
  test('stand under menu keys, those of no function under their resource type, empty ones nowhere', async () => {
    const map = { APP_MENU_KEY_LEARN_TEST: exam, OTHER: other };
    expect(await refresh(exam, other, { ...discuss, count: 0 })).toEqual(map);
    expect(JSON.parse((await AsyncStorage.getItem(storedKey))!)).toEqual(map);
    expect(calls()).toEqual(['POST /api/v1.9/notice/count']);
  });

  // While the news can't be had, both entries keep their resource types as keys. With the news
  // they become one entry: its count is 2 + 1 = 3 from the server's numbers, whereas its data
  // holds only two items, since 'null' and '{' are no records.
  test('join the news of the share circle, and do without them when they fail', async () => {
    const key = 'APP_CUSTOM_REA_SHARE_DISCUSS_AND_PRAISE';
    expect(await refresh(discuss, praise)).toEqual({ REDSHARE_DISCUSS: discuss, REDSHARE_ZAN: praise });
    answers['/api/push/pushNotice/msgData'] = [
      { key: 'TOPIC_CODE_RS_DISCUSS', result: ['{"msg_id":"1"}', 'null', '{'] },
      { key: 'TOPIC_CODE_RS_PRAISE', result: ['{"msg_id":"2"}'] },
    ];
    expect((await refresh(discuss, praise))[key]).toEqual({
      count: 3,
      data: [
        { msg_id: '1', type: 'TOPIC_CODE_RS_DISCUSS' },
        { msg_id: '2', type: 'TOPIC_CODE_RS_PRAISE' },
      ],
    });
  });

  test('stay when the counts fail, and never come from an earlier login', async () => {
    await refresh(exam);
    delete answers['/api/v1.9/notice/count'];
    PushManager.updateMenuBadgeCount();
    await settle();
    expect(store.getState().unreadMessage).toEqual({ APP_MENU_KEY_LEARN_TEST: exam });

    // The count is asked for under 'first', and its reply is there only after that login has
    // ended; it must not fill the badges of 'second'.
    answers['/api/v1.9/notice/count'] = [exam];
    PushManager.updateMenuBadgeCount();
    void store.dispatch(loadData(RM_TOKEN));
    PushManager.removeMenuBadge();
    signIn('second');
    await settle();
    expect(store.getState().unreadMessage).toEqual({});
  });

  // The polls tile has no badge, so clearing it sends nothing. EXAM comes from the badge that was
  // counted before, not from the menu key. The two counts that follow the clearing have no fixed
  // order, hence the sorting.
  test('are cleared at the server under their resource type, and only where there is one', async () => {
    await refresh(exam);
    jest.mocked(send).mockClear();
    answers['/api/v1.9/notice/clear'] = null;
    answers['/api/v1.9/notice/count'] = [];
    PushManager.clearMenuBadge('APP_MENU_KEY_POLLS');
    PushManager.clearMenuBadge('APP_MENU_KEY_LEARN_TEST');
    await settle();
    const [first, ...counts] = calls();
    expect(first).toBe('PUT /api/v1.9/notice/clear?resourceType=EXAM');
    expect(counts.sort()).toEqual(['GET /api/push/pushNotice', 'POST /api/v1.9/notice/count']);
    expect(store.getState().unreadMessage).toEqual({});
  });

  // The tile is cleared while no badge is known yet, so the clearing has to be made up for when
  // the count arrives. The first `settle` lets the request pick up the pending promise; only then
  // is the reply replaced by the empty list that the count after the clearing gets.
  test('are cleared also where the page was opened before they were counted', async () => {
    let count = (_entries: object[]) => {};
    answers['/api/v1.9/notice/count'] = new Promise((resolve) => (count = resolve));
    answers['/api/v1.9/notice/clear'] = null;
    PushManager.updateMenuBadgeCount();
    PushManager.clearMenuBadge('APP_MENU_KEY_LEARN_TEST');
    await settle();
    answers['/api/v1.9/notice/count'] = [];
    count([exam]);
    await settle();
    expect(calls()).toContain('PUT /api/v1.9/notice/clear?resourceType=EXAM');
    expect(store.getState().unreadMessage).toEqual({});
  });

  test('an older count that comes late does not bring back what was cleared', async () => {
    let count = (_entries: object[]) => {};
    answers['/api/v1.9/notice/count'] = new Promise((resolve) => (count = resolve));
    PushManager.updateMenuBadgeCount();
    await settle();
    // The newer count finds nothing and finishes first; the reply to the older one, with 3 exams,
    // is then dropped.
    await refresh();
    count([exam]);
    await settle();
    expect(store.getState().unreadMessage).toEqual({});
  });
});

test('below server 1.9.0 the app counts the notices itself', async () => {
  isNew.mockReturnValue(false);
  // The notices are added without waiting in between, and none may get lost: a, b and c give a
  // count of 3. The discussion stands under its own topic code, and the notice with an empty code
  // is counted nowhere.
  for (const id of ['a', 'b', 'c']) PushManager.addNewUnread('TOPIC_CODE_XXKS', id);
  PushManager.addNewUnread('TOPIC_CODE_RS_DISCUSS', { id: 'd' });
  PushManager.addNewUnread('', 'e');
  await settle();
  const { APP_MENU_KEY_LEARN_TEST: exams, ...rest } = store.getState().unreadMessage;
  expect(exams).toEqual({ content: ['a', 'b', 'c'], count: 3, showType: 'RED_POINT' });
  expect(Object.keys(rest)).toEqual(['TOPIC_CODE_RS_DISCUSS']);

  PushManager.clearMenuBadge('APP_MENU_KEY_LEARN_TEST');
  await settle();
  expect(store.getState().unreadMessage).toEqual(rest);
  expect(JSON.parse((await AsyncStorage.getItem(storedKey))!)).toEqual(rest);
  expect(calls()).toEqual([]);
});

// The id 'a' is added twice and opened once, which takes away only its first occurrence: a, b, a
// becomes b, a with a count of 2. The payment has no id in an intro, so both adding and opening
// rely on `itemOf` to arrive at the same item from the notice's own id.
test('below server 1.9.0 a notice that was opened no longer counts, nor any of them once all are read', async () => {
  isNew.mockReturnValue(false);
  for (const id of ['a', 'b', 'a']) PushManager.addNewUnread('TOPIC_CODE_TASK', id);
  PushManager.addNewUnread('TOPIC_CODE_DAILY_TZGG', 'n');
  PushManager.addNewUnread('TOPIC_CODE_HSFX', 'post');
  PushManager.addNewUnread('TOPIC_CODE_PAY', itemOf({ id: '3' }));
  await settle();
  // `openMessage` waits for the server before it forgets an item; without this reply the badges
  // would stay as they are.
  answers['/api/push/pushNotice/details'] = null;
  PushManager.openMessage({ id: '1', topicCode: 'TOPIC_CODE_TASK', intro: '{"id":"a"}' });
  PushManager.openMessage({ id: '2', topicId: 'TOPIC_CODE_DAILY_TZGG', intro: '{"id":"n"}' });
  PushManager.openMessage({ id: '3', topicId: 'TOPIC_CODE_PAY' });
  await settle();
  const circle = { content: ['post'], count: 1, showType: 'RED_POINT' };
  expect(store.getState().unreadMessage).toEqual({
    APP_MENU_KEY_TASK_MANAGEMENT: { content: ['b', 'a'], count: 2, showType: 'RED_POINT' },
    APP_MENU_KEY_RED_SHARE: circle,
  });

  // The reply for reading all is still missing, so `readAll` rejects before it forgets anything.
  // Once it succeeds, the task badge goes, but the share circle's stays, since it is not among the
  // notices that are forgotten.
  await expect(PushManager.readAll()).rejects.toThrow();
  expect(store.getState().unreadMessage.APP_MENU_KEY_TASK_MANAGEMENT).toBeTruthy();
  answers['/api/push/pushNotice/read'] = null;
  await PushManager.readAll();
  await settle();
  expect(store.getState().unreadMessage).toEqual({ APP_MENU_KEY_RED_SHARE: circle });
});

test('a start shows the last known badges at once', async () => {
  const known = { OTHER: { count: 1 } };
  await AsyncStorage.setItem(storedKey, JSON.stringify(known));
  // The store has to be required inside the same isolated registry as PushManager; the one
  // imported above is another instance, which the fresh `init` doesn't fill.
  await jest.isolateModulesAsync(async () => {
    const anew = require('../store/store') as typeof import('../store/store');
    const { PushManager: started } = require('./PushManager') as typeof import('./PushManager');
    started.init();
    await settle();
    expect(anew.store.getState().unreadMessage).toEqual(known);
  });
});
