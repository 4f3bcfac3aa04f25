/*
 * Joins a comment with its replies to a `CommentInput` at the foot. The bar is driven through its
 * ref: a null parent answers the comment itself, a reply's id answers that reply. Once something
 * is sent, the list loads anew through the ref shared with `FloorPage`.
 */
import { useCallback, useEffect, useRef } from 'react';
import { CommentInput, type CommentInputHandle } from '~/component/comments/CommentInput';
import type { RefreshListHandle } from '~/component/lists/RefreshList';
import type { PageProps } from '~/navigation/navigation.types';
import type { CommentType } from '~/service/comments/api';
import type { DiscussModel } from '~/service/comments/discussModel';
import { FloorPage, withFloor } from '../components/FloorPage';

/** A comment from `CommentList` with its replies. */
export default withFloor(function CommentDetails({ params }: PageProps<'CommentDetails'>) {
  const { contentId, id, type, name } = params.item;
  const list = useRef<RefreshListHandle<DiscussModel>>(null);
  const bar = useRef<CommentInputHandle>(null);

  // Refs of children are set before this effect runs, so the bar can open for writing as soon as
  // the page appears.
  useEffect(() => {
    if (params.reply) bar.current?.publishCommentWithParentID(null, `回复${name}`);
  }, [params.reply, name]);
  const answer = useCallback(
    (reply: DiscussModel) => bar.current?.publishCommentWithParentID(reply.id, `回复${reply.name}`),
    [],
  );

  return (
    <FloorPage params={params} list={list} onReply={answer}>
      <CommentInput
        ref={bar}
        id={contentId}
        floorId={id}
        type={type as CommentType}
        sendCommentSuccess={() => list.current?.refresh()}
      />
    </FloorPage>
  );
});
