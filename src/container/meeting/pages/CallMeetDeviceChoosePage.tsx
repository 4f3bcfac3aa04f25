/*
 * Collects the devices of a meeting in a `Chooser`, either from the user's own organisation or
 * from one picked in the tree. Both ways end on the device list page, which gets the devices so
 * far and the function that replaces them. The caller's `selectUser` hears of the choice once it
 * is finished here.
 */
import { Chooser } from '~/component/pickers/Chooser';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { deviceText } from '../deviceText';

/** The devices that take part in a video meeting. */
export default function CallMeetDeviceChoosePage({ navigation, params }: PageProps<'CallMeetDeviceChoosePage'>) {
  // In the mode "party" there are no sources, and only the devices handed in are shown.
  const { selectMode = 'all', selectUser, selectedUser } = params;
  const orgId = useStoreState(({ myMes }) => myMes.orgId);
  return (
    <Chooser
      sources={
        selectMode === 'party'
          ? []
          : [
              {
                title: '按设备选择',
                open: (chosen, replace) =>
                  navigation.navigate('CallMeetOrgDeviceListPage', {
                    orgId,
                    type: 'callMeeting',
                    selectedUser: chosen,
                    selectUser: replace,
                  }),
              },
              {
                title: '从组织中选择',
                open: (chosen, replace) =>
                  navigation.navigate('CallMeetOrgDeviceTreePage', {
                    // Opens the device list of the organisation tapped in the tree. `chosen` goes
                    // along, so devices picked in another organisation aren't lost.
                    selectParty: ({ id }) =>
                      navigation.navigate('CallMeetOrgDeviceListPage', {
                        orgId: id,
                        selectedUser: chosen,
                        selectUser: replace,
                      }),
                  }),
              },
            ]
      }
      caption={(count) => `已选择的设备${count}台`}
      selected={selectedUser}
      textOf={deviceText}
      onFinish={(chosen) => selectUser?.(chosen, false)}
    />
  );
}
