import { ask } from '../popups/ask';
import { useLeaveQuestion } from './useLeaveQuestion';

/** For forms that ask before they are left also while nothing has been entered; the bar's arrow asks in words of its own. */
export function useFormLeaving() {
  const leave = useLeaveQuestion(() => true, '是否退出？', '退出将不保存结果');
  const askToLeave = () =>
    ask('是否退出', '退出将不保存结果！', [
      { text: '确定', onPress: leave },
      { text: '取消', style: 'cancel' },
    ]);
  return { leave, askToLeave };
}
