import { NavBar } from '~/component/bars/NavBar';
import { RefreshList } from '~/component/lists/RefreshList';
import { usePageNavigation } from '~/navigation/PageContext';
import { volunteerServices } from '../api';
import type { ServiceRow } from '../api';
import { VolunteerServiceItem } from '../components/VolunteerServiceItem';

/** The first cards stay in the page for good, and each is a third of a screen high. */
const cardsKept = 3;
const renderItem = ({ item }: { item: ServiceRow }) => <VolunteerServiceItem item={item} />;

/** All volunteer services. `hiddenNav`: another page holds them. */
export default function VolunteerServiceList({ hiddenNav = false }: { hiddenNav?: boolean }) {
  const { title } = usePageNavigation().state.params;
  return (
    <>
      {!hiddenNav && <NavBar title={title || '志愿服务'} />}
      <RefreshList {...volunteerServices()} initialNumToRender={cardsKept} renderItem={renderItem} />
    </>
  );
}
