/*
 * Tests the rows, and some bars, buttons, search fields, stars and texts beside them, by rendering
 * them and firing presses, text changes and gestures. The press and navigation mocks are shared by
 * the tests and emptied before each one, so that counts start at zero. What needs a page gets the
 * navigation mock through the wrapper. The swipe tests feed the gesture handlers directly, under
 * fake timers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Switch, Text, TextInput, type ViewStyle } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { clearMenuBadge } from '~/service/menus/unread';
import * as types from '~/store/actions';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { NavBar } from '../bars/NavBar';
import { SearchHeaderBar } from '../bars/SearchHeaderBar';
import { PressableBox } from '../buttons/PressableBox';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { SearchField } from '../pickers/SearchField';
import { StarRatingView } from '../status/StarRatingView';
import { LNG } from '../text/LNG';
import { ListCell } from './ListCell';
import { ListItem } from './ListItem';
import { ListItemRow } from './ListItemRow';
import { SectionTitle } from './SectionTitle';
import { SelectCell } from './SelectCell';
import { CloseSwipeAction, SwipeActionRow } from './SwipeActionRow';
import { SwitchListItem } from './SwitchListItem';

// Jest lifts this call above the imports, so ListCell already gets the mock when it loads.
jest.mock('~/service/menus/unread', () => ({ clearMenuBadge: jest.fn() }));

const press = jest.fn();
const navigation = { navigate: jest.fn(), goBack: jest.fn(), pop: jest.fn() } as unknown as jest.Mocked<PageNavigation>;
/**
 * A rerender keeps the wrapper, so later renders in a test still find the same navigation.
 */
const wrapper = ({ children }: { children: React.ReactNode }) => (
  <PageContext.Provider value={navigation}>{children}</PageContext.Provider>
);
/**
 * Merges nested style arrays into one object in which the later entry wins, as it does on the
 * screen.
 */
const styleOf = (element: { props: { style?: unknown } }) => StyleSheet.flatten(element.props.style as ViewStyle);

beforeEach(() => jest.clearAllMocks());

describe('ListCell', () => {
  // A count of 150 is cut to 99+, 5 stays as it is and 0 shows nothing. The badge is cleared only
  // where there is both a count and a key, while the press reaches the owner in all three cases.
  it.each([
    { msg: 150, menuKey: 'MAIL', shown: '99+', cleared: [['MAIL']] },
    { msg: 5, menuKey: undefined, shown: '5', cleared: [] },
    { msg: 0, menuKey: 'MAIL', shown: undefined, cleared: [] },
  ])('with $msg unread under $menuKey', ({ msg, menuKey, shown, cleared }) => {
    render(<ListCell title="书记信箱" msg={msg} menuKey={menuKey} onPress={press} />);
    // The title has no digit, so a text with one can only be the count. Without a count the query
    // gives null, and the chain turns that into undefined.
    expect(screen.queryByText(/\d/)?.props.children).toBe(shown);
    fireEvent.press(screen.getByRole('button'));
    expect(jest.mocked(clearMenuBadge).mock.calls).toEqual(cleared);
    expect(press).toHaveBeenCalledTimes(1);
  });
});

it.each([ListCell, ListItem, ListItemRow])(
  '%p answers to taps only with onPress, and skips an empty subtitle',
  (Row) => {
    render(<Row title="标题" subTitle="" rightComponent={() => <Text>右</Text>} />);
    expect(screen.queryByRole('button')).toBeNull();
    // The pattern wants at least one character, and the matches come in the order of the tree, so
    // this also fixes that the title stands before the right part.
    expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(['标题', '右']);
    screen.rerender(<Row title="标题" subTitle="副标题" onPress={press} />);
    // The event climbs from the subtitle to the nearest onPress above it, which is the row's.
    fireEvent.press(screen.getByText('副标题'));
    expect(press).toHaveBeenCalledTimes(1);
  },
);

