/*
 * Checks the small widgets and helpers through what they draw, return or call. Most tests render
 * an element, find it by test ID, text or role, flatten its style and compare only the entries
 * that matter. The rest call a helper directly, with spies in place of dialogs and toasts. The
 * picker and press tests depend on time: one counts back from the clock, the other replaces it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Alert, StyleSheet, View } from 'react-native';
import { appGlobals } from '~/app/globals';
import { BigButton } from '../buttons/BigButton';
import { Toast } from '../LGWidget/Toast';
import { GetThumbnail } from '../pictures/GetThumbnail';
import { IMAGEPICKINGFAILED } from '../pictures/IMAGEPICKINGFAILED';
import { LoadAwareImage } from '../pictures/LoadAwareImage';
import { XImage } from '../pictures/XImage';
import { Label } from './Label';
import { TagView } from './TagView';
import { XText } from './XText';
import { XView } from './XView';

/**
 * Styles may be nested lists with false entries, so they are flattened before a single value is
 * read.
 */
const style = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID).props.style);
const picture = { uri: 'https://example.org/a.png' };

// Puts the real clock, alert and toast back, so that no spy carries its calls into the next row or
// test.
afterEach(() => jest.restoreAllMocks());

// Both .jpg and .png get the size put before them, even twice in one address; .gif is left as it
// is. A size of 1024 gives the same x256 as no size at all, and a missing address gives an empty
// string.
test.each([
  ['/storage/a.jpg', 512, '/storage/ax512.jpg'],
  ['/storage/a.png', undefined, '/storage/ax256.png'],
  ['/storage/a.jpg.png', 1024, '/storage/ax256.jpgx256.png'],
  ['/storage/a.gif', 512, '/storage/a.gif'],
  ['', 512, ''],
  [undefined, 512, ''],
])('the thumbnail of %s at %s is %s', (address, size, thumbnail) => {
  expect(GetThumbnail(address, size)).toBe(thumbnail);
});

// The same code can end differently: cancelled after 100 ms raises an alert, after 2000 ms it is
// handled in silence. Codes that aren't known return false and tell nothing.
test.each([
  ['noLibraryAccess', 5000, true, 'alert'],
  ['noCameraAccess', 5000, true, 'alert'],
  ['fileMissing', 5000, true, 'alert'],
  ['noCamera', 5000, true, 'toast'],
  ['cancelled', 100, true, 'alert'],
  ['cancelled', 2000, true, ''],
  ['other', 100, false, ''],
  [undefined, 100, false, ''],
])('a picker that fails with %s after %s ms', (code, after, handled, told) => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const toast = jest.spyOn(Toast, 'fail').mockImplementation(() => {});
  // The second argument is the moment at which picking began, so the age in the row is taken off
  // the present time.
  expect(IMAGEPICKINGFAILED({ code }, Date.now() - after)).toBe(handled);
  // Both spies are checked in each row: an empty last column means that neither may have been
  // called.
  expect(alert).toHaveBeenCalledTimes(told === 'alert' ? 1 : 0);
  expect(toast).toHaveBeenCalledTimes(told === 'toast' ? 1 : 0);
});

test('the globals follow the environment', () => {
  const config = appGlobals.GetConfig();
  expect(appGlobals.DOMAIN).toBe(config.server);
  expect(appGlobals.DOMAIN).not.toMatch(/\/$/);
  render(
    <>
      {appGlobals.DrawSepLine(0)}
      {appGlobals.SPLITER({ backgroundColor: 'red' })}
    </>,
  );
  // Two elements without a common parent come back as an array, in the order in which they were
  // drawn.
  const [gap, line] = (screen.toJSON() as any[]).map((element) => StyleSheet.flatten(element.props.style));
  expect(gap).toMatchObject({ height: 8, backgroundColor: '#f5f5f5' });
  expect(line).toMatchObject({ height: 1, bottom: 0, backgroundColor: 'red' });
});

test('quick presses of one drawing run once; another element, or a new drawing, answers at once', () => {
  // The clock moves only when press() adds to it, so each distance between presses is exact.
  let now = 1000;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  const [first, second] = [jest.fn(), jest.fn()];
  // Makes new elements at each call, so that rerender really draws both boxes again and gives them
  // new drawing numbers.
  const boxes = () => (
    <>
      <XView testID="first" onPress={first} />
      <XView testID="second" onPress={second} />
    </>
  );
  render(boxes());
  const press = (id: string, after: number) => {
    now += after;
    fireEvent.press(screen.getByTestId(id));
  };
  // At 1000 the press runs. Those at 1300 and 1700 don't: the pause counts from the last press,
  // even one that did nothing, so 400 ms is too soon although 700 ms have passed since the run.
  press('first', 0);
  press('first', 300);
  press('first', 400);
  expect(first).toHaveBeenCalledTimes(1);
  // The record holds only the last element pressed. The second box at 1800 is another one and
  // runs, and so the first runs again at 1900.
  press('second', 100);
  press('first', 100);
  expect([first, second].map((action) => action.mock.calls.length)).toEqual([2, 1]);
  // Drawing anew lets the press at 2000 run after only 100 ms. The one at 2501 runs because 501 is
  // more than the pause of 500.
  screen.rerender(boxes());
  press('first', 100);
  press('first', 501);
  expect(first).toHaveBeenCalledTimes(4);
});

