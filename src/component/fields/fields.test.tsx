/*
 * Drives the form fields as a user would, by the texts and labels on the screen, and checks what
 * their owner hears through one shared mock, `change`. For the date picker `tap` opens the field
 * or picks an entry, `turn` scrolls a wheel, `stands` reads the wheels back, and 确定 or 取消 closes
 * it. The clock is faked and set anew before each test, so a wheel comes to rest only when a test
 * moves the time on. Changes by the owner are played by drawing the field again with other props.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { createRef } from 'react';
import { ScrollView, type TextInput } from 'react-native';
import { Toast } from '../LGWidget/Toast';
import type { DateFieldHandle } from './DateField';
import { DateTimePickerField } from './DateTimePickerField';
import { LabeledTextInput } from './LabeledTextInput';
import { SelectField } from './SelectField';
import { Slider } from './Slider';
import { UnderlinedTextInput } from './UnderlinedTextInput';

const change = jest.fn();
const tap = (name: string) => fireEvent.press(screen.getByText(name));
/** Turns a wheel to an entry, as a finger does. */
const turn = (wheel: string, entry: string) => {
  const column = screen.getByLabelText(wheel);
  const entries = within(column).getAllByText(/./);
  const place = entries.findIndex(({ props }) => props.children === entry);
  // The blank rows of a wheel are no texts, so the place among the texts is the index of the
  // entry. 40 has to equal the wheel's `rowHeight`: the third entry has place 2, is scrolled to
  // 80, and 80 / 40 gives 2 again. An entry that isn't there has place -1, which the wheel raises
  // to 0, its first one.
  fireEvent.scroll(column.findByType(ScrollView), { nativeEvent: { contentOffset: { x: 0, y: place * 40 } } });
};
/**
 * Reads the index that the owner keeps, not how far the wheel is scrolled: the two differ while a
 * wheel is led to another entry.
 */
const stands = () =>
  ['年', '月', '日', '时', '分'].map((wheel) => screen.getByLabelText(wheel).props['aria-valuetext']).join('');
/**
 * Without an offset such a text is read as local time, so the expected dates hold in whatever zone
 * the tests run.
 */
const at = (text: string) => new Date(text);

beforeEach(() => {
  jest.clearAllMocks();
  // A field without a value opens at this moment. Its 31st is what makes the step to February
  // shorten the day.
  jest.useFakeTimers({ now: at('2026-01-31T10:30:00') });
});
afterEach(() => jest.useRealTimers());

