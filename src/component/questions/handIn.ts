import { isUnread } from '~/core/tapGuard';
import { ask } from '../popups/ask';

/**
 * Hands in a paper that nothing refuses. Whoever leafs on may not have read that "下一题" has become "提交": he is asked first.
 */
export const handIn = (send: () => unknown): unknown =>
  isUnread()
    ? ask('提示信息', '确定提交？', [
        { text: '确定', onPress: send },
        { text: '取消', style: 'cancel' },
      ])
    : send();
