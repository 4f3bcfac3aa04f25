/*
 * Lays out one video meeting from the record it is given, without loading anything itself: subject
 * and number, who arranged it and when, the description, the passwords, and the devices and people
 * taking part. The caller decides through `isOwn` whether the host's password may be seen.
 * Pressing the row of devices or people opens a page with the full list.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Fact } from '~/component/rows/Fact';
import { SectionCard } from '~/component/rows/SectionCard';
import { SelectCell } from '~/component/rows/SelectCell';
import { shownTime } from '~/core/timeSpan';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { DialRecord } from '../api';
import { andOthers } from '../plan';
import { PasswordRow } from './PasswordRow';

/** What is known about a video meeting; whoever arranged it also sees how to lead it. */
export function MeetingDetails({ record, isOwn }: { record: DialRecord; isOwn: boolean }) {
  const navigation = usePageNavigation();
  // `password` gets its row for everyone, even when it is missing. `controlPassword` needs both a
  // value and `isOwn`.
  const { subject, meetingNumber, createdName, startDate, endDate, brief, password, controlPassword } = record;
  // A missing list counts as an empty one. Each row below needs a first member, because its text
  // starts with that name; an empty list therefore shows no row.
  const people = record.dialUserInfoVOS ?? [];
  const devices = record.orgDeviceVOS ?? [];
  // The counts include the member that is named: with three devices, the first name goes to
  // `andOthers` along with "3设备参加". The list pages get the members from this record as a param,
  // and `type` tells the two kinds apart.
  return (
    <ScrollView>
      <SectionCard style={styles.card}>
        <Text style={styles.subject}>{subject}</Text>
        <Text style={themeText.body} selectable>
          会议ID：{meetingNumber || '--'}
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
            value={andOthers(devices[0].name, `${devices.length}设备参加`)}
            onPress={() => navigation.navigate('CallMeetMemberListPage', { type: 'device', members: devices })}
          />
        )}
        {!!people[0] && (
          <SelectCell
            title="互动人员"
            rightTitleNumberOfLines={2}
            value={andOthers(people[0].userName, `${people.length}人参加`)}
            onPress={() => navigation.navigate('CallMeetMemberListPage', { type: 'person', members: people })}
          />
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: { gap: themeVars.space_lg },
  apart: { marginTop: 10 },
  subject: { ...themeText.title, fontSize: themeVars.font_size_nav_heading, fontWeight: 'bold' },
  heading: { ...themeText.title, fontWeight: 'bold' },
});
