/*
 * Checks how the app's frame keeps clear of the phone's bars and keyboard, and whose colours lie
 * behind the bars. Insets come from a mock, the keyboard from the events a phone would send, and
 * the page in front from `setTopPage`; the result is read from the style of the outermost view.
 */
import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { setTopPage } from '~/navigation/topPage';
import { PhoneBars } from '~/platform/phoneBars';
import { themeVars } from '~/theme/theme';
import { AppFrame } from './AppFrame';
import { BarColours } from './BarColours';

const insets = (top: number, bottom: number) => ({ top, right: 0, bottom, left: 0 });
/**
 * The root has to be the view of `AppFrame`: a view drawn around it would hide the padding.
 */
const freeBelow = () => StyleSheet.flatten((screen.toJSON() as any).props.style).paddingBottom;

test.each([
  ['behind bars and keyboard', insets(24, 48), 300, 348],
  ['behind them, under a keyboard that floats', insets(24, 48), -48, 48],
  ['ending at them', insets(0, 0), 300, 0],
])('what the page leaves free in a window %s', (_window, bars, height, free) => {
  jest.mocked(useSafeAreaInsets).mockReturnValue(bars);
  render(
    <PhoneBars>
      <AppFrame>
        <Text>page</Text>
      </AppFrame>
    </PhoneBars>,
  );
  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height } }));
  // 300 + 48 = 348 behind the bars; a height of -48 counts as 0 and leaves the bar's 48; without
  // insets the keyboard adds nothing.
  expect(freeBelow()).toBe(free);
  act(() => DeviceEventEmitter.emit('keyboardDidHide', { endCoordinates: { height: 0 } }));
  expect(freeBelow()).toBe(bars.bottom);
});

test('the colours behind the bars are those of the page in front', () => {
  const reader = { state: { key: 'reader' } } as PageNavigation;
  const article = { state: { key: 'article' } } as PageNavigation;
  jest.mocked(useSafeAreaInsets).mockReturnValue(insets(24, 48));
  act(() => setTopPage(reader));
  render(
    <PhoneBars>
      <AppFrame>
        <BarColours top="#e00" />
        <PageContext.Provider value={reader}>
          <BarColours top="#212121" rest="#212121" />
        </PageContext.Provider>
      </AppFrame>
    </PhoneBars>,
  );
  const below = () => StyleSheet.flatten((screen.toJSON() as any).props.style).backgroundColor;
  expect(below()).toBe('#212121');
  act(() => setTopPage(article));
  // The remaining `BarColours` names no `rest`, so the default of the theme shows.
  expect(below()).toBe(themeVars.color_fill);
  // The page in front is kept outside the components and would outlast this test.
  act(() => setTopPage());
});
