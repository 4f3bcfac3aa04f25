/*
 * Presses rendered buttons to check that an action still on its way is not started again, that its
 * failure reaches the toast, and that a neighbour waits its turn. The promises are settled by
 * hand, so each test decides how long an action runs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { RequestError } from '~/core/request/failure';
import { Toast } from '../LGWidget/Toast';
import { ActionBar } from './ActionBar';
import { Touch } from './Touch';

test('two taps send once, and the user is told what that failed with', async () => {
  const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});
  // Assigned when `send` runs, so it can be called after the first press and no sooner.
  let refuse!: (error: Error) => void;
  const send = jest.fn(() => new Promise((_resolve, reject) => (refuse = reject)));
  render(<Touch accessibilityLabel="发送" onPress={send} />);
  fireEvent.press(screen.getByLabelText('发送'));
  fireEvent.press(screen.getByLabelText('发送'));
  expect(send).toHaveBeenCalledTimes(1);
  // The awaited `act` lets the run's `finally` free the control before the next press.
  await act(async () => refuse(new RequestError('活动已经结束')));
  expect(fail.mock.calls).toEqual([['活动已经结束']]);
  fireEvent.press(screen.getByLabelText('发送'));
  expect(send).toHaveBeenCalledTimes(2);
  // Ends the second run too, which clears its timer.
  await act(async () => refuse(new RequestError('')));
});

test('of two buttons that are pressed at once one does its work', async () => {
  let end!: () => void;
  const [save, publish] = [jest.fn(() => new Promise<void>((resolve) => (end = resolve))), jest.fn()];
  render(
    <ActionBar
      actions={[
        { title: '草稿', onPress: save },
        { title: '发送', onPress: publish },
      ]}
    />,
  );
  fireEvent.press(screen.getByText('草稿'));
  fireEvent.press(screen.getByText('发送'));
  expect(save).toHaveBeenCalledTimes(1);
  expect(publish).not.toHaveBeenCalled();
  await act(async () => end());
  fireEvent.press(screen.getByText('发送'));
  expect(publish).toHaveBeenCalledTimes(1);
});
