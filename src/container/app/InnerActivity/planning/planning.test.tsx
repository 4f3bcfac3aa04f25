/*
 * Checks the planning rules as plain functions, then draws the publish and amend pages against the
 * real store and a mocked server. For the pages, open renders inside a fake navigation, the page
 * leaves its header button in options, and send presses that button. serve decides what each path
 * answers, and sent finds the calls made to a path. Time is faked there, so a delay passes only
 * when a test advances it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { Provider } from 'react-redux';
import { Toast } from '~/component/LGWidget/Toast';
import { startSession } from '~/container/mine/session';
import { request } from '~/core/request/request';
import { ServerVersion } from '~/core/serverVersion';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import type { ActivityType } from '../api';
import { activityTypes } from '../types';
import { participantIds, type ActivityCategory } from './api';
import { CoverField } from './components/CoverField';
import AmendActivity from './pages/AmendActivity';
import PublishActivityPage from './pages/PublishActivityPage';
import {
  addBody,
  categoryOptions,
  newPlan,
  showsRecording,
  tooManySpeakers,
  typeOptions,
  withCategory,
  withTag,
  type VideoService,
} from './planned';
import '..';

// With request alone replaced, the real api functions run down to it, and the tests can look at
// the paths and bodies that they send.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
startSession();
const ask = jest.mocked(request);
/**
 * A spy lets the real method run on; refusals and failed requests are read from its last call.
 */
const fail = jest.spyOn(Toast, 'fail');

/**
 * The id is the code in lower case, which lets the publishing test tell codes ('ZTDR') from tag
 * ids ('ztdr') in the body.
 */
const category = (code: string): ActivityCategory => ({ id: code.toLowerCase(), code, name: code });
const all = ['DYDH', 'ZBWYH', 'DXZH', 'JDK', 'ZTDR', 'OTHER'].map(category);
const agora: VideoService = { provider: 'agora', canRecord: true, v20: true };
const older: VideoService = { provider: 'xylink', canRecord: false, v20: false };

// The start is the next whole hour and the end two hours after it; the second row makes sure that
// day, month and year roll over too.
test.each([
  [new Date(2026, 4, 1, 14, 25), new Date(2026, 4, 1, 15), new Date(2026, 4, 1, 17)],
  [new Date(2026, 11, 31, 23, 30), new Date(2027, 0, 1, 0), new Date(2027, 0, 1, 2)],
])('at %s an activity is proposed from %s to %s', (now, start, end) => {
  expect(newPlan(now)).toMatchObject({ start, end });
});

// The order of the expected codes matters as well: filtering keeps the order in which the server
// lists the categories.
test.each([
  ['DYDH', ['DYDH']],
  ['SHYK', ['DYDH', 'ZBWYH', 'DXZH', 'JDK']],
  [undefined, all.map(({ code }) => code)],
  ['UNKNOWN', all.map(({ code }) => code)],
])('the list of %s offers the categories %s', (type, codes) => {
  expect(categoryOptions(all, type).map(({ code }) => code)).toEqual(codes);
});

test('the chosen category stands first among the tags, gives way to another, and is not taken away by a tap', () => {
  const [first, second, third] = all as [ActivityCategory, ActivityCategory, ActivityCategory];
  let plan = withTag(withCategory(newPlan(), first), second);
  // A tap on the chosen category's own tag leaves the plan as it is, since the category must stay
  // among the tags.
  expect(withTag(plan, first).tags).toEqual([first, second]);
  plan = { ...plan, issue: { id: 'i', title: '' } };
  // Choosing the same category again returns the same plan, so the issue survives; only a real
  // change clears it.
  expect(withCategory(plan, first).issue).toBeDefined();
  plan = withCategory(plan, third);
  expect(plan).toMatchObject({ tags: [second, third], issue: undefined });
  expect(withTag(plan, second).tags).toEqual([third]);
});

// newPlan has recording switched on, so the flag is '1' wherever it is sent. It is left out only
// for 'COMMON' with a provider other than agora. The switch is a separate matter: with agora it
// can be hidden although the flag goes out.
test.each([
  ['COMMON', agora, '1', false],
  ['MEETING', agora, '1', true],
  ['MEETING', { ...agora, canRecord: false }, '1', false],
  ['COMMON', older, undefined, false],
  ['LIVE', older, '1', true],
] as const)('%s with %o goes out with the recording flag %s, its switch shown: %s', (type, service, flag, shown) => {
  expect(addBody(newPlan(), type, service, '').autoRecordFlag).toBe(flag);
  expect(showsRecording(type, service)).toBe(shown);
});