it('SelectCell shows what is chosen, and lets its owner replace the look', () => {
  render(<SelectCell title="主持人" />);
  expect(styleOf(screen.getByText('请选择'))).toMatchObject({ color: themeVars.color_text_light_grey });
  // A space is truthy, so it wins over the placeholder, where an empty value would not.
  screen.rerender(<SelectCell title="主持人" value=" " />);
  expect(screen.queryByText('请选择')).toBeNull();
  // rightTitle travels with the rest of the props, which are spread after the cell's own, so it
  // takes the place of the value. titleStyle replaces the cell's normal weight altogether, and the
  // bold of the row beneath shows again.
  screen.rerender(<SelectCell title="主持人" value="李晓明" rightTitle="2人" titleStyle={{ color: 'red' }} />);
  expect(screen.queryByText('李晓明')).toBeNull();
  expect(styleOf(screen.getByText('主持人'))).toMatchObject({ color: 'red', fontWeight: 'bold' });
});

it('SwitchListItem is on unless told otherwise, and only its switch answers', () => {
  render(<SwitchListItem title="进入待办事项" onChange={press} />);
  const control = screen.UNSAFE_getByType(Switch);
  expect(control.props.value).toBe(true);
  fireEvent(control, 'valueChange', false);
  expect(press.mock.calls).toEqual([[false]]);
  // The row itself gets no onPress, so a tap beside the switch does nothing.
  expect(screen.queryByRole('button')).toBeNull();
});

// With disabled the tap is swallowed; grayClick alone still lets it through.
it.each([
  [<PrimaryButton key="0" onPress={press} />, 1],
  [<PrimaryButton key="1" disabled onPress={press} />, 0],
  [<PressableBox key="2" onPress={press} />, 1],
  [<PressableBox key="3" disabled onPress={press} />, 0],
  [<PressableBox key="4" grayClick onPress={press} />, 1],
])('button %#: taps that count', (button, taps) => {
  render(button);
  fireEvent.press(screen.getByRole('button'));
  expect(press).toHaveBeenCalledTimes(taps);
});

it('SectionTitle explains itself when it has a type', () => {
  render(<SectionTitle title="先锋指数" />, { wrapper });
  expect(screen.queryByRole('button')).toBeNull();
  screen.rerender(<SectionTitle title="先锋指数" type="xg" />);
  fireEvent.press(screen.getByRole('button', { name: '先锋指数说明' }));
  expect(navigation.navigate).toHaveBeenCalledWith('Explain', { type: 'xg' });
});

// 3.5 fills three stars, as the half is dropped and not rounded up. A missing rating fills none,
// and five stars are drawn in both cases.
it.each([
  [3.5, 3],
  [undefined, 0],
])('StarRatingView fills whole stars: %p', (rating, filled) => {
  render(<StarRatingView maxStars={5} rating={rating} selectStar={{ uri: 'on' }} unSelectStar={{ uri: 'off' }} />);
  const sources = screen.getByRole('image').children.map((star) => (star as any).props.source.uri);
  expect(sources.filter((uri) => uri === 'on')).toHaveLength(filled);
  expect(sources).toHaveLength(5);
});

describe('NavBar', () => {
  it('leaves only when the page allows it', () => {
    const shouldBack = jest.fn(() => false);
    render(<NavBar title="新建" shouldBack={shouldBack} />, { wrapper });
    fireEvent.press(screen.getByRole('button', { name: '返回' }));
    screen.rerender(<NavBar title="新建" leftTitle="取消" shouldBack={shouldBack} />);
    expect(screen.queryByRole('button', { name: '返回' })).toBeNull();
    fireEvent.press(screen.getByText('取消'));
    // The arrow asks without arguments, the title at the left hands over the navigation. Both got
    // false here, so neither may leave the page.
    expect(shouldBack.mock.calls).toEqual([[], [navigation]]);
    expect(navigation.pop).not.toHaveBeenCalled();
    shouldBack.mockReturnValue(true);
    fireEvent.press(screen.getByText('取消'));
    expect(navigation.pop).toHaveBeenCalledTimes(1);
  });
});

it('SearchHeaderBar goes back through its own page, whatever page the store holds', () => {
  // Stands in the store as the current page, so a bar that took its navigation from there would
  // call this goBack and fail the test.
  const other = { goBack: jest.fn(), navigate: jest.fn() };
  void store.dispatch(loadData(types.SAVE_NAV, other));
  render(<SearchHeaderBar onChangeText={press} />, { wrapper });
  fireEvent.press(screen.getByRole('button', { name: '返回' }));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  expect(other.goBack).not.toHaveBeenCalled();
  fireEvent.changeText(screen.UNSAFE_getByType(TextInput), '李');
  expect(press).toHaveBeenCalledWith('李');
});

