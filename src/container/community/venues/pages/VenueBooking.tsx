/*
 * Shows the venues in a list that can be filtered, where FilteredList gets the paged request and
 * this page supplies only the row. A tap opens the venue's detail page.
 */
import { FilteredList } from '~/container/community/centres/components/FilteredList';
import { OfferRow } from '~/container/community/centres/components/OfferRow';
import { Tag } from '~/container/community/components/Tag';
import { look } from '~/container/community/look';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { venues } from '../api';

/** Rooms and places that can be booked. */
export default function VenueBooking() {
  const navigation = usePageNavigation();
  // The navigation leaves out isMySpaceAdvance, and so VenueBookingDetail shows the venue and not
  // a booking. A totalCount of 0 reads "--", just like a missing one.
  return (
    <FilteredList
      rows={venues}
      isShowArea
      renderItem={({ item: { id, name, coverList, address, totalCount } }) => (
        <OfferRow
          title={name}
          coverList={coverList}
          address={address}
          people={`可容纳人数：${totalCount || '--'}`}
          tag={<Tag text="预约" fill={look.asked} color={themeVars.color_fill} />}
          onPress={() => navigation.navigate('VenueBookingDetail', { id, title: name })}
        />
      )}
    />
  );
}
