/*
 * Tests what sent tells the user, what it answers and when it sends nothing, mostly with the real
 * toasts and layers on the screen. Promises that a test settles by hand hold a sending under way
 * while it is looked at. The list of unclear sendings belongs to the module, so it outlives a
 * single test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Alert } from 'react-native';
import { RequestError } from '~/core/request/failure';
import { PrimaryButton } from './buttons/PrimaryButton';
import { Toast } from './LGWidget/Toast';
import { WindowLayers } from './LGWidget/Window';
import { isSending, sent } from './sent';

/**
 * The server's answer inside makes this a refusal. The lost case below has the same class without
 * an answer, and so asks for no renewal.
 */
const refusal = new RequestError('该文件已处理', { res: { errorMsg: '该文件已处理' } });

test.each([
  ['taken', async () => 'id', '发布成功！', true, 0],
  ['refused, so that the page asks how its record stands', () => Promise.reject(refusal), '该文件已处理', false, 1],
  ['lost', () => Promise.reject(new RequestError('网络连接失败!')), '网络连接失败!', false, 0],
  ['broken', () => Promise.reject(new TypeError('x of undefined')), '网络异常，请稍后重试', false, 0],
])('what is sent is %s: told, and answered', async (_how, send, told, isTaken, renewals) => {
  const renew = jest.fn();
  let answer: boolean | undefined;
  let settle = () => {};
  // Waits for settle and only then takes the outcome of the case, so the mask can be seen first.
  const asked = jest.fn(() => new Promise<void>((resolve) => (settle = resolve)).then(send));
  const press = async () => {
    answer = await sent('正在发布...', asked, '发布成功！', { onRefusal: renew });
  };
  render(
    <>
      <PrimaryButton title="发布" onPress={press} />
      <WindowLayers />
    </>,
  );
  // Two taps in a row: the second finds the first still under way, and asked is called once.
  fireEvent.press(screen.getByText('发布'));
  await act(async () => fireEvent.press(screen.getByText('发布')));
  screen.getByText('正在发布...');
  await act(async () => settle());
  expect(asked).toHaveBeenCalledTimes(1);
  screen.getByText(told);
  expect(screen.queryByText('正在发布...')).toBeNull();
  expect([answer, renew.mock.calls.length]).toEqual([isTaken, renewals]);
});

test('without words to wait with nothing lies over the page', async () => {
  render(<WindowLayers />);
  let settle = () => {};
  const answer = sent(undefined, () => new Promise<void>((resolve) => (settle = resolve)), '审批成功');
  await act(async () => {});
  // Without a waiting text there is no mask, yet the sending still counts as under way.
  expect(Toast.isWaiting()).toBe(false);
  expect(isSending()).toBe(true);
  await act(async () => settle());
  expect(await answer).toBe(true);
  screen.getByText('审批成功');
});

test('a comment that may have arrived is asked about under its own post, whatever was sent about others', async () => {
  // Dismisses the dialog at once without an answer, which has to count as a no.
  const alert = jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, _answers, options) => {
    options!.onDismiss!(); // another dialog has taken its place
  });
  const lost = Object.assign(new RequestError('网络连接失败!'), { isUnclear: true });
  // Fails unclearly and so notes the word 'first'. The success under 'second' clears only its own
  // word, so the next try under 'first' has to ask.
  await sent(undefined, () => Promise.reject(lost), undefined, { isNew: 'first' });
  expect(await sent(undefined, async () => {}, undefined, { isNew: 'second' })).toBe(true);
  expect(alert).not.toHaveBeenCalled();
  const again = jest.fn();
  expect(await sent(undefined, again, undefined, { isNew: 'first' })).toBe(false);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(again).not.toHaveBeenCalled();
});

test('a slow second tap sends nothing with the button that does something else by then; the next one does', async () => {
  const done: string[] = [];
  function Step() {
    const [place, setPlace] = useState(0);
    const title = ['发布任务', '完成任务'][place]!;
    const press = async () => {
      if (await sent(undefined, async () => done.push(title))) setPlace(1);
    };
    return <PrimaryButton title={title} from={place} onPress={press} />;
  }
  // The clock is set by hand: the tap at 10 s sends and turns the button into the next step, the
  // one at 11 s is held back as too soon, and the one at 12 s counts.
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  render(<Step />);
  const tap = async (title: string, at: number) => {
    now.mockReturnValue(at);
    await act(async () => fireEvent.press(screen.getByText(title), { nativeEvent: { pageX: 195, pageY: 700 } }));
    // A turn of the real timers lets the sending end and the button take its new title before the
    // next tap.
    await act(() => new Promise((resolve) => setTimeout(resolve)));
  };
  await tap('发布任务', 10_000);
  await tap('完成任务', 11_000);
  expect(done).toEqual(['发布任务']);
  await tap('完成任务', 12_000);
  expect(done).toEqual(['发布任务', '完成任务']);
  now.mockRestore();
});
