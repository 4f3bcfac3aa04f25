import { postComment } from '~/service/comments/api';
import { Toast } from '../LGWidget/Toast';
import { useDiscussInput } from './useDiscussInput';

/** Commenting on a content item: the function that comes back opens the popup for it. */
export function useNewFloor(id: string, type: string, onSent: () => void): () => void {
  const write = useDiscussInput(id);
  return () =>
    write({
      placeholder: '写评论',
      sendTitle: '发布',
      async send(content) {
        await postComment(id, { content, parentId: null, floorId: null, type });
        Toast.success('发布成功！', 1);
        onSent();
      },
    });
}
