/*
 * Searches the devices of one organisation by the text typed. The choice begins with
 * `selectedUser`, and the finished list goes straight to the `selectUser` of the page that opened
 * this one.
 */
import { SearchPicker } from '~/component/pickers/SearchPicker';
import type { PageProps } from '~/navigation/navigation.types';
import { meetingDevices } from '../api';
import { deviceText } from '../deviceText';

/** The meeting devices of an organisation. */
export default function CallMeetOrgDeviceListPage({ params }: PageProps<'CallMeetOrgDeviceListPage'>) {
  const { selectedUser, selectUser, orgId } = params;
  return (
    <SearchPicker
      placeholder="请输入设备名..."
      found={(text) => meetingDevices({ text, orgId })}
      textOf={deviceText}
      selected={selectedUser}
      onFinish={selectUser}
    />
  );
}
