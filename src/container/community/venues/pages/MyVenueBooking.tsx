/*
 * Lists the bookings of the signed-in user page by page, each drawn from the venue nested in it
 * and tagged by its approval status. A tap opens VenueBookingDetail in its booking form.
 */
import { RefreshList } from '~/component/lists/RefreshList';
import { OfferRow } from '~/container/community/centres/components/OfferRow';
import { Tag } from '~/container/community/components/Tag';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { myBookings } from '../api';
import { bookingLook } from '../states';

/** What the user has booked. */
export default function MyVenueBooking({ navigation }: PageProps<'MyVenueBooking'>) {
  const userId = useStoreState(({ myMes }) => myMes.id ?? '');
  return (
    <RefreshList
      {...myBookings({ userId })}
      renderItem={({ item: { id: advanceId, spaceId: id, serviceSpace, advanceStatus } }) => {
        // A booking without its venue still gets a row, with "--" for the number of people.
        const { name, coverList, address, totalCount } = serviceSpace ?? {};
        // The tag is the text; what remains of the look is spread into Tag. In the navigation
        // below, id is the venue's and advanceId the booking's, which is the one that
        // BookingDetail loads.
        const { tag, ...colours } = bookingLook(advanceStatus);
        return (
          <OfferRow
            title={name}
            coverList={coverList}
            address={address}
            people={`可容纳人数：${totalCount || '--'}`}
            tag={<Tag text={tag} {...colours} />}
            onPress={() =>
              navigation.navigate('VenueBookingDetail', { title: name, id, isMySpaceAdvance: true, advanceId })
            }
          />
        );
      }}
    />
  );
}
