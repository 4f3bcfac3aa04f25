/*
 * Checks what a user sees on coming back to a page or waiting on it: after a lost reply, after a
 * report was sent, and after a date has passed. Each test opens a page with prepared replies
 * through `openPage`, plays the navigation events by hand with `page.tell`, and reads the result
 * from the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { lostReply, openPage, type Replies } from '../../../test/openPage';

/**
 * `getByText` throws when the text is absent or found twice, so each press also checks that there
 * is exactly one such button.
 */
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

test('a leave that was decided on is not decided on again, though the reply was lost', async () => {
  const detail = '/api/volunteerService/askLeaveDetail';
  // Kept in a variable because the test swaps the detail reply later, after the page has opened.
  const replies: Replies = {
    [detail]: { id: '1', userName: '林晓雨' },
    '/api/volunteerService/askLeaveApprove': lostReply,
  };
  const page = await openPage('VolunteerServiceLeaveDetail', { id: '1' }, replies);
  await press('通过');
  await page.tell('blur');
  const above = { pop: jest.fn() };
  // The approval text is entered on another page, so its `onPress` is taken from the parameters of
  // the last `navigate` and called directly.
  await act(() => (page.navigation.navigate.mock.lastCall![1] as any).onPress(above, '同意'));
  expect(above.pop).not.toHaveBeenCalled(); // the text stays, for another try

  // Holds the second reply back until `answer` is called, which leaves time to look at the page
  // while the request is still open.
  let answer = (_leave: object) => {};
  replies[detail] = () => new Promise((resolve) => (answer = resolve));
  await page.tell('focus');
  expect(screen.queryByText('驳回')).toBeNull(); // nobody knows yet
  await act(async () => answer({ id: '1', userName: '林晓雨', isApprove: true, approveResult: 'pass' }));
  await page.settled();
  screen.getByText('通过'); // how it stands
  expect(screen.queryByText('驳回')).toBeNull();
});

test('who goes back right after a wish was reported as fulfilled is not told that it is lost', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const page = await openPage('HelpParirsCompletePage', { id: 'w' });
  fireEvent.changeText(screen.getByLabelText('描述'), '已送到');
  const goBack = () => page.tell('beforeRemove', { data: { action: { type: 'GO_BACK' } }, preventDefault() {} });
  await goBack();
  expect(alert).toHaveBeenCalledTimes(1);
  // Presses the second button of the alert, the one that stays on the page.
  alert.mock.lastCall![2]![1]!.onPress!(); // stays
  await press('发布');
  await page.settled();
  screen.getByText('发布成功');
  await goBack();
  // Still one call in total: going back after the report raised no second alert.
  expect(alert).toHaveBeenCalledTimes(1);
});

/**
 * The last entry is the state as the server words it. Services send `finished` and activities 已结束,
 * yet both pages must show 已结束.
 */
const service = ['VolunteerServiceDetail', '/api/volunteerService/pc/getById', 'finished'] as const;
const activity = ['DQHDDetail', '/api/service/activity/getById', '已结束'] as const;
test.each([
  ['enrollStartTime', ...service],
  ['enrollEndTime', ...service],
  ['startTime', ...service],
  ['endTime', ...service],
  ['applyEndDate', ...activity],
  ['startDate', ...activity],
  ['endDate', ...activity],
] as const)('who waits for the %s on %s sees how it stands then', async (time, page, path, status) => {
  // The date lies 60 seconds ahead and the clock is moved by 64, just past it. The reply is
  // swapped in between, so 已结束 can appear only if the page asks again by itself.
  jest.useFakeTimers({ advanceTimers: true });
  const replies: Replies = { [path]: { id: '1', [time]: Date.now() + 60_000 } };
  await openPage(page, { id: '1' }, replies);
  expect(screen.queryByText('已结束')).toBeNull();
  replies[path] = { id: '1', status };
  await act(() => jest.advanceTimersByTimeAsync(64_000));
  jest.useRealTimers();
  screen.getByText('已结束');
});
