/*
 * Loads the bookings that belong to a scanned venue code and shows each as a card with its sign-in
 * state. A tap hands the whole row on to VBSignDetailPage, which signs in without loading anything
 * itself. An empty answer shows a note in place of the list.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { NoContentView } from '~/component/status/NoContentView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { signList } from '../api';

/** The user's bookings of the venue whose code was scanned. */
export default function VBSignListPage({ navigation, params: { sn = '', code = '' } }: PageProps<'VBSignListPage'>) {
  // The subject "booking" is the one that signIn, applySpace and cancelBooking name as changed,
  // which ties this list to those requests. Until there is a record, rows is an empty array, so
  // the code below needs no check for undefined.
  const { record: rows = [], view } = useRecord(() => signList(sn), { onFailure() {}, shows: 'booking' });
  return (
    <RequestStatusView {...view}>
      {rows.length ? (
        <ScrollView>
          {rows.map((row, place) => {
            const isSigned = row.sign !== '0';
            // Two codes are in play: sn has served to find the rows, while code is only passed
            // through and becomes the key of the sign-in request. The id is the venue's, as signIn
            // expects, not one of the booking.
            const open = () =>
              navigation.navigate('VBSignDetailPage', {
                code,
                detailData: row,
                timeList: row.dateList ?? [],
                name: row.spaceName,
                id: row.spaceId,
              });
            return (
              <Touch key={place} style={styles.card} onPress={open}>
                <Text style={styles.name}>{row.spaceName}</Text>
                <Text style={[themeText.body, isSigned ? styles.signed : styles.open]}>
                  {isSigned ? '已签到' : '未签到'}
                </Text>
                <ArrowIcon />
              </Touch>
            );
          })}
        </ScrollView>
      ) : (
        <NoContentView title="暂无记录" />
      )}
    </RequestStatusView>
  );
}

/**
 * Margins don't collapse in React Native; without the bottom margin of 0, the gap between two
 * cards would be twice space_lg.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    margin: themeVars.space_lg,
    marginBottom: 0,
    padding: themeVars.space_xl,
    borderRadius: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  name: { ...themeText.title, flex: 1 },
  signed: { color: themeVars.color_tag_done },
  open: { color: themeVars.color_text_grey },
});
