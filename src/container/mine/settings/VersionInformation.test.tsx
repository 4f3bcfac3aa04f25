import { fireEvent, render, screen } from '@testing-library/react-native';
import { settings } from '~/core/settings';
import type { PageNavigation } from '~/navigation/navigation.types';
import VersionInformation from './pages/VersionInformation';

jest.mock('~/platform/host', () => ({ host: {} }));

const navigate = jest.fn();
const open = () => render(<VersionInformation navigation={{ navigate } as unknown as PageNavigation} params={{}} />);
const tap = (strips: string) => {
  for (const strip of strips) fireEvent.press(screen.getByTestId(`strip-${strip}`, { includeHiddenElements: true }));
};

test('only the right taps from the first one on open the diagnostics', () => {
  settings.diagnosticsCode = '123321123';
  open();
  expect(screen.getByText('服务端版本：1.8.0')).toBeTruthy();
  expect(screen.getByText('APP版本：2.1.0.933   资源版本：v933')).toBeTruthy();
  tap('123321123');
  tap('123321123');
  expect(navigate.mock.calls).toEqual([['AppDebugInfo'], ['AppDebugInfo']]);
  tap('3');
  tap('123321123');
  expect(navigate).toHaveBeenCalledTimes(2);
  screen.unmount();
  open();
  tap('123321123');
  expect(navigate).toHaveBeenCalledTimes(3);
});
