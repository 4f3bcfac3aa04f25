/*
 * Collects the people of a meeting in a `Chooser` that has two ways to find them: directly in the
 * user's own organisation, or in one picked from the tree first. Both end on the same person page,
 * which gets the list so far and the function that replaces it. Nothing reaches the caller's
 * `selectUser` before the choice is finished here.
 */
import { Chooser } from '~/component/pickers/Chooser';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';

/** Who takes part in a video meeting. */
export default function CallMeetChoosePartyMemberPage(props: PageProps<'CallMeetChoosePartyMemberPage'>) {
  const { navigation, params } = props;
  // In the mode "party" there are no sources, so nobody can be added.
  const { selectMode = 'all', selectUser, selectedUser } = params;
  const orgId = useStoreState(({ myMes }) => myMes.orgId);
  return (
    <Chooser
      sources={
        selectMode === 'party'
          ? []
          : [
              {
                title: '按人员选择',
                open: (chosen, replace) =>
                  navigation.navigate('TaskManagementSelectPerson', {
                    orgId,
                    type: 'callMeeting',
                    selectedUser: chosen,
                    selectUser: replace,
                  }),
              },
              {
                title: '从组织中选择',
                open: (chosen, replace) =>
                  navigation.navigate('TaskManagementSelectParty', {
                    // The organisation tapped in the tree decides whose people are listed;
                    // `chosen` goes along, so those picked elsewhere are kept.
                    selectParty: ({ id }) =>
                      navigation.navigate('TaskManagementSelectPerson', {
                        orgId: id,
                        selectedUser: chosen,
                        selectUser: replace,
                      }),
                  }),
              },
            ]
      }
      caption={(count) => `已选择的参与人员(${count}人)`}
      selected={selectedUser}
      textOf={({ userName, orgName, avatar }) => ({ title: userName, subTitle: orgName, avatar: avatar ?? '' })}
      onFinish={(chosen) => selectUser?.(chosen, false)}
    />
  );
}
