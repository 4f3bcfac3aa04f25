import { useEffect, useMemo, useRef, type RefObject } from 'react';
import { useDiscussInput } from '~/component/comments/useDiscussInput';
import { Toast } from '~/component/LGWidget/Toast';
import type { RefreshListHandle } from '~/component/lists/RefreshList';
import { surely } from '~/core/surely';
import { removeFlaseListRepeatData } from '~/core/timeUtils';
import { addPostComment, getPost, likePost, type ShareMessageRecord } from './api';

/** A post as a list holds it. */
export type PostRow = ShareMessageRecord & { key: string };

export const toRow = (post: ShareMessageRecord): PostRow => ({ ...post, key: post.id });

export interface CommentTarget {
  placeholder: string;
  messageId: string;
  /** The comment that is answered; empty for the post itself. */
  parentId: string;
}

/** What a row asks the list that holds it to do. */
export interface PostActions {
  onLike: (post: ShareMessageRecord) => void;
  onDiscuss: (target: CommentTarget) => void;
  /** Asks the server for the post anew. */
  refreshItem: (messageId: string) => Promise<void>;
  onDeleted: (messageId: string) => void;
  /** It may have been deleted already. */
  onRefusal: () => void;
}

/** All open lists of posts: what happens to a post in one of them shows in the others as well. */
const lists = new Set<(messageId: string, post?: ShareMessageRecord) => void>();
const showEverywhere = (messageId: string, post?: ShareMessageRecord) =>
  lists.forEach((change) => change(messageId, post));

/** Questions for one post alone, counted, and the one whose answer each post shows: an older answer never replaces a newer one. */
let asked = 0;
const shown = new Map<string, number>();

/** For whoever asks for a post now: what comes back shows the answer in all lists. */
export function askingFor(messageId: string): (post: ShareMessageRecord) => void {
  const turn = ++asked;
  return (post) => {
    if (turn < (shown.get(messageId) ?? 0)) return;
    shown.set(messageId, turn);
    showEverywhere(messageId, post);
  };
}

export function usePostActions(list: RefObject<RefreshListHandle<PostRow> | null>): PostActions {
  const write = useDiscussInput();
  const liking = useRef(new Set<string>());
  useEffect(() => {
    /** Without the post it has been deleted. */
    const change = (messageId: string, post?: ShareMessageRecord) => {
      const rows = removeFlaseListRepeatData(list.current?.getDataSource() ?? []);
      const place = rows.findIndex(({ id }) => id === messageId);
      if (place < 0) return;
      if (post) list.current?.refreshItem(place, toRow(post));
      else list.current?.removeItem(place);
    };
    lists.add(change);
    return () => void lists.delete(change);
  }, [list]);
  return useMemo(() => {
    const refreshItem = async (messageId: string) => {
      const show = askingFor(messageId);
      const post = await surely(() => getPost(messageId)).catch(() => undefined); // the row then stays as it is
      if (post) show(post);
    };

    return {
      refreshItem,
      async onLike({ id, like }) {
        if (liking.current.has(id)) return;
        liking.current.add(id);
        try {
          await likePost(id, !like);
          await refreshItem(id);
        } catch {
          // The post shows what the server knows.
        }
        liking.current.delete(id);
      },
      onDiscuss: ({ placeholder, messageId, parentId }) =>
        write({
          about: `${messageId} ${parentId}`,
          placeholder,
          sendTitle: '评论',
          async send(content) {
            // also when the reply was lost
            await addPostComment({ content, messageId, parentId }).finally(() => void refreshItem(messageId));
            Toast.success('发布成功！', 1);
          },
        }),
      onDeleted: (messageId) => showEverywhere(messageId),
      onRefusal() {
        // Alone on its page a post that is gone gives way to what the server says of it.
        const isAlone = list.current?.getDataSource().length === 1;
        list.current?.refresh(!isAlone, isAlone);
      },
    };
  }, [write, list]);
}