it.each([
  ['SearchHeaderBar', () => <SearchHeaderBar onChangeText={press} />],
  ['SearchField', () => <SearchField placeholder="" onChangeText={press} />],
])('%s searches without the blanks around a text', (_name, draw) => {
  render(draw(), { wrapper });
  // The last one is a full-width space alone: it arrives as an empty text, so the owner still
  // hears that the search was cleared. A blank between two characters stays.
  for (const typed of ['李 ', ' 李 明', '\u3000']) fireEvent.changeText(screen.UNSAFE_getByType(TextInput), typed);
  expect(press.mock.calls).toEqual([['李'], ['李 明'], ['']]);
});

describe('SwipeActionRow', () => {
  // Only host elements have a string as their type; without that test the components around them
  // could match too, and the index of a row would be off.
  const handlers = (type: string) =>
    screen.UNSAFE_root.findAll((part) => typeof part.type === 'string' && part.props.handlerType === type);
  const layout = (frame: object) => ({ nativeEvent: { layout: frame } });
  // The speed is 0, so the distance alone decides whether the row opens.
  const drag = (row: number, translationX: number) => {
    const move = { translationX, velocityX: 0 };
    const states = [{ state: State.BEGAN }, { state: State.ACTIVE, ...move }, { state: State.END, ...move }];
    act(() => {
      // Lets the animation of the drag before run out, and moves Date.now on. A row knows its own
      // notice by the time its drag began, so two drags must not begin at the same moment.
      jest.advanceTimersByTime(1000);
      fireGestureHandler(handlers('PanGestureHandler')[row]!, states);
    });
  };
  /** An open row takes the taps on its content, to close. */
  const open = () => handlers('TapGestureHandler').map(({ props }) => props.enabled);

  beforeEach(() => {
    jest.useFakeTimers();
    const actions = [<Text key="delete">删除</Text>];
    render(
      <>
        <SwipeActionRow actions={actions} />
        <SwipeActionRow actions={actions} />
      </>,
    );
    // Nothing is laid out under jest, so the sizes are told by hand: a row of 390 whose actions
    // end at a mark 290 from the left has 390 - 290 = 100 points of actions.
    for (const row of handlers('PanGestureHandler')) {
      fireEvent(row, 'layout', layout({ width: 390 }));
      // The row itself is found first and the box around the actions second, so the third is the
      // mark that Swipeable puts behind them.
      const [, end] = row.findAll((part) => typeof part.type === 'string' && part.props.onLayout).slice(1);
      fireEvent(end!, 'layout', layout({ x: 290 }));
    }
  });
  afterEach(() => jest.useRealTimers());

  // The threshold of 40 has to be passed: -40 springs back, -41 opens. The drag of the second row
  // then sends a notice with a time that isn't the first row's own, and so the first one closes.
  it('opens past 40 points, one row at a time', () => {
    drag(0, -40);
    expect(open()).toEqual([false, false]);
    drag(0, -41);
    expect(open()).toEqual([true, false]);
    drag(1, -41);
    expect(open()).toEqual([false, true]);
  });

  it('closes on the notice of a list or an action', () => {
    drag(1, -41);
    // No drag of the open row stands behind this notice, so the row doesn't take it for its own
    // and closes.
    act(CloseSwipeAction);
    expect(open()).toEqual([false, false]);
  });
});

// The v in a key is the place of the value, be it a number or a text. A key without a wording of
// its own comes back unchanged, and so must 'constructor', a name that every plain object
// inherits.
it.each([
  ['已签到v次', 12, '已签到12次'],
  ['已签到v次', '--', '已签到--次'],
  ['回答正确您真棒', undefined, '回答正确，您真棒!'],
  ['首页', undefined, '首页'],
  ['正确答案是：', undefined, '正确答案是：'],
  ['constructor', undefined, 'constructor'],
])('LNG of %s', (key, value, text) => expect(LNG(key, value)).toBe(text));
