/*
 * Loads one booking with getBooking, whose result holds the fields of the booking and of its venue
 * side by side, so one record feeds the name, the pictures, the booked periods and VenueInfo
 * alike. BookingNotice gets the same record and reports a tap on its cancel button, which leads
 * through a question to the request and then to a fresh load.
 */
import { StyleSheet, Text } from 'react-native';
import { ask } from '~/component/popups/ask';
import { sent } from '~/component/sent';
import { useRecord } from '~/component/status/useRecord';
import { Line, OfferPage, OfferSection } from '~/container/community/centres/components/OfferPage';
import { themeText, themeVars } from '~/theme/theme';
import { cancelBooking, getBooking } from '../api';
import { periodText } from '../times';
import { BookingNotice } from './BookingNotice';
import { aheadText, VenueInfo } from './VenueInfo';

/** What the user has booked, with the venue. */
export function BookingDetail({ id }: { id: string }) {
  const { record, view, renew } = useRecord(() => getBooking(id), { onFailure() {}, renewsOnReturn: true });
  // Rejects when the request fails, and then the reload below is skipped; sent is handed renew
  // separately for a refusal.
  const cancel = async () => {
    await cancelBooking(id);
    await renew(); // until then it looks as if it could be cancelled again
  };
  const askFirst = () =>
    ask('取消预约', '是否确认取消预约', [
      { text: '确定', onPress: () => sent('', cancel, '取消成功', { onRefusal: renew }) },
      { text: '取消', style: 'cancel' },
    ]);
  // The notice needs the status "success" as well as a record, so a record held in any other state
  // shows no cancel button.
  return (
    <OfferPage
      pictures={record?.carouselList}
      name={record?.name}
      subTitle={aheadText(record)}
      notice={view.status === 'success' && record && <BookingNotice booking={record} onCancel={askFirst} />}
      view={view}
    >
      {record && (
        <>
          <OfferSection title="预约信息">
            {record.dateList?.map((period, place) => (
              <Text key={place} style={styles.period}>
                {periodText(period)}
              </Text>
            ))}
            <Line label="预约方式">{record.way ?? '--'}</Line>
            {record.way !== '个人' && <Line label="单位名称">{record.company ?? '--'}</Line>}
            <Line label="参加人数">{record.joinCount ?? '--'}人</Line>
          </OfferSection>
          <VenueInfo venue={record} />
        </>
      )}
    </OfferPage>
  );
}

const styles = StyleSheet.create({
  period: {
    ...themeText.body,
    padding: themeVars.space_md,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill_base,
  },
});
