/*
 * Makes the page that lists all comments on a service or an activity; the twin supplies the
 * requests, the page the list, the input and the deletion. Writing and deleting both end in a
 * refresh of the list through its ref. The factory belongs outside rendering, because each call
 * creates a new component type, which React would mount afresh.
 */
import { useCallback, useRef } from 'react';
import { CommentToolbar } from '~/component/comments/CommentToolbar';
import { useDiscussInput } from '~/component/comments/useDiscussInput';
import { Toast } from '~/component/LGWidget/Toast';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { sent } from '~/component/sent';
import { noData } from '~/component/status/noData';
import type { PageProps } from '~/navigation/navigation.types';
import type { ServiceCommentRecord } from '../api';
import { Comment } from '../components/Comment';
import type { Twin } from '../twins';

/** All that was said about it. */
export const commentListPage = (twin: Twin) =>
  function CommentList({ params: { id = '', disabledSendComment } }: PageProps<'VolunteerServiceCommentList'>) {
    const list = useRef<RefreshListHandle<ServiceCommentRecord>>(null);
    // The kind is part of the key, so a service and an activity with the same id stay apart.
    const write = useDiscussInput(`${twin.typeID} ${id}`);
    // The twin is fixed for this component and the list is reached through a ref, so the empty
    // dependency list captures nothing that goes stale.
    const remove = useCallback((comment: string) => {
      const reload = () => list.current?.refresh(true);
      // The row goes only after the server has accepted the deletion.
      const send = async () => {
        await twin.delComment(comment);
        list.current?.removeWhere((row) => row.id === comment);
        reload();
      };
      return sent('正在删除', send, '删除成功', { onFailure: () => Toast.fail('删除失败'), onRefusal: reload });
    }, []);
    const renderItem = useCallback(
      ({ item }: { item: ServiceCommentRecord }) => <Comment key={item.id} comment={item} onDelete={remove} />,
      [remove],
    );
    return (
      <>
        <RefreshList ref={list} {...twin.comments(id)} nodataImageSource={noData.comments} renderItem={renderItem} />
        {!disabledSendComment && (
          <CommentToolbar
            placeholder="写评论"
            showSendComment={() =>
              write({
                placeholder: '写评论',
                sendTitle: '评论',
                // When adding fails, the error passes to the caller, and neither the success
                // message nor the refresh is reached.
                async send(text) {
                  await twin.addComment(id, text);
                  Toast.success('评论成功');
                  list.current?.refresh(true);
                },
              })
            }
          />
        )}
      </>
    );
  };
