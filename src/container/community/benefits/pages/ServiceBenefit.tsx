/*
 * Lists the services and opens the detail page of the one pressed. `FilteredList` keeps the filter
 * and calls `benefits` with it, while this page turns each row into an `OfferRow`. Without the
 * venue field, the `name` in the filter stays empty.
 */
import { FilteredList } from '~/container/community/centres/components/FilteredList';
import { OfferRow } from '~/container/community/centres/components/OfferRow';
import { usePageNavigation } from '~/navigation/PageContext';
import { audience, benefits } from '../api';

/** What the service centres do for whoever comes. */
export default function ServiceBenefit() {
  const navigation = usePageNavigation();
  return (
    <FilteredList
      rows={benefits}
      isShowArea={false}
      renderItem={({ item: { id, name, coverList, address, object } }) => (
        <OfferRow
          title={name}
          coverList={coverList}
          address={address}
          people={`服务对象：${audience(object)}`}
          onPress={() => navigation.navigate('ServiceBenefitDetail', { id, title: name })}
        />
      )}
    />
  );
}
