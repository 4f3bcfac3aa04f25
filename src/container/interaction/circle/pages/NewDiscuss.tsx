import { useEffect } from 'react';
import { PushManager } from '~/messaging/PushManager';
import { useStoreState } from '~/store/store';
import { NoticeList } from '../components/NoticeList';
import { newComments, type ShareNoticeRecord } from '../shareNews';

const none: ShareNoticeRecord[] = [];

/** New comments that this phone counted itself; they are read once the page closes. */
export default function NewDiscuss() {
  const news = useStoreState(({ unreadMessage }) => unreadMessage[newComments]?.content as ShareNoticeRecord[]);
  useEffect(() => () => PushManager.clearMenuBadge(newComments), []);
  return <NoticeList news={news ?? none} standard={require('~/images/head_88x88.png')} />;
}
