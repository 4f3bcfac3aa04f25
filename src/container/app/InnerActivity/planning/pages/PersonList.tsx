/*
 * Lets the user gather either persons or organisations and hands one of the two lists back, with a
 * flag that tells which. Both pickers open as further pages and answer through callbacks; the
 * latest answer sets isOrg, which decides the list that is drawn and the list that is returned.
 * For persons, shown is what the picker gave and chosen is what is still ticked, so an unticked
 * row stays visible and can be ticked again.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import type { AccordionNode } from '~/component/lists/AccordionSelectList';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import type { PickedPerson } from '~/component/pickers/api';
import { PickRow } from '~/component/pickers/PickRow';
import { ListCell } from '~/component/rows/ListCell';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { themeText, themeVars } from '~/theme/theme';

/** Persons or organisations: whichever was chosen last is handed back. */
export default function PersonList({ navigation, params }: PageProps<'PersonList'>) {
  const { selectUser, selectMode = 'all', activityId, maxCount } = params;
  const [isOrg, setIsOrg] = useState(params.isOrg ?? false);
  const [parties, setParties] = useState<AccordionNode[]>(params.selectedParty ?? []);
  const [shown, setShown] = useState<PickedPerson[]>(params.selectedUser ?? []);
  const [chosen, setChosen] = useState(shown);
  // The updater works on the state it is given, so the callback needs no dependencies and stays
  // the same for all rows.
  const toggle = useCallback(
    (person: PickedPerson) =>
      setChosen((before) => {
        // If the filter removed nobody, the person was not chosen yet and is appended. From a and
        // b, toggling a leaves b; toggling a again gives b, a.
        const others = before.filter(({ id }) => id !== person.id);
        return others.length < before.length ? others : [...before, person];
      }),
    [],
  );

  const handBack = useHandBack();
  useHeaderButton('完成', () => handBack(() => (isOrg ? selectUser(parties, true) : selectUser(chosen, false))));

  const choosePersons = () =>
    navigation.navigate('AddPerson', {
      selectedUser: chosen,
      activityId,
      maxCount,
      selectUser(persons) {
        setShown(persons);
        setChosen(persons);
        setIsOrg(false);
      },
    });
  const chooseParties = () =>
    navigation.navigate('AddParty', {
      selectedParty: parties,
      selectParty(nodes) {
        // AddParty answers with one record or with a list. Wrapping and flattening by one level
        // makes both a list: x becomes [x], and [x, y] stays [x, y].
        setParties([nodes].flat());
        setIsOrg(true);
      },
    });

  // 'party' hides the way to persons and 'user' the way to organisations; with another value, such
  // as the default 'all', both are offered.
  const top = (
    <>
      {selectMode !== 'party' && <ListCell title="按人员选择" showRightArrow onPress={choosePersons} />}
      {selectMode !== 'user' && <ListCell title="按组织选择" showRightArrow onPress={chooseParties} />}
      <Text style={styles.caption}>{isOrg ? '已选择的党组织' : `已选择的参与人员(${chosen.length}人)`}</Text>
    </>
  );
  return isOrg ? (
    <SimpleFlatList
      ListHeaderComponent={top}
      ListFooterComponent={null}
      data={parties}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <ListCell title={item.name} titleStyle={styles.party} />}
    />
  ) : (
    <SimpleFlatList
      ListHeaderComponent={top}
      ListFooterComponent={null}
      data={shown}
      extraData={chosen}
      keyExtractor={({ id }) => id}
      renderItem={({ item: person }) => (
        <PickRow
          title={person.userName}
          subTitle={person.orgName}
          avatar={person.avatar ?? ''}
          entry={person}
          picked={chosen.some(({ id }) => id === person.id)}
          onToggle={toggle}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  caption: {
    padding: themeVars.space_xl,
    paddingBottom: themeVars.space_md,
    ...themeText.secondary,
  },
  party: { fontWeight: 'normal' },
});
