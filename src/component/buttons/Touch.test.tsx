import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { RequestError } from '~/core/request/failure';
import { Toast } from '../LGWidget/Toast';
import { Touch } from './Touch';

test('two taps send once, and the user is told what that failed with', async () => {
  const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});
  let refuse!: (error: Error) => void;
  const send = jest.fn(() => new Promise((_resolve, reject) => (refuse = reject)));
  render(<Touch accessibilityLabel="发送" onPress={send} />);
  fireEvent.press(screen.getByLabelText('发送'));
  fireEvent.press(screen.getByLabelText('发送'));
  expect(send).toHaveBeenCalledTimes(1);
  await act(async () => refuse(new RequestError('活动已经结束')));
  expect(fail.mock.calls).toEqual([['活动已经结束']]);
  fireEvent.press(screen.getByLabelText('发送'));
  expect(send).toHaveBeenCalledTimes(2);
  await act(async () => refuse(new RequestError('')));
});
