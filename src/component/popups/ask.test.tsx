/*
 * Checks `ask` against a mocked `Alert.alert`, pressing buttons by calling the handlers that the
 * mock received. `ask` remembers questions in module variables that outlive a test, so the tests
 * use different titles.
 */
import { Alert } from 'react-native';
import { ask } from './ask';

test('two quick taps ask once; whoever has answered can be asked again', () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const remove = jest.fn();
  const question = () => ask('确认删除？', '', [{ text: '确定', onPress: remove }, { text: '取消' }]);
  question();
  question();
  expect(alert).toHaveBeenCalledTimes(1);
  alert.mock.calls[0]![2]![0]!.onPress!();
  expect(remove).toHaveBeenCalledTimes(1);
  // The answer has reset the time of the last question, so this one passes although far less than
  // 500 ms have gone by.
  question();
  expect(alert).toHaveBeenCalledTimes(2);
});

test('what the user has said yes to is not asked again while it is being done', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockClear();
  let end!: () => void;
  const remove = () => new Promise<void>((resolve) => (end = resolve));
  const question = () => ask('确认删除图片？', '', [{ text: '确定', onPress: remove }, { text: '取消' }]);
  question();
  alert.mock.calls[0]![2]![0]!.onPress!();
  question();
  expect(alert).toHaveBeenCalledTimes(1);
  end();
  // `ask` forgets the question in a `finally` callback, which runs only after the current code has
  // yielded.
  await new Promise(process.nextTick);
  question();
  expect(alert).toHaveBeenCalledTimes(2);
});

test('a remark that a server sends as a number is shown as a text, under a button in Chinese', () => {
  const alert = jest.spyOn(Alert, 'alert').mockClear();
  ask('请假理由', 120 as never);
  ask(0 as never);
  const button = expect.objectContaining({ text: '确定' });
  expect(alert.mock.calls.map(([title, message, buttons]) => [title, message, buttons])).toEqual([
    ['请假理由', '120', [button]],
    ['0', '', [button]],
  ]);
});
