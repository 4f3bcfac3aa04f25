import { useCallback, useEffect, useRef } from 'react';
import { usePageNavigation } from '~/navigation/PageContext';
import { Toast } from '../LGWidget/Toast';
import { ask } from '../popups/ask';
import { isSubmitting } from '../sent';

/** What each open page would lose if the user were signed out now. */
const losses = new Set<() => boolean>();

/** Whether a sign-out takes something along that a page would ask about. To the pages it is a way of its own: "SIGN_OUT". */
export const signOutLoses = (): boolean => [...losses].some((loses) => loses());

/** For what a sign-out would take along. */
export function useLoss(loses: () => boolean): void {
  useEffect(() => {
    losses.add(loses);
    return () => void losses.delete(loses);
  });
}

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
  useLoss(() => !done.current && navigation.isOpen() && unsaved({ type: 'SIGN_OUT' }));
  useEffect(() =>
    navigation.addListener('beforeRemove', (event) => {
      if (done.current || !unsaved(event.data.action)) return;
      event.preventDefault();
      // The dialog may still stand there when all has arrived: it must not say that it is lost.
      ask(
        title,
        isSubmitting() ? '正在提交，退出后仍可能提交成功' : message,
        [
          {
            text: '确定',
            onPress() {
              Toast.leave();
              navigation.dispatch(event.data.action);
            },
          },
          { text: '取消', style: 'cancel' },
        ],
        // a picker that has closed just now still passes for the page in front
        { page: navigation },
      );
    }),
  );
  return useCallback(() => {
    done.current = true;
    navigation.goBack();
  }, [navigation]);
}
