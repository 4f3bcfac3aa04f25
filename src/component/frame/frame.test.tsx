import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PhoneBars } from '~/platform/phoneBars';
import { AppFrame } from './AppFrame';

const insets = (top: number, bottom: number) => ({ top, right: 0, bottom, left: 0 });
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
  expect(freeBelow()).toBe(free);
  act(() => DeviceEventEmitter.emit('keyboardDidHide', { endCoordinates: { height: 0 } }));
  expect(freeBelow()).toBe(bars.bottom);
});
