import { failureText } from '~/core/request/failure';
import { shieldComment } from '~/service/comments/api';
import { Toast } from '../LGWidget/Toast';
import { ask } from '../popups/ask';

/** Asks first; `onDone` runs when it has gone. */
export function confirmDeletion(remove: () => Promise<unknown>, onDone: () => void): void {
  const act = async () => {
    Toast.loading(''); // or it would be asked for twice
    try {
      await remove();
    } catch (error) {
      Toast.fail(failureText(error));
      return;
    }
    Toast.success('删除成功！', 1);
    onDone();
  };
  ask('确认删除？', '', [
    { text: '取消', style: 'cancel' },
    { text: '删除', style: 'destructive', onPress: act },
  ]);
}

export const withdrawComment = (contentId: string, id: string, onDone: () => void): void =>
  confirmDeletion(() => shieldComment(contentId, id), onDone);
