import { useEffect, useState } from 'react';
import { PushManager } from '~/messaging/PushManager';
import { useStoreState } from '~/store/store';
import { NoticeList } from '../components/NoticeList';
import { newComments, type ShareNoticeRecord } from '../shareNews';

const none: ShareNoticeRecord[] = [];

/** New comments that this phone counted itself; they are read once the page closes. */
export default function NewDiscuss() {
  const news = useStoreState(({ unreadMessage }) => unreadMessage[newComments]?.content as ShareNoticeRecord[]);
  // They stay here also when another such page, opened further on, has marked them as read.
  const [shown, setShown] = useState(none);
  if (news && news !== shown) setShown(news);
  useEffect(() => () => PushManager.clearMenuBadge(newComments), []);
  return <NoticeList news={news ?? shown} standard={require('~/images/head_88x88.png')} />;
}
