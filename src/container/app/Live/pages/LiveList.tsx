/*
 * Shows a list of live broadcasts, with a way to announce a new one from the bar above it. The
 * list takes its source from `broadcasts()` and hands each record to `LiveListItem`, which draws
 * date, subject, place and the tag that `liveTag` picks for the status. A tap on a row opens the
 * detail page with the record's id and subject, so that page has a title to start with.
 */
import { StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { IconButton } from '~/component/buttons/IconButton';
import { RefreshList } from '~/component/lists/RefreshList';
import { IconFont } from '~/component/pictures/IconFont';
import { DateBlock } from '~/component/rows/DateBlock';
import { TouchRow } from '~/component/rows/TouchRow';
import { StatusTag } from '~/component/status/StatusTag';
import { isAfterSending } from '~/core/tapGuard';
import type { PageProps } from '~/navigation/navigation.types';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import { broadcasts, type LiveRecord } from '../api';
import { liveTag } from '../states';

/**
 * The row does not navigate itself: the page passes `onPress`, so the target stays in one place.
 * An empty or missing location shows as `--`.
 */
const LiveListItem = ({ item, onPress }: { item: LiveRecord; onPress: () => void }) => (
  <TouchRow style={styles.row} onPress={onPress}>
    <DateBlock time={item.startDate} />
    <View style={styles.texts}>
      <Text style={styles.subject} numberOfLines={lines(2)}>
        {item.subject}
      </Text>
      <Text style={themeText.fact}>地点：{item.location || '--'}</Text>
      <View style={styles.foot}>
        <IconFont name="video" size={18} />
        <StatusTag state={liveTag(item)} />
      </View>
    </View>
  </TouchRow>
);

/** Live broadcasts outside activities. */
export default function LiveList({ navigation, params }: PageProps<'LiveList'>) {
  // `||` lets an empty title fall back to the default too. The plus button navigates only when
  // `isAfterSending()` gives a falsy value; otherwise the tap ends there.
  return (
    <>
      <NavBar
        title={params.title || '视频直播'}
        rightComponent={
          <IconButton
            icon="plus"
            size={20}
            label="发布直播"
            onPress={() => isAfterSending() || navigation.navigate('PublishLive')}
          />
        }
      />
      <RefreshList
        {...broadcasts()}
        renewsOnReturn
        renderItem={({ item }) => (
          <LiveListItem
            item={item}
            onPress={() => navigation.navigate('LiveDetail', { id: item.id, title: item.subject })}
          />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: themeVars.space_lg,
    paddingVertical: themeVars.space_lg,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  texts: { flex: 1, gap: themeVars.space_sm },
  subject: { ...themeText.title, lineHeight: 24, fontWeight: '600' },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
