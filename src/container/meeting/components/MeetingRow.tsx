/*
 * One row in a list of meetings: the date, the subject with the meeting's number, and a tag for
 * its state. Pressing it opens the details by `id` alone, so the record shown here isn't handed
 * on.
 */
import { StyleSheet, Text, View } from 'react-native';
import { DateBlock } from '~/component/rows/DateBlock';
import { TouchRow } from '~/component/rows/TouchRow';
import { StatusTag } from '~/component/status/StatusTag';
import { usePageNavigation } from '~/navigation/PageContext';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import type { DialRecord } from '../api';
import { meetingState } from '../states';

export const MeetingRow = ({ item }: { item: DialRecord }) => {
  const navigation = usePageNavigation();
  const { id, subject, meetingNumber, startDate, status } = item;
  // Whatever isn't "normal" is greyed, including a status that this code doesn't know.
  const off = status !== 'normal';
  // Can be empty, and then the row has no tag.
  const state = meetingState(item);
  return (
    <TouchRow style={styles.row} onPress={() => navigation.navigate('CallMeetDetailPage', { id })}>
      <DateBlock time={startDate} off={off} />
      <View style={styles.texts}>
        <Text style={[styles.subject, off && styles.off]} numberOfLines={lines(2)}>
          {subject}
        </Text>
        {!!meetingNumber && <Text style={themeText.fact}>会议ID:{meetingNumber}</Text>}
      </View>
      {state && <StatusTag state={state} />}
    </TouchRow>
  );
};

/**
 * `texts` takes the width that the date and the tag leave, so a long subject wraps instead of
 * pushing the tag out.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    paddingVertical: themeVars.space_lg,
    gap: themeVars.space_lg,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  texts: { flex: 1, gap: themeVars.space_md },
  subject: { ...themeText.title, lineHeight: 24 },
  off: { color: themeVars.color_text_light_grey, fontWeight: 'bold' },
});
