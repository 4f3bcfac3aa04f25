/*
 * Maps a comment record onto the shared discussion row, formats its time, and hands a deletion
 * back to the caller with the comment's id.
 */
import { DiscussItem } from '~/component/comments/DiscussItem';
import { millToString } from '~/core/timeUtils';
import { useStoreState } from '~/store/store';
import type { ServiceCommentRecord } from '../api';

interface CommentProps {
  comment: ServiceCommentRecord;
  onDelete: (id: string) => unknown;
}

/** A comment; only its author can take it back. */
export function Comment({ comment: { id, userid, userName, avatar, content, createdAt }, onDelete }: CommentProps) {
  // Selected from the store, so ownership follows whichever user is current there.
  const isOwn = useStoreState(({ myMes }) => myMes.id) === userid;
  return (
    <DiscussItem
      name={userName}
      avatar={avatar ?? ''}
      message={content}
      time={millToString(createdAt) ?? ''}
      deleted={isOwn}
      onDelete={() => onDelete(id)}
    />
  );
}
