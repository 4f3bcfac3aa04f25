/*
 * Lists the published notices with title and time. A tap passes only the id to the detail page,
 * which then loads nothing itself but hands over to the news reader.
 */
import { useCallback } from 'react';
import { StyleSheet, type ListRenderItemInfo } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { ListItem } from '~/component/rows/ListItem';
import { millToString } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { noticeList, type NoticeListRecord } from '../api';

/** The notices that were published to everybody. */
export default function NotificationNoticeListPage({ navigation }: PageProps<'NotificationNoticeListPage'>) {
  // Kept between renders while navigation stays the same. A time that millToString cannot give as
  // text becomes an empty subtitle.
  const renderItem = useCallback(
    ({ item: { id, title, publishedAt } }: ListRenderItemInfo<NoticeListRecord>) => (
      <ListItem
        title={title}
        titleStyle={styles.title}
        subTitle={millToString(publishedAt) ?? ''}
        subTitleStyle={themeText.fact}
        onPress={() => navigation.navigate('NotificationNoticeDetailPage', { id })}
      />
    ),
    [navigation],
  );
  return <RefreshList {...noticeList()} renderItem={renderItem} />;
}

const styles = StyleSheet.create({ title: { lineHeight: 24, color: themeVars.color_text_base } });
