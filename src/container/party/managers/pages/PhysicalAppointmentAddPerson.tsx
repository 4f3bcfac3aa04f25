/*
 * Lets the user search the bookable members and pick some of them. The search only narrows shown;
 * the choice is kept apart in chosen, so a new search text doesn't touch it. Nothing reaches the
 * caller until onFinish, when selectUser gets the whole choice as a new array, not just what was
 * added.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchHeaderBar } from '~/component/bars/SearchHeaderBar';
import { FooterFlatList } from '~/component/lists/FooterFlatList';
import { PickRow } from '~/component/pickers/PickRow';
import { useChoice } from '~/component/pickers/useChoice';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { themeVars } from '~/theme/theme';
import { bookableMembers, type OutMemberRow } from '../api';

type Entry = OutMemberRow & { id: string };
/**
 * Choice and rows go by id, so userId is copied there. People picked earlier get the same key and
 * so match their rows in the loaded list.
 */
const entryOf = (person: OutMemberRow): Entry => ({ ...person, id: person.userId });

/**
 * One constant array, because a fresh [] as the default would change all on each render and make
 * the filter run again.
 */
const nobody: Entry[] = [];

/** Members to book, found by their names among all that came at once. */
export default function PhysicalAppointmentAddPerson({ params }: PageProps<'PhysicalAppointmentAddPerson'>) {
  const handBack = useHandBack();
  const { record: all = nobody, view } = useRecord(async () => (await bookableMembers()).map(entryOf), {
    onFailure() {},
  });
  const [text, setText] = useState('');
  // Converted once, on mount, so later renders start from the same earlier choice.
  const [before] = useState(() => (params.selectedUser ?? []).map(entryOf));
  const { chosen, toggle } = useChoice<Entry>(before);
  // Every name includes the empty text, so the full list shows at first. A member without a
  // userName doesn't match, not even then.
  const shown = useMemo(() => all.filter(({ userName }) => userName?.includes(text)), [all, text]);
  // A new Set is built only when chosen changes. As extraData it tells the list to redraw although
  // the rows themselves are the same.
  const picked = useMemo(() => new Set(chosen.map(({ id }) => id)), [chosen]);
  return (
    <View style={styles.page}>
      <SearchHeaderBar onChangeText={setText} onFinish={() => handBack(() => params.selectUser?.([...chosen]))} />
      <RequestStatusView {...view}>
        <FooterFlatList
          data={shown}
          extraData={picked}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <PickRow
              entry={item}
              title={item.userName}
              subTitle={item.orgName}
              avatar=""
              picked={picked.has(item.id)}
              onToggle={toggle}
            />
          )}
        />
      </RequestStatusView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
