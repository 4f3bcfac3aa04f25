/*
 * Serves two pages under one route: a venue with a button to book it, or one of the user's
 * bookings. The parameters decide which, and each of the two components loads its own record.
 */
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { useRecord } from '~/component/status/useRecord';
import { OfferPage } from '~/container/community/centres/components/OfferPage';
import type { PageProps } from '~/navigation/navigation.types';
import { usePageNavigation } from '~/navigation/PageContext';
import { getVenue } from '../api';
import { BookingDetail } from '../components/BookingDetail';
import { aheadText, VenueInfo } from '../components/VenueInfo';

function VenueDetail({ id }: { id: string }) {
  const navigation = usePageNavigation();
  const { record, view } = useRecord(() => getVenue(id), { onFailure() {}, renewsOnReturn: true });
  // The action bar stands beside OfferPage and not in it, and takes only the id along; the next
  // page loads the slots itself.
  return (
    <View style={styles.page}>
      <OfferPage pictures={record?.carouselList} name={record?.name} subTitle={aheadText(record)} view={view}>
        {record && <VenueInfo venue={record} />}
      </OfferPage>
      <ActionBar actions={[{ title: '预约', onPress: () => navigation.navigate('VenueBookingTime', { id }) }]} />
    </View>
  );
}

/** A venue to book, or a booking of the user's own. */
export default function VenueBookingDetail({ params }: PageProps<'VenueBookingDetail'>) {
  // For a booking, advanceId counts and id isn't used; for a venue it is the other way round.
  const { id = '', isMySpaceAdvance, advanceId = '' } = params;
  return isMySpaceAdvance ? <BookingDetail id={advanceId} /> : <VenueDetail id={id} />;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
