/*
 * Shows one row for each notice source, with its icon, text, day and a dot for unread notices, and
 * opens that source's own list on a tap. The rows come from noticeSources, whose result is spread
 * into RefreshList, so this page keeps no copy of them. The button in the bar marks everything as
 * read through PushManager and then reloads the list by its ref.
 */
import { useCallback, useRef } from 'react';
import { Image, StyleSheet, Text, View, type ImageSourcePropType, type ListRenderItemInfo } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { isHeldBack } from '~/component/isHeldBack';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { ListItem } from '~/component/rows/ListItem';
import { UnreadDot } from '~/component/rows/UnreadDot';
import { look } from '~/container/information/look';
import { millToDay } from '~/core/timeUtils';
import { PushManager } from '~/messaging/PushManager';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { noticeSources, type NoticeSourceSummary } from '../api';

/**
 * Keyed by the source of a row. React Native bundles images by literal require paths, so a new
 * source needs an entry here; until then renderItem falls back to message.png.
 */
const icons: Record<string, ImageSourcePropType> = {
  XXKS: require('~/images/notification/XXKS.png'),
  ACTIVITY: require('~/images/notification/ACTIVITY.png'),
  PAY: require('~/images/notification/PAY.png'),
  NOTICE: require('~/images/notification/NOTICE.png'),
  MAIL: require('~/images/notification/MAIL.png'),
  DYHZ: require('~/images/notification/DYHZ.png'),
  GRID: require('~/images/notification/GRID.png'),
  PLAN: require('~/images/notification/PLAN.png'),
  TASK: require('~/images/notification/TASK.png'),
  WXY: require('~/images/notification/WXY.png'),
};

/** What each source has to tell, from server 1.9.0 on. */
export default function V19UserNotificationTypeList({ navigation }: PageProps<'V19UserNotificationTypeList'>) {
  const list = useRef<RefreshListHandle<NoticeSourceSummary>>(null);

  const readAll = useSingleRun(async () => {
    if (isHeldBack()) return;
    try {
      // Awaited so that the list is asked for again only after the marking has gone through; an
      // earlier refresh could still bring the old dots.
      await PushManager.readAll();
    } catch {
      return; // what is unread stays so
    }
    // The ref is empty if the page was closed during the request, hence the optional call.
    list.current?.refresh(true);
  });

  // Keeps its identity between drawings unless navigation changes. The "!!" before unRead matters
  // should it be a count: a bare 0 would otherwise be rendered outside a Text, which React Native
  // rejects.
  const renderItem = useCallback(
    ({ item: { source, topicName, content, createdAt, unRead } }: ListRenderItemInfo<NoticeSourceSummary>) => (
      <ListItem
        leftComponent={
          <View style={styles.icon}>
            <Image source={icons[source] ?? require('~/images/notification/message.png')} />
            {!!unRead && <UnreadDot style={styles.dot} />}
          </View>
        }
        title={topicName}
        titleStyle={styles.title}
        titleNumberOfLines={1}
        topRightComponent={<Text style={styles.time}>{millToDay(createdAt)}</Text>}
        subTitle={content}
        subTitleStyle={themeText.fact}
        onPress={() => navigation.navigate('V19UserNotificationList', { source, title: topicName })}
      />
    ),
    [navigation],
  );

  return (
    <>
      <NavBar title="消息中心" rightTitle="全部已读" rightOnPress={() => void readAll()} />
      <RefreshList {...noticeSources()} ref={list} renderItem={renderItem} renewsOnReturn />
    </>
  );
}

const styles = StyleSheet.create({
  icon: { width: 44, height: 44, marginRight: themeVars.space_lg },
  dot: { position: 'absolute', top: 0, right: 0 },
  title: { ...themeText.title, fontWeight: 'bold' },
  time: { ...themeText.fact, marginLeft: themeVars.space_md, color: look.aside },
});
