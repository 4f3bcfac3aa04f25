/*
 * Builds a function that fetches the task anew, opens a picker preset with those who take part
 * now, and sends the choice back. With `isNew` the picker deals in four kinds of ids, saved
 * through `changeParticipants`; otherwise it lists persons, saved through `changePersons`. Both
 * ways end in `send`, which also reloads the task.
 */
import { isHeldBack } from '~/component/isHeldBack';
import { prepared } from '~/component/prepared';
import { sent } from '~/component/sent';
import { usePageNavigation } from '~/navigation/PageContext';
import { changeParticipants, changePersons, getTask } from './api';
import { draftOf, selectedIds } from './draft';
import type { TaskHandle } from './useTask';

/** Lets others take part in a task that is out already. */
export function useParticipants({ id, reload }: TaskHandle, isNew: boolean): () => Promise<void> {
  const navigation = usePageNavigation();
  // If `change` throws, the reload inside `changeAndReload` is skipped, so the one after a falsy
  // result of `sent` brings the page up to date instead.
  const send = async (change: () => Promise<unknown>) => {
    const changeAndReload = async () => {
      await change();
      await reload();
    };
    if (!(await sent('正在修改参与人', changeAndReload, '修改成功'))) await reload();
  };
  return async () => {
    // The whole list is sent: somebody else may have changed it since the page opened.
    const current = await prepared('加载中...', () => getTask(id));
    // Without the current list there is nothing to preset a picker with, so none is opened.
    if (!current) return;
    const { userSelect, joinUser } = draftOf(current);
    if (isNew) {
      const { members: users, orgIds: party, groupIds: group, teamIds: partyGroup } = userSelect;
      navigation.navigate('V20TMPersonSelect', {
        title: '修改人员',
        ...({ users, party, group, partyGroup } as object),
        onSelected(chosen, picker) {
          if (isHeldBack()) return; // or the choice would go with the picker
          picker.goBack();
          // A kind that the picker leaves out becomes an empty list, so `selectedIds` gets all
          // four.
          const next = {
            members: chosen.users ?? [],
            orgIds: chosen.party ?? [],
            groupIds: chosen.group ?? [],
            teamIds: chosen.partyGroup ?? [],
          } as never;
          void send(() => changeParticipants(id, selectedIds(next)));
        },
      });
      return;
    }
    navigation.navigate('TaskManagementPersonList', {
      selectMode: 'user',
      selectedUser: joinUser,
      isOrg: false,
      selectUser(chosen) {
        // An empty choice sends no request.
        if (chosen.length)
          void send(() =>
            changePersons(
              id,
              chosen.map((person) => person.id),
            ),
          );
      },
    });
  };
}
