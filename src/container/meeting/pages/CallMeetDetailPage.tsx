/*
 * Loads one meeting by its id and shows its details under a stage with the button that leads into
 * the room. The button and the details wait for the record, while the bar with the way back is
 * there from the start and stays when loading fails. Whoever created the meeting also gets a menu
 * that opens the form for changes.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BackButton } from '~/component/bars/BackButton';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { Action } from '~/component/popups/Action';
import { ifMeant } from '~/component/popups/ifMeant';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { callOnceInInterval } from '~/core/tapGuard';
import type { PageProps } from '~/navigation/navigation.types';
import { host } from '~/platform/host';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import { meeting } from '../api';
import { MeetingDetails } from '../components/MeetingDetails';

/** One video meeting, and the way into it. */
export default function CallMeetDetailPage({ navigation, params: { id } }: PageProps<'CallMeetDetailPage'>) {
  const window = useWindowDimensions();
  const ownId = useStoreState(({ myMes }) => myMes.id);
  const found = useRecord(() => meeting(id), { shows: 'meeting' });
  // Waits for the user's own id as well. Without it, a record that has no `createdBy` would equal
  // the missing id and pass for the user's own.
  const record = found.status === 'success' && ownId ? found.record : undefined;
  const isOwn = !!record && record.createdBy === ownId;
  // The menu closes over the record on show and hands it to the form, which doesn't load it again.
  const more = () =>
    Action.showActionSheetWithOptions({ options: ['会议修改', '取消'], cancelButtonIndex: 1 }, (choice) => {
      // Choice 0 is the change and 1 the cancel button, so the order of `options` matters. The
      // check of `record` is for the type: the menu's button shows only when there is one.
      if (choice === 0 && record) navigation.navigate('CallMeetUpdatePage', { detailData: record });
    });
  // The native side takes one JSON string. `joinType` tells this way in from joining by number,
  // which sends "call".
  const enter = () => {
    const activityDetail = { ...record, joinType: 'detail' };
    host.RTModule.RNOpenCallMeeting(JSON.stringify({ activityDetail }));
  };
  return (
    <View style={styles.page}>
      <View style={[styles.stage, { minHeight: coverHeight(window, 375 / 224) }]}>
        {record && (
          // the others see and hear him at once: a row that is tapped twice must not bring him in
          <Touch
            accessibilityLabel="进入会议"
            onPress={() => ifMeant('确定进入会议？', () => callOnceInInterval(enter))}
          >
            <IconFont name="play" size={56} color={themeVars.color_fill} />
          </Touch>
        )}
        <View style={styles.bar}>
          <BackButton onPress={() => navigation.goBack()} />
          {isOwn && <IconButton icon="more" label="更多" onPress={more} />}
        </View>
      </View>
      <RequestStatusView {...found.view}>
        {record && <MeetingDetails record={record} isOwn={isOwn} />}
      </RequestStatusView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  stage: { alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_stage },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
});
