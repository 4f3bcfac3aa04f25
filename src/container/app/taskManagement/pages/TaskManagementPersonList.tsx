/*
 * Collects persons for the page that opened this one and hands the ticked ones back through
 * `selectUser`. Two lists start from the same selection: `shown` holds the rows, `ticked` those
 * that count. A tap changes `ticked` alone, so whoever is left out keeps his row, while a return
 * from the picking page replaces both.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { isHeldBack } from '~/component/isHeldBack';
import { RowList } from '~/component/lists/RowList';
import { PickRow } from '~/component/pickers/PickRow';
import { TitleArrowRow } from '~/component/rows/TitleArrowRow';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { TaskPerson } from '../api';

/** Persons put together from one's own organisation and others; a tap leaves one out, or takes him in again. */
export default function TaskManagementPersonList({ navigation, params }: PageProps<'TaskManagementPersonList'>) {
  const { selectMode = 'user', selectedUser = [], selectUser } = params;
  const handBack = useHandBack();
  const [shown, setShown] = useState<TaskPerson[]>(selectedUser);
  const [ticked, setTicked] = useState<TaskPerson[]>(selectedUser);
  useHeaderButton('完成', () => {
    if (!isHeldBack()) handBack(() => selectUser?.(ticked, false)); // whoever has asked may send them
  });

  const toggle = (person: TaskPerson) =>
    setTicked((list) => {
      // Filtering tells both cases apart: an unchanged length means that the person wasn't ticked,
      // so he is appended. With A and B ticked, a tap on B leaves A, and the next one gives A and
      // B again.
      const others = list.filter(({ id }) => id !== person.id);
      return others.length === list.length ? [...list, person] : others;
    });
  const pick = (orgId?: string) =>
    navigation.navigate('TaskManagementSelectPerson', {
      selectedUser: ticked as never[],
      orgId,
      // The answer replaces both lists and isn't added to them, so the picking page has to start
      // from `ticked`; a person it doesn't return loses his row here.
      selectUser(chosen) {
        setShown(chosen);
        setTicked(chosen);
      },
    });
  // A tap leaves `data` as it was; `extraData` carries the change that makes the rows draw their
  // ticks anew.
  return (
    <RowList
      data={shown}
      extraData={ticked}
      keyExtractor={({ id }) => id}
      ListHeaderComponent={
        <>
          {['user', 'all'].includes(selectMode) && (
            <>
              <TitleArrowRow title="按人员选择" onPress={() => pick(store.getState().myMes.orgId)} />
              <TitleArrowRow
                title="从组织中选择"
                onPress={() =>
                  navigation.navigate('TaskManagementSelectParty', { selectParty: ({ id }) => pick(String(id)) })
                }
              />
            </>
          )}
          <Text style={styles.caption}>已选择的参与人员({ticked.length}人)</Text>
        </>
      }
      renderItem={({ item }) => (
        <PickRow
          entry={item}
          title={item.userName ?? ''}
          subTitle={item.orgName}
          avatar={item.avatar ?? ''}
          picked={ticked.some(({ id }) => id === item.id)}
          onToggle={toggle}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  caption: { ...themeText.secondary, padding: themeVars.space_xl },
});