test('a broadcast is offered by old servers of other providers alone', () => {
  // Either reason alone takes the broadcast away: agora as provider, or a server of release 2.0.0.
  // Only the older service has neither and offers three types.
  const offers = [agora, older, { ...older, v20: true }].map((service) => typeOptions(service).length);
  expect(offers).toEqual([2, 3, 2]);
});

test('twelve may speak in a meeting, with whoever calls it; the caller is not sent', () => {
  const people = Array.from({ length: 12 }, (_, place) => ({ id: String(place), userName: '', orgName: '' }));
  const plan = { ...newPlan(), interactions: people };
  const tooMany = (type: ActivityType, ownId: string) => tooManySpeakers(plan, type, agora, ownId);
  // Twelve others fit. If the caller is one of the twelve, only eleven are allowed, because the
  // caller's own place counts; 'COMMON' with agora has no speakers to count.
  expect([tooMany('MEETING', 'me'), tooMany('MEETING', '3'), tooMany('COMMON', '3')]).toEqual([false, true, false]);
  // The caller '3' is filtered out of the twelve, which leaves eleven to send.
  expect(addBody(plan, 'MEETING', agora, '3').interactions).toHaveLength(11);
  expect(addBody(plan, 'COMMON', agora, '3').interactions).toEqual([]);
});

test('an activity of many organisations keeps them all, also where the server knows no pages', async () => {
  const rows = (from: number, count: number) =>
    Array.from({ length: count }, (_, place) => ({ id: `o${from + place}` }));
  const reply = (data: unknown) => ({ success: true, data }) as any;
  ask.mockResolvedValueOnce(reply(rows(0, 200))).mockResolvedValueOnce(reply(rows(200, 30)));
  expect(await participantIds('a', true)).toHaveLength(230);
  // Unlike the queued replies above, this one answers all further calls, so a loop that waited for
  // a short page would never end.
  ask.mockResolvedValue(reply(rows(0, 200)));
  expect(await participantIds('a', true)).toHaveLength(200);
  ask.mockResolvedValue(reply(null)); // sent back as nobody, it would drop everybody
  // Both ways of asking, by organisation and by person, have to reject instead of giving an empty
  // list.
  for (const byOrg of [true, false]) await expect(participantIds('a', byOrg)).rejects.toThrow('获取参与人员失败');
});

