/*
 * Checks how venue bookings are worded, timed and validated, and how the pages behave around them.
 * The plain functions run through tables of cases. The pages are rendered inside a stubbed
 * navigation, and the request function is mocked, so a test has to set a reply before the render
 * or press that asks for it. What a page hands on is read from the last call of navigate.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { changedElsewhere } from '~/core/changes';
import { request, RequestError } from '~/core/request/request';
import { formatTime } from '~/core/timeUtils';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { weekdays } from '../centres/weekdays';
import { getBooking, type VenueDayEntry } from './api';
import { problemOf } from './application';
import { BookingDetail } from './components/BookingDetail';
import VenueBookingTime from './pages/VenueBookingTime';
import { cancelUntil, dateOf, isFull, periodOf, periodText } from './times';

// The rest of the module stays real, so that RequestError is the same class for the tests and for
// the code that handles it.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
const asked = jest.mocked(request);
const slot = (groupStartTime: string, groupEndTime: string, groupFlag = 0) => ({
  group: groupStartTime,
  groupStartTime,
  groupEndTime,
  groupFlag,
});

// The second argument tells which digits become words: with 67, the 5 of "5,6" stays a digit while
// the 6 is read as 六.
test.each([
  ['1-5', undefined, '一-五'],
  ['6,7', '67', '六,日'],
  ['5,6', '67', '5,六'],
])('the days %s (of %s) read %s', (range, digits, text) => expect(weekdays(range, digits)).toBe(text));

// Each case goes from a day and two clock times to moments and back to text. 22:00 to 00:30 ends
// before it starts, so the end moves on a day, here into the next year. An end at 00:00 is also
// put on the next day and is therefore shown with its date.
test.each([
  ['2026-05-10', slot('09:00', '11:00'), '2026-05-10 09:00~11:00'],
  [new Date(2026, 4, 10).getTime(), slot('09:00:00', '11:30:00'), '2026-05-10 09:00~11:30'],
  ['2026-12-31', slot('22:00', '00:30'), '2026-12-31 22:00~2027-01-01 00:30'],
  ['2026-05-10', slot('18:00', '00:00'), '2026-05-10 18:00~2026-05-11 00:00'],
])('a slot of %s is booked as it was chosen', (day, chosen, text) => {
  const { startDate: startAt, endDate: endAt } = periodOf(day, chosen);
  expect(periodText({ startAt, endAt })).toBe(text);
});

// 08:30 is the earliest start although it comes second, and one hour less gives 07:30.
test('the earliest slot says until when a booking can be taken back', () =>
  expect(cancelUntil('2026-05-10', [slot('10:00', '11:00'), slot('08:30', '09:00')])).toBe(
    '2026-05-10 07:30:00前可取消预约',
  ));

// The empty day matters: every() holds for an empty list, so isFull has to ask for a length first.
test.each([
  [[2, 2], true],
  [[2, 1], false],
  [[], false],
])('a day whose slots stand at %j is full: %s', (flags, full) =>
  expect(isFull({ day: '', timeGroups: flags.map((flag) => slot('', '', flag)) })).toBe(full),
);

/**
 * Valid as it stands, which the first case proves by changing nothing. An empty company is
 * accepted for 个人 but not for 单位.
 */
const reason = { way: '个人', company: '', joinCount: '12', sqyt: '开会' } as const;
test.each([
  [{}, undefined],
  [{ way: '单位' } as const, '请输入单位名称'],
  [{ joinCount: '' }, '请输入参与人数'],
  ...['0', '05', '1.5', '12a', ' 5', '-3'].map((joinCount): [object, string] => [
    { joinCount },
    '参与人数只能填写整数',
  ]),
  [{ sqyt: '' }, '请输入申请用途'],
])('an application with %j: %s', (changes, text) => expect(problemOf({ ...reason, ...changes })).toBe(text));

// The venue lies inside the booking under serviceSpace. Its id, name and status win, so v replaces
// b and open replaces cancel, while company, which the venue lacks, stays that of the booking.
test("a booking takes the venue's fields, but not those that it lacks", async () => {
  const serviceSpace = { id: 'v', name: '会议室', status: 'open' };
  asked.mockResolvedValue({ success: true, data: { id: 'b', status: 'cancel', company: '一支部', serviceSpace } });
  expect(await getBooking('b')).toMatchObject({ id: 'v', name: '会议室', status: 'open', company: '一支部' });
});

