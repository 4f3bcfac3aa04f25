/*
 * Joins a comment with its replies to a bar that opens an input popup. `comment` is the one way to
 * write: the bar and the `reply` param call it with null for the comment itself, a reply passes
 * its own id, and a sent text refreshes the list.
 */
import { useCallback, useEffect, useRef } from 'react';
import { DiscussBar } from '~/component/comments/DiscussBar';
import { answerTo, useDiscussInput } from '~/component/comments/useDiscussInput';
import { Toast } from '~/component/LGWidget/Toast';
import type { RefreshListHandle } from '~/component/lists/RefreshList';
import type { PageProps } from '~/navigation/navigation.types';
import { postComment } from '~/service/comments/api';
import type { DiscussModel } from '~/service/comments/discussModel';
import { FloorPage, withFloor } from '../components/FloorPage';

/** A comment from `CMSDiscussPage` or a course with its replies. */
export default withFloor(function DiscussDetail({ params }: PageProps<'DiscussDetail'>) {
  const { contentId, id: floorId, type } = params.item;
  const list = useRef<RefreshListHandle<DiscussModel>>(null);
  const write = useDiscussInput();

  /** Answers one of the replies, or else the comment itself. */
  const comment = useCallback(
    (parentId: string | null) =>
      write({
        about: answerTo(contentId, floorId, parentId),
        placeholder: '写评论',
        sendTitle: '发布',
        // Toast and refresh wait for the post to succeed. A failure is thrown on to the popup,
        // where the same text can be sent again.
        async send(content) {
          await postComment(contentId, { content, parentId, floorId, type });
          Toast.success('评论发布成功！', 1);
          list.current?.refresh();
        },
      }),
    [write, contentId, floorId, type],
  );
  // `comment` is memoised because a new function would run this effect again and reopen the popup.
  useEffect(() => {
    if (params.reply) comment(null);
  }, [params.reply, comment]);
  const answer = useCallback((reply: DiscussModel) => comment(reply.id), [comment]);

  return (
    <FloorPage params={params} list={list} onReply={answer}>
      <DiscussBar item={{ id: contentId }} type={type} showSendDiscuss={() => comment(null)} hideNum />
    </FloorPage>
  );
});
