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
  question();
  expect(alert).toHaveBeenCalledTimes(2);
});