describe('DateTimePickerField', () => {
  it('hands back the turned time, and keeps the day across a month that is too short for it', () => {
    render(<DateTimePickerField label="开始时间" onChange={change} />);
    tap('请选择');
    expect(stands()).toBe('2026年01月31日10时30分');
    turn('月', '02月');
    expect(stands()).toBe('2026年02月28日10时30分');
    // The 28th was only what February allows. The wished 31st is still known and comes back in
    // March.
    turn('月', '03月');
    tap('08时'); // before the wheel has come there
    tap('确定');
    // One call in all: the turns before 确定 report nothing.
    expect(change.mock.calls).toEqual([[at('2026-03-31T08:30:00')]]);
    expect(screen.queryByText('确定')).toBeNull();
  });

  it('reopens where the wheels were left by a cancel, which reports nothing', () => {
    const field = createRef<DateFieldHandle>();
    render(<DateTimePickerField ref={field} value={at('2026-05-04T08:00:00')} onChange={change} />);
    tap('2026-05-04 08:00');
    turn('日', '20日');
    tap('取消');
    tap('2026-05-04 08:00');
    // The value of the owner is still the 4th, so the 20th can only come from the wheels
    // themselves.
    expect(stands()).toBe('2026年05月20日08时00分');
    act(() => field.current!.handCancel());
    expect(screen.queryByText('确定')).toBeNull();
    expect(change).not.toHaveBeenCalled();
  });

  it('keeps what was tapped while the wheel still turns, and where it stood when it went', () => {
    render(<DateTimePickerField value={at('2026-05-04T08:00:00')} onChange={change} />);
    tap('2026-05-04 08:00');
    // Taken out while the wheel is there, to be called after it has gone.
    const { onScroll } = screen.getByLabelText('时').findByType(ScrollView).props;
    turn('时', '10时');
    // The wheel hasn't rested since the turn to 10, so this choice makes it a led one: the 11 that
    // passes next is not reported, and 09 stays.
    tap('09时');
    turn('时', '11时');
    expect(stands()).toBe('2026年05月04日09时00分');
    turn('时', '09时');
    // More than the 150 ms after which a wheel rests. It then stands at 09, where its owner has
    // it, and is no longer led.
    act(() => jest.advanceTimersByTime(200));
    tap('取消');
    // A late move to the top. Taken for a turn, it would leave the hour at 00.
    act(() => onScroll({ nativeEvent: { contentOffset: { x: 0, y: 0 } } }));
    tap('2026-05-04 08:00');
    expect(stands()).toBe('2026年05月04日09时00分');
  });

  it('follows a value that arrives late, but never under the finger', () => {
    // One and the same object for all renders, so that nothing but the value changes between them.
    const minDate = at('2018-01-01T00:00:00');
    const field = (value?: string) => (
      <DateTimePickerField value={value ? at(value) : undefined} minDate={minDate} onChange={change} />
    );
    render(field());
    tap('请选择');
    screen.rerender(field('2026-05-04T08:00:00'));
    expect(stands()).toBe('2026年05月04日08时00分');
    turn('时', '09时');
    screen.rerender(field('2026-06-01T10:00:00'));
    expect(stands()).toBe('2026年05月04日09时00分');
    tap('取消');
    // The value that came under the finger was only put off. A changed value replaces what the
    // wheels were left at, while an unchanged one lets it stand.
    tap('2026-06-01 10:00');
    tap('确定');
    expect(change.mock.calls).toEqual([[at('2026-06-01T10:00:00')]]);
  });

  it('raises to an earliest time that moved past it, and goes on from there', () => {
    const value = at('2026-05-04T08:00:00');
    const minDate = at('2026-06-01T09:15:30');
    render(<DateTimePickerField value={value} onChange={change} />);
    screen.rerender(<DateTimePickerField value={value} minDate={minDate} onChange={change} />);
    tap('2026-05-04 08:00');
    tap('确定');
    // Equal to the millisecond: the 30 seconds of the earliest time, for which there is no wheel,
    // are handed back too.
    expect(change).toHaveBeenLastCalledWith(minDate);
    screen.rerender(<DateTimePickerField value={value} onChange={change} />);
    tap('2026-05-04 08:00');
    // The owner has kept its old value and the limit has gone, yet the wheels stay where 确定 left
    // them.
    expect(stands()).toBe('2026年06月01日09时15分');
  });

  it('reaches the birth of the oldest members', () => {
    render(<DateTimePickerField onChange={change} />);
    tap('请选择');
    turn('年', '1931年');
    tap('确定');
    expect(change).toHaveBeenLastCalledWith(at('1931-01-31T10:30:00'));
  });

  it('never hands back what lies beyond the latest time', () => {
    const maxDate = at('2026-02-10T12:00:00');
    render(<DateTimePickerField maxDate={maxDate} onChange={change} />);
    tap('请选择');
    turn('月', '12月');
    // December can be turned to although it lies beyond the limit. The whole time then falls back
    // to the latest one, not just its month.
    expect(stands()).toBe('2026年02月10日12时00分');
    tap('确定');
    expect(change).toHaveBeenLastCalledWith(maxDate);
  });

  it('keeps day and time while it passes the latest one, where the hours can still be turned', () => {
    render(<DateTimePickerField value={at('2026-01-31T07:00')} maxDate={at('2026-02-10T12:30')} onChange={change} />);
    tap('2026-01-31 07:00');
    turn('月', '02月');
    expect(stands()).toBe('2026年02月10日12时30分');
    turn('月', '01月');
    expect(stands()).toBe('2026年01月31日07时00分');
    turn('月', '02月');
    tap('09时');
    // The tapped hour joins the day and minute on show, the 10th and 30, not the 31st and 00 of
    // the value.
    expect(stands()).toBe('2026年02月10日09时30分');
  });

  it('keeps the month while the year passes the latest one', () => {
    render(<DateTimePickerField value={at('1998-11-20T08:00')} maxDate={at('2026-03-05T12:00')} onChange={change} />);
    tap('1998-11-20 08:00');
    turn('年', '2026年');
    expect(stands()).toBe('2026年03月05日12时00分');
    turn('年', '2005年');
    expect(stands()).toBe('2005年11月20日08时00分');
    turn('年', '2026年');
    tap('04日');
    // The 4th lies before the limit, so the wished 08:00 counts again instead of the 12:00 that
    // the limit had put there.
    expect(stands()).toBe('2026年03月04日08时00分');
  });

  it('shows a day alone in the mode "date", and stays closed while disabled', () => {
    render(<DateTimePickerField mode="date" value={at('2026-05-04T08:00:00')} onChange={change} disabled />);
    // Finds whole texts only, so this fails if the field shows a time after the day.
    tap('2026-05-04');
    expect(screen.queryByText('确定')).toBeNull();
  });
});

