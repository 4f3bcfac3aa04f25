import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { BackButton } from '~/component/bars/BackButton';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { IconFont } from '~/component/pictures/IconFont';
import { Action } from '~/component/popups/Action';
import { SectionCard } from '~/component/rows/SectionCard';
import { SelectCell } from '~/component/rows/SelectCell';
import { Fact } from '~/container/app/InnerActivity/detail/components/InfoParts';
import { shownTime } from '~/container/app/InnerActivity/detail/times';
import { failureText } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { host } from '~/platform/host';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import { meeting, type DialRecord } from '../api';
import { PasswordRow } from '../components/PasswordRow';
import { look } from '../look';
import { shortName } from '../plan';

/** One video meeting, and the way into it. */
export default function CallMeetDetailPage({ navigation, params: { id = '' } }: PageProps<'CallMeetDetailPage'>) {
  const window = useWindowDimensions();
  const ownId = useStoreState(({ myMes }) => myMes.id);
  const [record, setRecord] = useState<DialRecord>();
  const load = useCallback(async () => {
    try {
      const found = await meeting(id);
      if (found) setRecord({ ...found, joinType: 'detail' });
    } catch (error) {
      Toast.fail(failureText(error));
    }
  }, [id]);
  useEffect(() => void load(), [load]);
  if (!record || !ownId) return null;

  const { subject, meetingNumber, createdName, startDate, endDate, brief, password, controlPassword } = record;
  const isOwn = record.createdBy === ownId;
  const people = record.dialUserInfoVOS ?? [];
  const devices = record.orgDeviceVOS ?? [];
  const more = () =>
    Action.showActionSheetWithOptions({ options: ['会议修改', '取消'], cancelButtonIndex: 1 }, (choice) => {
      if (choice === 0)
        navigation.navigate('CallMeetUpdatePage', { detailData: record, refreshData: () => void load() });
    });
  return (
    <View style={styles.page}>
      <View style={[styles.stage, { minHeight: coverHeight(window, 375 / 224) }]}>
        <Touch
          accessibilityLabel="进入会议"
          onPress={() => host.RTModule.RNOpenCallMeeting(JSON.stringify({ activityDetail: record }))}
        >
          <IconFont name="play" size={56} color={themeVars.color_fill} />
        </Touch>
        <View style={styles.bar}>
          <BackButton onPress={() => navigation.goBack()} />
          {isOwn && <IconButton icon="more" label="更多" onPress={more} />}
        </View>
      </View>
      <ScrollView>
        <SectionCard style={styles.card}>
          <Text style={styles.subject}>{subject}</Text>
          <Text style={themeText.body} selectable>
            会议ID：{meetingNumber}
          </Text>
          <Fact icon="mine" label="发起人" value={createdName} />
          <Fact icon="clock" label="会议时间" value={`${shownTime(startDate)} 至 ${shownTime(endDate)}`} lines={2} />
        </SectionCard>
        <SectionCard style={[styles.card, styles.apart]}>
          <Text style={styles.heading}>活动简介</Text>
          <Text style={themeText.body}>{brief}</Text>
        </SectionCard>
        <PasswordRow title="参会密码" value={password} />
        {!!controlPassword && isOwn && <PasswordRow title="主持人密码" value={controlPassword} />}
        <View style={styles.apart}>
          {!!devices[0] && (
            <SelectCell
              title="互动设备"
              rightTitleNumberOfLines={2}
              value={`${shortName(devices[0].name)}等${devices.length}设备参加`}
              onPress={() => navigation.navigate('CallMeetMemberListPage', { type: 'device', members: devices })}
            />
          )}
          {!!people[0] && (
            <SelectCell
              title="互动人员"
              rightTitleNumberOfLines={2}
              value={`${shortName(people[0].userName)}等${people.length}人参加`}
              onPress={() => navigation.navigate('CallMeetMemberListPage', { type: 'person', members: people })}
            />
          )}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  stage: { alignItems: 'center', justifyContent: 'center', backgroundColor: look.stage },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  card: { gap: themeVars.space_lg },
  apart: { marginTop: 10 },
  subject: { ...themeText.title, fontSize: themeVars.font_size_nav_heading, fontWeight: 'bold' },
  heading: { ...themeText.title, fontWeight: 'bold' },
});
