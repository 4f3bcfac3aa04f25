/*
 * Lists the requests for leave from one service, each with its reason and state, and opens a
 * request on a tap.
 */
import { RefreshList } from '~/component/lists/RefreshList';
import { Head } from '~/component/pictures/Head';
import { ListCell } from '~/component/rows/ListCell';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText } from '~/theme/theme';
import { leaveRequests, type LeaveRequest } from '../api';
import { LeaveState } from '../components/LeaveState';

/** Who asks to stay away. */
export default function VolunteerServiceLeaveList({
  navigation,
  params: { id = '' },
}: PageProps<'VolunteerServiceLeaveList'>) {
  // The id from the route belongs to the service, while item.id belongs to the request, which is
  // the one the detail page reads. A missing reason leaves only its label.
  const renderItem = ({ item }: { item: LeaveRequest }) => (
    <ListCell
      leftComponent={<Head avatar={item.avatar} />}
      title={item.userName}
      titleNumberOfLines={1}
      subTitle={`请假理由：${item.reason ?? ''}`}
      subTitleStyle={themeText.fact}
      rightComponent={<LeaveState {...item} />}
      onPress={() => navigation.navigate('VolunteerServiceLeaveDetail', { id: item.id })}
    />
  );
  return <RefreshList renewsOnReturn {...leaveRequests(id)} renderItem={renderItem} nodataTitle="无请假人员" />;
}