describe('SelectField', () => {
  const options = ['党员大会', '党课'].map((label, value) => ({ label, value }));

  it('prefers the choice to the content of its owner, and that to the placeholder', () => {
    render(<SelectField options={options} onChange={change} />);
    screen.getByText('请选择...');
    screen.rerender(<SelectField options={options} onChange={change} defaultContentOption="党小组会" />);
    screen.getByText('请选择...');
    screen.rerender(<SelectField options={options} onChange={change} defaultContentOption="党小组会" isShowDefault />);
    tap('党小组会');
    tap('党课');
    expect(change.mock.calls).toEqual([[options[1], 1]]);
    screen.rerender(<SelectField options={options} defaultContentOption="党员大会" isShowDefault />);
    screen.getByText('党课');
    // This text is an option as well, so its absence also shows that the list has closed after the
    // choice.
    expect(screen.queryByText('党员大会')).toBeNull();
  });

  it('stays open when the field was tapped twice, whatever the second tap hits', () => {
    const at = (pageY: number) => ({ nativeEvent: { pageX: 195, pageY } });
    render(<SelectField options={options} onChange={change} />);
    fireEvent.press(screen.getByText('请选择...'), at(700));
    jest.advanceTimersByTime(200);
    // 200 ms later and 4 points beside the first tap: still the same double tap, so neither the
    // option nor the closing area answers.
    fireEvent.press(screen.getByText('党课'), at(704));
    fireEvent.press(screen.getByLabelText('关闭'), at(704));
    screen.getByText('党课');
    // No more time has passed, but 56 points lie between this tap and the last: it is meant for
    // the option.
    fireEvent.press(screen.getByText('党课'), at(760));
    expect(change).toHaveBeenCalledTimes(1);
    jest.advanceTimersByTime(500);
  });

  it('closes by a tap outside without a choice', () => {
    render(<SelectField options={options} onChange={change} />);
    tap('请选择...');
    fireEvent.press(screen.getByLabelText('关闭'));
    expect(screen.queryByText('党课')).toBeNull();
    expect(change).not.toHaveBeenCalled();
  });
});

it('LabeledTextInput hands its input and what it doesn’t know to the owner', () => {
  const input = createRef<TextInput>();
  render(<LabeledTextInput label="活动名称" withRef={input} maxLength={50} value="主题党日" onChangeText={change} />);
  const field = screen.getByLabelText('活动名称');
  expect(field.props).toMatchObject({ maxLength: 50, value: '主题党日', autoCorrect: false, autoCapitalize: 'none' });
  fireEvent.changeText(field, '党课');
  expect(change).toHaveBeenCalledWith('党课');
  expect(input.current).not.toBeNull();
});

it.each([
  ['several lines that fills its field says so: its end may be missing', true, '一二三四五', [['最多5字']]],
  ['several lines with room left says nothing', true, '一二三四', []],
  ['one line says nothing', false, '一二三四五', []],
])('a text of %s', (_what, multiline, text, told) => {
  const info = jest.spyOn(Toast, 'info');
  render(<LabeledTextInput label="活动简介" multiline={multiline} maxLength={5} onChangeText={change} />);
  fireEvent.changeText(screen.getByLabelText('活动简介'), text);
  expect(change).toHaveBeenCalledWith(text);
  // Calls are cleared before each row of the table, so a notice from one doesn't count in the
  // next.
  expect(info.mock.calls).toEqual(told);
});

it('a text that is longer than what can be typed stays whole', () => {
  render(<LabeledTextInput label="活动简介" maxLength={5} value="一二三四五六七" />);
  // The limit gives way to the seven characters already there, instead of staying at 5.
  expect(screen.getByLabelText('活动简介').props.maxLength).toBe(7);
});

it('an underlined field is emptied by its button, which is there while a text is typed', () => {
  const field = (value: string) => (
    <UnderlinedTextInput placeholder="请输入登录名" value={value} onChangeText={change} />
  );
  const button = () => screen.queryByLabelText('清空');
  render(field('member'));
  expect(button()).toBeNull();
  fireEvent(screen.getByLabelText('请输入登录名'), 'focus');
  fireEvent.press(button()!); // a double tap on the field
  expect(change).not.toHaveBeenCalled();
  jest.advanceTimersByTime(600);
  fireEvent.press(button()!);
  expect(change.mock.calls).toEqual([['']]);
  screen.rerender(field(''));
  expect(button()).toBeNull();
  // A text again, and the field still has the focus: only the blur that follows can take the
  // button away.
  screen.rerender(field('m'));
  fireEvent(screen.getByLabelText('请输入登录名'), 'blur');
  expect(button()).toBeNull();
});

it('a slider moves by steps for those who hear the page, and never past its ends', () => {
  const slider = (value: number, disabled = false) => (
    <Slider value={value} minimum={12} maximum={24} step={5} disabled={disabled} onChange={change} />
  );
  const act = (actionName: string) =>
    fireEvent(screen.getByRole('adjustable'), 'accessibilityAction', { nativeEvent: { actionName } });
  render(slider(0));
  act('increment');
  screen.rerender(slider(22));
  act('increment');
  act('decrement');
  // 0 is first raised to the minimum, and 12 + 5 = 17. 22 + 5 = 27 is cut to 24. The last step
  // starts from 22 again, since the owner hasn't taken over the 24: 22 - 5 = 17.
  expect(change.mock.calls).toEqual([[17], [24], [17]]);
  screen.rerender(slider(22, true));
  expect(screen.getByRole('adjustable').props.accessibilityActions).toEqual([]);
});
