import { useEffect, useRef } from 'react';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import { failureText } from '~/core/request/failure';
import { wait } from '~/core/wait';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { TRIGGER_REFRESH_REDLIST } from '../circle/types';
import { publishPost, uploadMedia, type LocalMedia, type MediaKind, type ShareMediaRecord } from './api';
import { toPost, type Draft } from './post';
import type { useMedia } from './useMedia';

type Media = Pick<ReturnType<typeof useMedia>, 'files' | 'kind' | 'isWhole' | 'showWork'>;

const blank = new Error('请输入内容！');
const onFailure = (error: unknown) => Toast.fail(failureText(error), error === blank ? 1 : undefined);

/** Until the keyboard has gone; it may still finish a word. */
const pause = 500;

/** Sends the post and closes the page. Whatever fails leaves all that was entered; any other way out asks first. */
export function usePublish(draft: Draft, media: Media) {
  const navigation = usePageNavigation();
  const latest = useRef({ draft, media });
  useEffect(() => {
    latest.current = { draft, media };
  });
  const uploaded = useRef<{ files: LocalMedia[]; records: ShareMediaRecord[] }>(undefined);
  const leave = useLeaveQuestion(() => true, '是否退出', '退出将不保存结果！');

  /** When only the post itself failed, the files are there already. */
  const upload = async (files: LocalMedia[], kind: MediaKind) => {
    if (uploaded.current?.files !== files) uploaded.current = { files, records: await uploadMedia(files, kind) };
    return uploaded.current.records;
  };

  const send = async () => {
    await wait(pause);
    const { draft: post, media: held } = latest.current;
    if (!post.message.trim()) throw blank;
    const figureQOS = held.kind ? await upload(held.files, held.kind) : [];
    if (!navigation.isOpen()) throw new Error('已取消发布');
    await publishPost({ ...toPost(post), figureQOS });
  };

  const running = useRef(false);
  const publish = async (): Promise<void> => {
    if (running.current) return;
    running.current = true;
    media.showWork(); // a notice may have taken away what says that a film is being prepared
    // Another page may lie above this one by then.
    const isWhole = (await media.isWhole()) && navigation.isOpen();
    if (isWhole && (await sent('发布中...', send, '发布成功', { isNew: navigation.state.key, onFailure }))) {
      void store.dispatch(loadAsync(TRIGGER_REFRESH_REDLIST));
      leave();
    }
    running.current = false;
  };
  return { publish, isSending: () => running.current };
}
