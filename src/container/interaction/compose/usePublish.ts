import { useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { TRIGGER_REFRESH_REDLIST } from '../circle/types';
import { publishPost, uploadMedia, type LocalMedia, type MediaKind, type ShareMediaRecord } from './api';
import { toPost, type Draft } from './post';
import type { useMedia } from './useMedia';

type Media = Pick<ReturnType<typeof useMedia>, 'files' | 'kind' | 'isWhole' | 'showWork'>;

const sending = '发布中...';
/** Until the keyboard has gone; it may still finish a word. */
const pause = 500;

/** Sends the post and closes the page. Whatever fails leaves all that was entered; any other way out asks first. */
export function usePublish(draft: Draft, media: Media) {
  const navigation = usePageNavigation();
  const latest = useRef({ draft, media });
  useEffect(() => {
    latest.current = { draft, media };
  });
  const running = useRef(false);
  const uploaded = useRef<{ files: LocalMedia[]; records: ShareMediaRecord[] }>(undefined);

  const leave = useLeaveQuestion(
    () => true,
    '是否退出',
    '退出将不保存结果！',
    () => (running.current ? Toast.loading(sending) : media.showWork()), // the back key has taken it away
  );
  useEffect(
    () => () => {
      if (running.current) Toast.leave();
    },
    [],
  );

  /** When only the post itself failed, the files are there already. */
  const upload = async (files: LocalMedia[], kind: MediaKind) => {
    if (uploaded.current?.files !== files) uploaded.current = { files, records: await uploadMedia(files, kind) };
    return uploaded.current.records;
  };

  const send = async () => {
    const { draft: post, media: held } = latest.current;
    if (!post.message.trim()) return Toast.fail('请输入内容！', 1);
    const figureQOS = held.kind ? await upload(held.files, held.kind) : [];
    if (!navigation.isOpen()) return undefined; // given up meanwhile
    await publishPost({ ...toPost(post), figureQOS });
    Toast.success('发布成功');
    void store.dispatch(loadAsync(TRIGGER_REFRESH_REDLIST));
    return leave();
  };

  const publish = async (): Promise<void> => {
    Toast.loading(sending);
    Keyboard.dismiss();
    if (running.current) return;
    running.current = true;
    try {
      if (!(await media.isWhole()) || !navigation.isOpen()) return;
      Toast.loading(sending); // in place of what was said of a film
      await new Promise((resolve) => setTimeout(resolve, pause));
      await send();
    } catch (error) {
      if (navigation.isOpen()) Toast.fail(failureText(error));
    } finally {
      running.current = false;
    }
  };
  return { publish, isSending: () => running.current };
}
