import { isUnread } from '~/core/tapGuard';
import { ask } from './ask';

/**
 * Does what can't be taken back. A tap that hits what has just come under the finger may be meant for it or for what lay
 * there before: then the user is asked first.
 */
export const ifMeant = (question: string, act: () => unknown): unknown =>
  isUnread()
    ? ask('提示信息', question, [
        { text: '确定', onPress: act },
        { text: '取消', style: 'cancel' },
      ])
    : act();