describe('forms', () => {
  const options: { headerRight?: ReactElement<{ onPress: () => unknown }> } = {};
  const navigation = {
    state: { key: '1', params: {} },
    // Later options overwrite earlier ones, so send presses the header button that was given last.
    setOptions: (given: object) => Object.assign(options, given),
    // Subscribing gives back a function that does nothing, and no event is ever fired.
    addListener: () => () => {},
    isOpen: () => true,
    goBack: jest.fn(),
    navigate: jest.fn(),
  } as unknown as PageNavigation<any>;
  const open = async (page: ReactNode) => {
    render(
      <Provider store={store as any}>
        <PageContext.Provider value={navigation}>{page}</PageContext.Provider>
      </Provider>,
    );
    // Lets the requests made on mounting settle and their answers be drawn before the test touches
    // the page.
    await act(async () => {});
  };
  const send = () =>
    act(async () => {
      void options.headerRight!.props.onPress(); // answers when its page closes
      // Runs the waiting promises without letting time pass, so the second before the page closes
      // is still ahead when send returns.
      await jest.advanceTimersByTimeAsync(0);
    });
  /** Answers each path with its data, or fails with its error. */
  const serve = (answers: Record<string, unknown>) =>
    ask.mockImplementation(async (path) => {
      // Looked up at the time of the call, so a test can change an entry between two sends. A path
      // without an entry succeeds with null as its data.
      const answer = answers[path];
      if (answer instanceof Error) throw answer;
      return { success: true, data: answer ?? null } as any;
    });
  const sent = (path: string) => ask.mock.calls.filter(([url]) => url === path);

  beforeEach(() => {
    jest.useFakeTimers();
    // Clears the recorded calls but keeps implementations, so request goes on answering as before
    // until serve replaces its answers.
    jest.clearAllMocks();
    // The versions are fixed because the publish form depends on them: the test below counts on a
    // cover being demanded.
    jest.spyOn(ServerVersion, 'compatible_2_0_0').mockReturnValue(true);
    jest.spyOn(ServerVersion, 'compatible_2_1_0').mockReturnValue(true);
  });
  afterEach(() => jest.useRealTimers());

  test('nothing is lost when publishing fails, a picture that has arrived is not sent again, and two taps publish once', async () => {
    const answers: Record<string, unknown> = {
      '/api/amCategory/list': all,
      '/api/app/video/toggle': { provider: 'xylink' },
      '/api/storage/activity': [{ url: '/cover.jpg' }],
      '/api/amActivity/add': new Error('网络连接失败!'),
    };
    serve(answers);
    // 'ZTDR' fits exactly one category, which the page takes by itself. That is why the first
    // refusal is about the type and not about the category.
    await open(<PublishActivityPage navigation={navigation} params={{ type: 'ZTDR' }} />);
    fireEvent.changeText(screen.getByLabelText('活动名称'), '清洁园区');
    await send();
    expect(fail).toHaveBeenLastCalledWith('请选择活动类型！');
    fireEvent.press(screen.getByText('活动类型'));
    fireEvent.press(screen.getByText('普通活动'));
    await send();
    expect(fail).toHaveBeenLastCalledWith('请选择封面');

    // Calls the field's handler directly instead of going through a picture picker. The address is
    // local, so publishing has to upload it first.
    act(() => screen.UNSAFE_getByType(CoverField).props.onChange('file:///picked.jpg'));
    await send();
    expect(fail).toHaveBeenLastCalledWith('网络连接失败!');
    expect(screen.getByDisplayValue('清洁园区')).toBeTruthy();

    // Changes the object that serve reads, so from here on the same request succeeds.
    answers['/api/amActivity/add'] = null;
    await send();
    await send();
    // Three sends but one upload: the first send stored the server's address in the form before
    // its post failed.
    expect(sent('/api/storage/activity')).toHaveLength(1);
    // The failed post and the successful one; the second tap after the repair of the connection
    // adds none.
    expect(sent('/api/amActivity/add')).toHaveLength(2);
    // The first index picks the second call, the next one its second argument. The cover is back
    // to the short path that the upload gave, since addBody cuts off the server's base address.
    expect(sent('/api/amActivity/add')[1]![1]).toMatchObject({
      body: { subject: '清洁园区', categoryCodes: ['ZTDR'], amTags: ['ztdr'], cover: '/cover.jpg', type: 'COMMON' },
    });
    // The page closes one second after success, and once only in spite of the two taps.
    act(() => jest.advanceTimersByTime(1000));
    expect(navigation.goBack).toHaveBeenCalledTimes(1);
  });

  test('a changed activity goes back with everything that the form does not show', async () => {
    const held = {
      id: 'a',
      subject: '旧名称',
      startDate: 1000,
      endDate: 2000,
      type: 'MEETING',
      scope: 'user',
      categoryCode: ['DYDH'],
      amTagList: [{ tagId: 't', name: '' }, null],
      issueList: [{ issueId: 'i', issueTitle: '议题' }],
      orgDeviceVOS: [{ id: 'd' }],
      autoRecordFlag: '1',
    };
    // Puts the activity into the store beforehand, so the page has a known record to fill its form
    // from.
    void store.dispatch(loadData(activityTypes.GET_ACTIVITY_DETAIL_SUCCESS, held, { id: 'a' }));
    // AmendActivity calls useActivity() without an id, so the id is set on the navigation state as
    // well as in the params.
    navigation.state.params.id = 'a';
    // The scope 'user' is not 'org', so the participants are asked for as persons, and their
    // userId values become the members.
    serve({ '/api/amUser2activity/list': [{ userId: 'u1' }, { userId: 'u2' }] });
    await open(<AmendActivity navigation={navigation} params={{ id: 'a', type: 'DYDH' }} />);
    fireEvent.changeText(screen.getByLabelText('活动名称'), '新名称');
    await send();
    // Only the name was edited. The times come back as the same numbers after their way through
    // Date objects, and the devices held as orgDeviceVOS go out as orgDeviceQOS.
    expect(sent('/api/amActivity/add')[0]![1]).toMatchObject({
      body: {
        activityId: 'a',
        subject: '新名称',
        members: ['u1', 'u2'],
        amTags: ['t'],
        issueList: ['i'],
        orgDeviceQOS: [{ id: 'd' }],
        scope: 'user',
        startTime: 1000,
        endTime: 2000,
      },
    });
  });
});
