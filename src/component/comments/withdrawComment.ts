import { shieldComment } from '~/service/comments/api';
import { ask } from '../popups/ask';
import { sent } from '../sent';

/** Asks first; `onDone` runs when it has gone, `onRefusal` when the server has said no: it may be gone already. */
export function confirmDeletion(remove: () => Promise<unknown>, onDone: () => void, onRefusal: () => unknown): void {
  const act = async () => {
    if (await sent('', remove, '删除成功！', { seconds: 1, onRefusal })) onDone();
  };
  ask('确认删除？', '', [
    { text: '取消', style: 'cancel' },
    { text: '删除', style: 'destructive', onPress: act },
  ]);
}

export const withdrawComment = (contentId: string, id: string, onDone: () => void, onRefusal: () => unknown): void =>
  confirmDeletion(() => shieldComment(contentId, id), onDone, onRefusal);
