import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Window, WindowLayers, WindowLevel } from '.';

test('an element that cannot be drawn takes nothing else away', () => {
  const noise = jest.spyOn(console, 'error').mockImplementation(() => {});
  render(<WindowLayers />);
  act(() => Window.addWindow(<Text>popup</Text>, WindowLevel.NORMAL));
  act(() => Window.addWindow(<Text>{{ code: 1 } as any}</Text>, WindowLevel.TOAST));
  expect(screen.getByText('popup')).toBeTruthy();
  act(() => Window.addWindow(<Text>next</Text>, WindowLevel.TOAST));
  expect(screen.getByText('next')).toBeTruthy();
  noise.mockRestore();
});