test('a picture fills round frames and fits into others', () => {
  render(
    <>
      <XImage testID="round" icon={picture} style={{ width: 40, height: 40, borderRadius: 8 }} />
      <XImage testID="plain" icon={picture} iconSize={18} />
      <XImage testID="pressed" icon={picture} iconSize={18} style={{ width: 44, height: 44 }} onPress={jest.fn()} />
    </>,
  );
  // The radius of 8 alone makes the difference: without one the whole picture is kept in view.
  expect(screen.getByTestId('round').props).toMatchObject({ resizeMode: 'cover', source: picture });
  expect(screen.getByTestId('plain').props.resizeMode).toBe('contain');
  // With a press handler the test ID stays on the picture at its icon size of 18, while the style
  // of 44 goes to the button around it.
  expect(style('pressed')).toMatchObject({ width: 18, height: 18 });
  expect(StyleSheet.flatten(screen.getByRole('button').props.style)).toMatchObject({ width: 44, height: 44 });
});

test('a text stands where its icon leaves room, and answers to long presses', () => {
  const hold = jest.fn();
  render(
    <XText text="更多" icon={picture} iconPosition="right" onLongPress={hold} style={{ color: 'red', padding: 4 }} />,
  );
  fireEvent(screen.getByText('更多'), 'longPress');
  expect(hold).toHaveBeenCalled();
  const box = screen.getByRole('button');
  // One style was given, but it arrives in two places: padding on the box, color on the letters.
  expect(StyleSheet.flatten(box.props.style)).toMatchObject({ flexDirection: 'row', padding: 4 });
  expect(StyleSheet.flatten(screen.getByText('更多').props.style)).toMatchObject({ color: 'red' });
  // The View in the middle is the gap. With the icon on the right the text comes first.
  expect((screen.toJSON() as any).children.map(({ type }: any) => type)).toEqual(['Text', 'View', 'Image']);

  // Without icon and handler there is no box, so the properties are found on the text itself, and
  // the number 5 is shown as a string.
  screen.rerender(<XText text={5} numberOfLines={1} />);
  expect(screen.getByText('5').props).toMatchObject({ numberOfLines: 1, allowFontScaling: false });
  // An undefined text must leave an empty string and not the word "undefined".
  screen.rerender(<XText text={undefined} testID="none" />);
  expect(screen.getByTestId('none').props.children).toBe('');
});

// A status that isn't known takes the grey ground of BAN but keeps the white letters of ERROR.
test.each([
  [Label.status.ERROR, { backgroundColor: '#E22829' }, '#ffffff'],
  [Label.status.BAN, { backgroundColor: '#E8E8E8' }, '#999'],
  [Label.status.EMPTY, { backgroundColor: 'transparent', borderWidth: 1, borderColor: '#999' }, '#666666'],
  ['unknown', { backgroundColor: '#E8E8E8' }, '#ffffff'],
])('a label of status %s', (status, box, color) => {
  render(<Label status={status} text="状态" />);
  const text = screen.getByText('状态');
  expect(StyleSheet.flatten(text.props.style)).toMatchObject({ color });
  // The root of the drawing is the label's box; the colour of the letters was checked on the text
  // inside it.
  expect(StyleSheet.flatten((screen.toJSON() as any).props.style)).toMatchObject(box);
});

test('a tag hands back what it was given; a disabled button ignores presses', () => {
  const choose = jest.fn();
  const press = jest.fn();
  render(
    <View>
      <TagView id={7} title="党课" selected onPress={choose} />
      <BigButton title="提交" disabled onPress={press} />
    </View>,
  );
  fireEvent.press(screen.getByText('党课'));
  // TagView never reads id itself, yet the owner gets it back. Only a part is compared, because
  // onPress is among the returned properties too.
  expect(choose).toHaveBeenCalledWith(expect.objectContaining({ id: 7, title: '党课', selected: true }));
  fireEvent.press(screen.getByText('提交'));
  expect(press).not.toHaveBeenCalled();
});

test('the place of a picture is coloured until it has come', () => {
  const handLoad = jest.fn();
  render(<LoadAwareImage testID="picture" source={picture} style={{ width: 40, height: 40 }} handLoad={handLoad} />);
  // Reads the drawing afresh at each call, since the colour changes with the load event.
  const fill = () => StyleSheet.flatten((screen.toJSON() as any).props.style).backgroundColor;
  expect(fill()).toBe('#ddd');
  fireEvent(screen.getByTestId('picture'), 'load');
  expect(fill()).toBe('transparent');
  expect(handLoad).toHaveBeenCalledTimes(1);
});
