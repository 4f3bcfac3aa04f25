/*
 * Renders the overlay layers and changes them through `Window`, as callers outside React do. The
 * tests check that a layer's failure stays its own, and that a toast isn't bound to the page it
 * appeared over.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import type { PageNavigation } from '~/navigation/navigation.types';
import { setTopPage } from '~/navigation/topPage';
import { Window, WindowLayers, WindowLevel } from '.';

test('an element that cannot be drawn takes nothing else away', () => {
  // React reports the caught render error through `console.error`, which would clutter the test
  // output.
  const noise = jest.spyOn(console, 'error').mockImplementation(() => {});
  render(<WindowLayers />);
  act(() => Window.addWindow(<Text>popup</Text>, WindowLevel.NORMAL));
  // A plain object isn't a valid React child, so drawing this one throws.
  act(() => Window.addWindow(<Text>{{ code: 1 } as any}</Text>, WindowLevel.TOAST));
  expect(screen.getByText('popup')).toBeTruthy();
  act(() => Window.addWindow(<Text>next</Text>, WindowLevel.TOAST));
  expect(screen.getByText('next')).toBeTruthy();
  noise.mockRestore();
});

test('what concerns the whole app still answers when the page has gone over which it came', () => {
  const pageOf = (key: string) => ({ state: { key }, isOpen: jest.fn(() => true) }) as unknown as PageNavigation;
  const [first, second] = [pageOf('a'), pageOf('b')];
  const press = jest.fn();
  render(<WindowLayers />);
  act(() => setTopPage(first));
  act(() => Window.addWindow(<Touch accessibilityLabel="查看" onPress={() => press()} />, WindowLevel.TOAST));
  // The toast's layer hands down the current top page, so the press is judged by the second page.
  jest.mocked(first.isOpen).mockReturnValue(false);
  act(() => setTopPage(second));
  fireEvent.press(screen.getByLabelText('查看'));
  expect(press).toHaveBeenCalled();
});
