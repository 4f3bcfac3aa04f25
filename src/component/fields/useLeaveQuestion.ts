import { useCallback, useEffect, useRef } from 'react';
import { usePageNavigation } from '../../navigation/PageContext';
import { ask } from '../popups/ask';

/**
 * Asks before the page is left, by whatever way, while `unsaved` answers true. What comes back leaves without a question,
 * for when everything has been sent.
 */
export function useLeaveQuestion(
  unsaved: () => boolean,
  title = '是否退出',
  message = '退出将不保存!',
  onStay?: () => void,
): () => void {
  const navigation = usePageNavigation();
  const done = useRef(false);
  useEffect(() =>
    navigation.addListener('beforeRemove', (event) => {
      if (done.current || !unsaved()) return;
      event.preventDefault();
      ask(title, message, [
        { text: '确定', onPress: () => navigation.dispatch(event.data.action) },
        { text: '取消', style: 'cancel', onPress: onStay },
      ]);
    }),
  );
  return useCallback(() => {
    done.current = true;
    navigation.goBack();
  }, [navigation]);
}
