/*
 * Lists one source's notices as cards and opens the page of the one tapped. No case without a page
 * is handled here, since `v19PageOfNotice` falls back to the detail page.
 */
import { useCallback, useRef } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { PushManager } from '~/messaging/PushManager';
import type { PageProps } from '~/navigation/navigation.types';
import { PageRegistry } from '~/service/menus/PageRegistry';
import { noticeList, type NoticeRecord } from '../api';
import { NoticeCard } from '../components/NoticeCard';
import { v19PageOfNotice } from '../noticePage';

/** The notices of one source, from server 1.9.0 on. */
export default function V19UserNotificationList({ params: { source } }: PageProps<'V19UserNotificationList'>) {
  const list = useRef<RefreshListHandle<NoticeRecord>>(null);

  const renderItem = useCallback(({ item }: ListRenderItemInfo<NoticeRecord>) => {
    // Rows are not changed by hand here: the dot depends on the `status` that the refreshed list
    // brings, so the notice is reported as opened before the refresh is asked for.
    const open = () => {
      const { page, params } = v19PageOfNotice(item);
      PageRegistry.jumpForDetail(page, params, false);
      PushManager.openMessage(item);
      list.current?.refresh(true);
    };
    return <NoticeCard notice={item} onPress={open} />;
  }, []);

  return <RefreshList {...noticeList(source)} ref={list} renderItem={renderItem} renewsOnReturn />;
}
