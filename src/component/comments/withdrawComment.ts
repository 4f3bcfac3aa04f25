import { shieldComment } from '~/service/comments/api';
import { ask } from '../popups/ask';
import { sent } from '../sent';

/** Asks first; `onDone` runs when it has gone. */
export function confirmDeletion(remove: () => Promise<unknown>, onDone: () => void): void {
  const act = async () => {
    if (await sent('', remove, '删除成功！', { seconds: 1 })) onDone();
  };
  ask('确认删除？', '', [
    { text: '取消', style: 'cancel' },
    { text: '删除', style: 'destructive', onPress: act },
  ]);
}

export const withdrawComment = (contentId: string, id: string, onDone: () => void): void =>
  confirmDeletion(() => shieldComment(contentId, id), onDone);
