/*
 * Drives the publishing, amending and device pages through their visible texts, with canned server
 * replies, and checks what was sent. `openPage` records the calls, `press` taps and lets the work
 * that follows run, and `sentTo` picks the calls to one path.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ServerVersion } from '~/core/serverVersion';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { openPage, type OpenPage, type Replies } from '../../../../../test/openPage';
import { activityTypes } from '../types';
import { CoverField } from './components/CoverField';

const add = '/api/amActivity/add';
/**
 * The async `act` also waits for promises that settle right after the tap, so the next line sees
 * the updated screen.
 */
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
/**
 * Compares only the beginning, so a query after the path does not matter.
 */
const sentTo = ({ calls }: OpenPage, path: string) => calls.filter(({ url }) => url.startsWith(path));

// Both version checks answer true, so the pages behave as with a server that passes them.
beforeEach(() => {
  jest.spyOn(ServerVersion, 'compatible_2_0_0').mockReturnValue(true);
  jest.spyOn(ServerVersion, 'compatible_2_1_0').mockReturnValue(true);
});

test('nothing is lost when publishing fails, a picture that has arrived is not sent again, and two taps publish once', async () => {
  // Kept in a variable because the reply to `add` is exchanged halfway, while the page stays open.
  const replies: Replies = {
    '/api/amCategory/list': [{ id: 'ztdr', code: 'ZTDR', name: '主题党日' }],
    '/api/app/video/toggle': { provider: 'xylink' },
    '/api/storage/activity': [{ url: '/cover.jpg' }],
    [add]: new Error('该时段已有活动'),
  };
  const page = await openPage('PublishActivityPage', { type: 'ZTDR' }, replies);
  fireEvent.changeText(screen.getByLabelText('活动名称'), '清洁园区');
  // The checks come one at a time: first the missing type is reported, then, once that is chosen,
  // the missing cover.
  await press('发布');
  screen.getByText('请选择活动类型！');
  fireEvent.press(screen.getByText('活动类型'));
  await press('普通活动');
  await press('发布');
  screen.getByText('请选择封面');

  // Calls the field's handler directly, which spares the test the phone's picker.
  act(() => screen.UNSAFE_getByType(CoverField).props.onChange('file:///picked.jpg'));
  await press('发布');
  await page.settled();
  // The server's own message is shown, and the name typed before is still in the form.
  screen.getByText('该时段已有活动');
  screen.getByDisplayValue('清洁园区');

  // From here on publishing succeeds.
  replies[add] = null;
  await press('发布');
  await press('发布');
  // One upload for all attempts: the second one reuses the path that the first received.
  expect(sentTo(page, '/api/storage/activity')).toHaveLength(1);
  // One failed call and one successful; the second of the two quick taps adds none.
  expect(sentTo(page, add)).toHaveLength(2);
  expect(sentTo(page, add)[1]!.body).toMatchObject({
    subject: '清洁园区',
    categoryCodes: ['ZTDR'],
    amTags: ['ztdr'],
    cover: '/cover.jpg',
    type: 'COMMON',
  });
  // Leaving the page may come with a delay, so the test waits before it counts; a second `goBack`
  // would show up too.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(page.navigation.goBack).toHaveBeenCalledTimes(1);
});

// The last column is how many times the detail is requested: 0 when the store already holds it, 1
// when the page has to load it.
test.each([
  ['from its page', 'a', 0],
  ['by itself, as a browser loads it', 'b', 1],
])('a changed activity goes back with all that the form does not show, opened %s', async (_, id, asked) => {
  const detail = `/api/amActivity/detail/${id}`;
  // Most of these fields have no input in the form, and the names differ from those sent:
  // `startDate` goes out as `startTime`, `orgDeviceVOS` as `orgDeviceQOS`.
  const held = {
    id,
    subject: '旧名称',
    startDate: 1000,
    endDate: 2000,
    type: 'MEETING',
    scope: 'user',
    categoryCode: ['DYDH'],
    amTagList: [{ tagId: 't', name: '' }],
    issueList: [{ issueId: 'i', issueTitle: '议题' }],
    orgDeviceVOS: [{ id: 'd' }],
    autoRecordFlag: '1',
  };
  // Puts the record into the store, as if a detail page had loaded it before.
  if (!asked) void store.dispatch(loadData(activityTypes.GET_ACTIVITY_DETAIL_SUCCESS, held, { id }));
  const page = await openPage(
    'AmendActivity',
    { id, type: 'DYDH' },
    { [detail]: held, '/api/amUser2activity/list': [{ userId: 'u1' }, { userId: 'u2' }] },
  );
  expect(sentTo(page, detail)).toHaveLength(asked);
  fireEvent.changeText(screen.getByLabelText('活动名称'), '新名称');
  await press('保存');
  await page.settled();
  // Only the subject was edited. The members come from the separate list of persons, and tags and
  // issues shrink to their ids.
  expect(sentTo(page, add)[0]!.body).toMatchObject({
    activityId: id,
    subject: '新名称',
    members: ['u1', 'u2'],
    amTags: ['t'],
    issueList: ['i'],
    orgDeviceQOS: [{ id: 'd' }],
    scope: 'user',
    startTime: 1000,
    endTime: 2000,
  });
});

test('the devices of an organisation come with the first tap on it, and a tap on a name chooses one', async () => {
  // `hasNext` with no children yet: this is the node whose content must be fetched on the first
  // tap.
  const branch = { id: 'branch', name: '财务部党支部', type: '0', hasNext: true, children: [] };
  const device = { id: 'device', name: '会议终端', type: '1', hasNext: false, children: [] };
  const selectDevices = jest.fn();
  const page = await openPage(
    'AddDevices',
    { selectDevices },
    {
      '/api/device/layer': ({ url }: { url: string }) =>
        url.endsWith('=branch')
          ? [device]
          : { id: 'top', name: '集团党委', type: '0', hasNext: true, children: [branch] },
    },
  );
  await press('财务部党支部');
  await press('会议终端');
  await press('完成');
  await page.settled();
  // The device is the only one in the only branch, so choosing it selects everything and the
  // choice is sent as the top organisation alone.
  expect(sentTo(page, '/api/device/check')[0]!.body).toMatchObject([{ id: 'top' }]);
  expect(selectDevices).toHaveBeenCalledTimes(1);
});
