import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { CommentType, postComment } from '~/service/comments/api';
import { leaveDiscussNum, readDiscussNum, useDiscussNum } from '~/service/comments/discussNum';
import { store } from '~/store/store';
import { Toast } from '../LGWidget/Toast';
import { CommentToolbar, type CommentToolbarProps } from './CommentToolbar';
import { answerTo, useDiscussInput } from './useDiscussInput';

export interface CommentInputHandle {
  /** Opens the popup for a reply; the target stays until something has been sent. */
  publishCommentWithParentID(parentId: string | null, hint?: string): void;
}

interface CommentInputProps extends CommentToolbarProps {
  ref?: Ref<CommentInputHandle>;
  /** The content item. */
  id: string;
  /** What is written here answers this floor. */
  floorId?: string;
  type?: CommentType;
  /** Of the content item; heads the list of its comments. */
  title?: string;
  /** Sets the store's count back to 0 when the bar goes away. */
  clear?: boolean;
  sendTitle?: string;
  sendCommentSuccess?: () => void;
}

/** The comment bar of a content item, with all that belongs to it: popup, sending and the count. */
export function CommentInput({
  ref,
  id,
  floorId,
  type = CommentType.CMS,
  title,
  clear = false,
  placeholder = '写评论',
  sendTitle = '评论',
  sendCommentSuccess,
  ...toolbar
}: CommentInputProps) {
  const discussNum = useDiscussNum(id);
  const write = useDiscussInput();
  const reply = useRef<{ parentId: string | null; hint: string }>({ parentId: null, hint: '' });

  useEffect(() => {
    void readDiscussNum(id, type);
    return clear ? leaveDiscussNum : undefined;
  }, [id, type, clear]);

  const open = () => {
    const { parentId, hint } = reply.current;
    write({
      about: answerTo(id, floorId, parentId),
      placeholder: hint || placeholder,
      sendTitle,
      async send(content) {
        // the count also tells whether it has arrived when the reply was lost
        await postComment(id, { content, floorId, parentId, type }).finally(() => void readDiscussNum(id, type));
        reply.current = { parentId: null, hint: '' };
        Toast.success('发布成功！');
        sendCommentSuccess?.();
      },
    });
  };

  useImperativeHandle(ref, () => ({
    publishCommentWithParentID(parentId, hint = '') {
      reply.current = { parentId, hint };
      open();
    },
  }));

  return (
    <CommentToolbar
      placeholder={placeholder}
      commentNum={discussNum}
      showComments={() => store.getState().nav.navigate?.('CommentList', { title, id, type })}
      showSendComment={open}
      {...toolbar}
    />
  );
}
