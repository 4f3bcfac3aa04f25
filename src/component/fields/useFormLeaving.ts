import { useRef } from 'react';
import { noteSent } from '~/core/tapGuard';
import { ask } from '../popups/ask';
import { useLeaveQuestion } from './useLeaveQuestion';

/**
 * For forms whose arrow in the bar asks in words of its own. Without `unsaved` they ask also while nothing has been entered.
 */
export function useFormLeaving(unsaved = () => true) {
  const sent = useRef(false);
  const close = useLeaveQuestion(() => !sent.current && unsaved(), '是否退出？', '退出将不保存结果');
  return {
    /**
     * Once all is sent: nothing is asked any more, and the page closes after so many ms. It answers then: the button that
     * returns this stays deaf until its page has gone.
     */
    leave(after: number): Promise<void> {
      sent.current = true;
      return new Promise((resolve) =>
        setTimeout(() => {
          close();
          noteSent(); // what lies there now was not meant by who still taps on the button
          resolve();
        }, after),
      );
    },
    askToLeave() {
      if (sent.current || !unsaved()) return close();
      return ask('是否退出', '退出将不保存结果！', [
        { text: '确定', onPress: close },
        { text: '取消', style: 'cancel' },
      ]);
    },
  };
}
