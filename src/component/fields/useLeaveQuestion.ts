import { useCallback, useEffect, useRef } from 'react';
import { usePageNavigation } from '~/navigation/PageContext';
import { Toast } from '../LGWidget/Toast';
import { ask } from '../popups/ask';
import { isSending } from '../sent';

/**
 * Asks before the page is left, by whatever way, while `unsaved` answers true; it hears which way that is. What comes back
 * leaves without a question, for when everything has been sent.
 */
export function useLeaveQuestion(
  unsaved: (way: { type: string; source?: string }) => boolean,
  title = '是否退出',
  message = '退出将不保存!',
): () => void {
  const navigation = usePageNavigation();
  const done = useRef(false);
  useEffect(() =>
    navigation.addListener('beforeRemove', (event) => {
      if (done.current || !unsaved(event.data.action)) return;
      event.preventDefault();
      // The dialog may still stand there when all has arrived: it must not say that it is lost.
      ask(title, Toast.isSending() || isSending() ? '正在提交，退出后仍可能提交成功' : message, [
        {
          text: '确定',
          onPress() {
            Toast.leave();
            navigation.dispatch(event.data.action);
          },
        },
        { text: '取消', style: 'cancel' },
      ]);
    }),
  );
  return useCallback(() => {
    done.current = true;
    navigation.goBack();
  }, [navigation]);
}
