import { NavBar } from '../../../../component/bars/NavBar';
import { RefreshList } from '../../../../component/lists/RefreshList';
import { usePageNavigation } from '../../../../navigation/PageContext';
import { VolunteerServiceItem, type VolunteerServiceRecord } from '../../../activity/components/VolunteerServiceItem';
import { volunteerServices } from '../api';

const renderItem = ({ item }: { item: VolunteerServiceRecord }) => <VolunteerServiceItem item={item} />;

/** All volunteer services. `hiddenNav`: another page holds them. */
export default function VolunteerServiceList({ hiddenNav = false }: { hiddenNav?: boolean }) {
  const { title } = usePageNavigation().state.params;
  return (
    <>
      {!hiddenNav && <NavBar title={title || '志愿服务'} />}
      <RefreshList {...volunteerServices()} renderItem={renderItem} />
    </>
  );
}
