/*
 * Opens check-up pages against a table of replies by address and checks what they show when the
 * server's answer changes or fails. The tests alter an entry of `replies` while the page is open,
 * so that a later request meets the new answer; an entry may also be a function that makes the
 * reply. Leaving a page and coming back to it is played by telling it `blur` and `focus`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { beginChange } from '~/core/changes';
import { lostReply, openPage, type Replies } from '../../../test/openPage';

const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));
const row = { id: 'c', name: '春季体检', status: 'SUCCESS_APPOINTMENT', beginAt: 1 };
// Only the last test fakes the timers; restoring them here also works when that test fails
// half-way.
afterEach(() => jest.useRealTimers());

test('a check-up that could not be read again after it was called off is not shown as it was', async () => {
  const url = '/api/appointment/c/attendances';
  const replies: Replies = { [url]: { status: 'SUCCESS_APPOINTMENT' } };
  const { tell, settled } = await openPage('OrderDetail', { title: row.name, data: row }, replies);
  screen.getByText('预约成功');
  await tell('blur');
  beginChange('checkupBooking')();
  replies[url] = lostReply;
  await tell('focus');
  await screen.findByText('点击重试');
  expect(screen.queryByText('预约成功')).toBeNull();
  replies[url] = { status: 'CANCEL' };
  await press('点击重试');
  await settled();
  screen.getByText('已取消');
});

test('a check-up that has begun meanwhile can be scored by who comes back to the lists', async () => {
  const replies: Replies = { '/api/appointment/currentOrganization': [row] };
  const { tell, settled } = await openPage('PhysicalAppointment', {}, replies);
  await press('组织综评');
  replies['/api/appointment/currentOrganization'] = [{ ...row, status: 'INSPECTING' }];
  await tell('blur');
  await tell('focus');
  await settled();
  screen.getByText('综评中');
  expect(screen.queryByText('预约中')).toBeNull();
});

test('who waits without a network for a check-up to begin is not told every second, and can still ask for leave', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const told = jest.spyOn(Toast, 'fail');
  const url = '/api/attendance/current/a/';
  // `useCheckup` holds a booked check-up for due 1000 ms after `beginAt`, so the questions start
  // almost at once. With `endAt` at Infinity an INSPECTING one never falls due, and the asking
  // ends with the change.
  const own = {
    attendanceId: 'a',
    appointmentName: row.name,
    status: row.status,
    beginAt: Date.now(),
    endAt: Infinity,
    now: Date.now(),
  };
  const replies: Replies = { [url]: own };
  await openPage('PartyAppointment', { data: own }, replies);
  let asked = 0;
  // Looks for the button while a question is under way, not only after it has failed.
  replies[url] = () => {
    asked++;
    screen.getByText('请假');
    return lostReply();
  };
  await act(() => jest.advanceTimersByTimeAsync(5000));
  screen.getByText('请假');
  expect(asked).toBeGreaterThan(2);
  expect(told).not.toHaveBeenCalled();
  replies[url] = { ...own, status: 'INSPECTING' };
  await act(() => jest.advanceTimersByTimeAsync(2000));
  screen.getByText('体检中');
  expect(screen.queryByText('请假')).toBeNull();
});
