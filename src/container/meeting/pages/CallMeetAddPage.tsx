/*
 * Holds the plan, the people and the devices of a new meeting in three states and shows them in
 * `MeetingForm`. The choosers get the current list and the setter of its state, so a finished
 * choice replaces the list here. When the form asks for a body, `meetingBody` joins the three
 * states, with devices named by their `deviceNo`, and `createMeeting` sends it.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { FormPart } from '~/component/fields/Form';
import type { PickedPerson } from '~/component/pickers/api';
import { SelectCell } from '~/component/rows/SelectCell';
import { newPlan } from '~/container/app/InnerActivity/planning/planned';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { createMeeting, type MeetingDevice } from '../api';
import { MeetingForm } from '../components/MeetingForm';
import { andOthers, meetingBody, shortName, type MeetingPlan } from '../plan';

/** Arranges a video meeting. */
export default function CallMeetAddPage({ navigation }: PageProps<'CallMeetAddPage'>) {
  const ownId = useStoreState(({ myMes }) => myMes.id ?? '');
  // Given as a function, so `newPlan` runs for the first render only and the times don't move
  // while the user types.
  const [plan, setPlan] = useState((): MeetingPlan => {
    const { start, end } = newPlan();
    return { subject: '', start, end, brief: '' };
  });
  const [people, setPeople] = useState<PickedPerson[]>([]);
  const [devices, setDevices] = useState<MeetingDevice[]>([]);
  // Any mode but "party" makes the choosers offer their sources.
  const choosing = { selectMode: 'user', isOrg: false } as const;
  // An empty list leaves its cell without a value, as `people[0]` is then undefined. With three
  // people, the first named 王芳, the cell reads "王芳等3人互动"; two devices, the first named 一号会议室, read
  // "一号会议室2台设备互动".
  return (
    <MeetingForm
      isNew
      plan={plan}
      onChange={(changed) => setPlan((before) => ({ ...before, ...changed }))}
      makeBody={() => meetingBody(plan, { ownId, people, devices: devices.map(({ deviceNo = '' }) => deviceNo) })}
      send={createMeeting}
    >
      <FormPart about="互动人员">
        <Text style={styles.note}>互动人员和互动设备不得超过12个</Text>
        <SelectCell
          title="互动人员"
          value={people[0] && andOthers(people[0].userName, `${people.length}人互动`)}
          onPress={() =>
            navigation.navigate('CallMeetChoosePartyMemberPage', {
              ...choosing,
              selectedUser: people,
              selectUser: setPeople,
            })
          }
        />
        <SelectCell
          title="互动设备"
          value={devices[0] && `${shortName(devices[0].displayName)}${devices.length}台设备互动`}
          onPress={() =>
            navigation.navigate('CallMeetDeviceChoosePage', {
              ...choosing,
              selectedUser: devices,
              selectUser: setDevices,
            })
          }
        />
      </FormPart>
    </MeetingForm>
  );
}

const styles = StyleSheet.create({
  note: { ...themeText.body, padding: themeVars.space_xl, color: themeVars.color_brand },
});
