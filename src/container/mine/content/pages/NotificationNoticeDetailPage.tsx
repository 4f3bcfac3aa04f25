import { useEffect } from 'react';
import { LoadingView } from '~/component/status/LoadingView';
import type { PageProps } from '~/navigation/navigation.types';

/** By this name the whole app opens a notice; the news reader takes its place at once. */
export default function NotificationNoticeDetailPage({
  navigation,
  params: { id },
}: PageProps<'NotificationNoticeDetailPage'>) {
  useEffect(() => {
    navigation.replace('News', { title: '通知详情', id, replaceType: 'notiDetail' });
  }, [id, navigation]);
  return <LoadingView />;
}
