import { ask } from '../popups/ask';
import { useEffect } from 'react';
import { usePageNavigation } from '../../navigation/PageContext';

/** Asks before the page is left, by whatever way, while `unsaved` answers true. */
export function useLeaveQuestion(
  unsaved: () => boolean,
  title = '是否退出',
  message = '退出将不保存!',
  onStay?: () => void,
): void {
  const navigation = usePageNavigation();
  useEffect(() =>
    navigation.addListener('beforeRemove', (event) => {
      if (!unsaved()) return;
      event.preventDefault();
      ask(title, message, [
        { text: '确定', onPress: () => navigation.dispatch(event.data.action) },
        { text: '取消', style: 'cancel', onPress: onStay },
      ]);
    }),
  );
}
