/*
 * Drives real sheets through buttons and the window layers, with a faked clock, to check which
 * taps reach the callback.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { WindowLayers } from '../LGWidget/Window';
import { Action } from './Action';

const now = jest.spyOn(Date, 'now');
const press = async (target: ReturnType<typeof screen.getByText>, at: number) => {
  now.mockReturnValue(at);
  await act(async () => fireEvent.press(target, { nativeEvent: { pageX: 195, pageY: 700 } }));
  // Lets pending work run on a real timer before the next step looks at the screen.
  await act(() => new Promise((resolve) => setTimeout(resolve)));
};

test('a slow second tap leaves a sheet, but takes nothing away', async () => {
  now.mockReturnValue(0);
  const choose = jest.fn();
  const offer = (options: string[], destructiveButtonIndex?: number) =>
    Action.showActionSheetWithOptions({ options, destructiveButtonIndex }, choose);
  // The first sheet's destructive place of -1 equals the value reported on leaving, which must
  // still get through.
  render(
    <>
      <PrimaryButton title="更多" onPress={() => offer(['复制'], -1)} />
      <PrimaryButton title="退订课程" onPress={() => offer(['退订'], 0)} />
      <WindowLayers />
    </>,
  );
  await press(screen.getByText('更多'), 10_000);
  await press(screen.getByLabelText('关闭'), 11_000);
  expect(choose.mock.calls).toEqual([[-1]]);

  await press(screen.getByText('退订课程'), 20_000);
  await press(screen.getByText('退订'), 21_000);
  // Still only the call from the first sheet: the tap one second after opening was held back, and
  // the sheet stayed for the one at 22 seconds.
  expect(choose).toHaveBeenCalledTimes(1);
  await press(screen.getByText('退订'), 22_000);
  expect(choose).toHaveBeenLastCalledWith(0);
});