describe('pages', () => {
  beforeEach(() => jest.useFakeTimers()); // the calendar moves
  afterEach(() => jest.useRealTimers());
  const navigation = {
    state: { key: '1' },
    isOpen: () => true,
    isFocused: () => true,
    navigate: jest.fn(),
    goBack: jest.fn(),
    addListener: () => () => {},
  } as unknown as jest.Mocked<PageNavigation<any>>;
  // The empty act lets the mocked reply arrive and the page draw it before the test looks at the
  // screen.
  const open = async (page = <VenueBookingTime navigation={navigation} params={{ id: 'v' }} />) => {
    render(<PageContext.Provider value={navigation}>{page}</PageContext.Provider>);
    await act(async () => {});
  };
  const press = (text: string | RegExp) => act(async () => fireEvent.press(screen.getByText(text)));
  const today: VenueDayEntry = {
    day: dateOf(Date.now()),
    dayFlag: 1,
    timeGroups: [slot('08:00', '09:00'), slot('09:00', '10:00'), slot('10:00', '11:00', 1)],
  };

  test('the first step of a booking hands on what was chosen, and the slot that was tapped last', async () => {
    asked.mockResolvedValue({ success: true, data: [today] });
    const fail = jest.spyOn(Toast, 'fail');
    await open();
    await press('下一步：填写预约信息');
    expect(fail).toHaveBeenCalledWith('请先选择预约时间');
    // 08:00 and 09:00 are chosen, 10:00 has flag 1 and is not taken, and the second tap on 09:00
    // takes that one back. The choice is then 08:00 alone, while the slot tapped last is 09:00.
    for (const text of [/^08:00/, /^09:00/, /^10:00/, /^09:00/]) await press(text);
    await press('下一步：填写预约信息');
    expect(navigation.navigate.mock.lastCall).toEqual([
      'VenueBookingReason',
      expect.objectContaining({
        id: 'v',
        selectedItem: { ...today.timeGroups![1], day: today.day },
        selectedItemArr: [today.timeGroups![0]],
      }),
    ]);
    // Tapping the day empties the choice: its slots are still there, but the next step is refused
    // a second time.
    await press('今');
    screen.getByText(/^08:00/);
    await press('下一步：填写预约信息');
    expect(fail).toHaveBeenCalledTimes(2);
  });

  test('a slot that somebody else has booked meanwhile is chosen no longer', async () => {
    asked.mockResolvedValue({ success: true, data: [today] });
    await open();
    for (const text of [/^09:00/, /^08:00/]) await press(text);
    const taken = slot('09:00', '10:00', 2);
    // 09:00 now comes back with flag 2, so of the two chosen slots only 08:00 may be handed on.
    asked.mockResolvedValue({ success: true, data: [{ ...today, timeGroups: [slot('08:00', '09:00'), taken] }] });
    await act(async () => {
      changedElsewhere('booking'); // as after a refused application
      // The clock is faked, so whatever the change puts off by a timer runs only when the clock is
      // advanced.
      await jest.advanceTimersByTimeAsync(1);
    });
    await press('下一步：填写预约信息');
    expect(navigation.navigate.mock.lastCall![1]).toMatchObject({ selectedItemArr: [today.timeGroups![0]] });
  });

  test('a failure is not taken for a day without slots', async () => {
    asked.mockRejectedValueOnce(new RequestError('网络连接失败!'));
    await open();
    expect(screen.queryByText('当天没有可预约时间段')).toBeNull();
    // a day that is chosen before its slots have come shows them all the same
    const date = formatTime(Date.now())('M月D日');
    await act(async () => fireEvent.press(screen.getAllByLabelText(date)[0]!));
    asked.mockResolvedValue({ success: true, data: [today] });
    await press('点击重试');
    screen.getByText(/^08:00/);
  });

  test('a cancelled booking that cannot be read again is not shown as it was', async () => {
    asked.mockResolvedValueOnce({ success: true, data: { id: 'b', advanceStatus: 'pass', cancel: 1 } });
    await open(<BookingDetail id="b" />);
    const question = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
    await press('取消预约');
    // The replies are used up in order: the cancellation succeeds, and every read after it fails.
    asked.mockResolvedValueOnce({ success: true, data: null });
    asked.mockRejectedValue(new RequestError('网络连接失败!'));
    // The alert is mocked and shows nothing, so the test calls the handler of its first button,
    // the confirming one.
    await act(async () => question.mock.lastCall![2]![0]!.onPress!());
    await screen.findByText('点击重试');
    // The old record would still offer this button, so its absence shows that the record is gone.
    expect(screen.queryByText('取消预约')).toBeNull();
  });
});
