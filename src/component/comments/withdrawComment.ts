import { ask } from '../popups/ask';
import { shieldComment } from '../../service/comments/api';
import { failureText } from '../../core/request/failure';
import { Toast } from '../LGWidget/Toast';

/** Asks first; `onDone` runs when the comment has gone. */
export function withdrawComment(contentId: string, id: string, onDone: () => void): void {
  const withdraw = async () => {
    try {
      await shieldComment(contentId, id);
    } catch (error) {
      Toast.fail(failureText(error));
      return;
    }
    Toast.success('删除成功！', 1);
    onDone();
  };
  ask('确认删除？', '', [
    { text: '取消', style: 'cancel' },
    { text: '删除', style: 'destructive', onPress: () => void withdraw() },
  ]);
}
