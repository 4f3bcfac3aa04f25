import { useRef } from 'react';
import { useLeaveQuestion } from '../../../../component/fields/useLeaveQuestion';
import { ask } from '../../../../component/popups/ask';
import { usePageNavigation } from '../../../../navigation/PageContext';

/** The forms of an activity ask before they are left, also while nothing has been entered. */
export function useFormLeaving() {
  const navigation = usePageNavigation();
  const done = useRef(false);
  useLeaveQuestion(() => !done.current, '是否退出？', '退出将不保存结果');
  const leave = () => {
    done.current = true;
    navigation.goBack();
  };
  const askToLeave = () =>
    ask('是否退出', '退出将不保存结果！', [
      { text: '确定', onPress: leave },
      { text: '取消', style: 'cancel' },
    ]);
  return { leave, askToLeave };
}
