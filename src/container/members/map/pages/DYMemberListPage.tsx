/*
 * Lists the members of one organisation, narrowed by a name from the search field and opened by a
 * touch. The search hook supplies the text for the request as well as props for the field and the
 * list. The organisation starts as the first one in the store and changes through the AddParty
 * page, which gets a callback in its params. With no organisation id there is no list, and so no
 * request from it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { SELECTMODE } from '~/component/lists/AccordionSelectList';
import { RefreshList } from '~/component/lists/RefreshList';
import { organisationMembers, type PickedPerson } from '~/component/pickers/api';
import { SearchField } from '~/component/pickers/SearchField';
import { useListSearch } from '~/component/pickers/useListSearch';
import { Head } from '~/component/pictures/Head';
import { ListItem } from '~/component/rows/ListItem';
import { SelectCell } from '~/component/rows/SelectCell';
import type { PageProps } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';

/** The members of an organisation, found by their names. */
export default function DYMemberListPage({ navigation }: PageProps<'DYMemberListPage'>) {
  const { text: searchValue, take, field, list } = useListSearch<PickedPerson>();
  // The initialiser runs on the first render alone, so a later change in the store does not
  // replace what the user picked.
  const [org, setOrg] = useState(() => store.getState().myMes.orgs?.[0]);
  const chooseOrganisation = () =>
    navigation.navigate('AddParty', {
      selectMode: SELECTMODE.SINGLE,
      selectedParty: org ? [{ id: org.id, name: org.orgName, index: [] }] : [],
      // A choice without an id is ignored too, and the present organisation and its list stay.
      selectParty: (chosen) => {
        // a list is what was chosen before
        if (Array.isArray(chosen) || !chosen?.id) return;
        // Takes over what stands in the search field, so the request for the new organisation
        // carries a name that was typed but not yet searched for.
        take();
        // The picker says `name` where this state says `orgName`; the opposite change is made when
        // it is passed back as `selectedParty`.
        setOrg({ id: chosen.id, orgName: chosen.name });
      },
    });
  return (
    <View style={styles.page}>
      <NavBar />
      <View style={styles.search}>
        <SearchField height={32} placeholder="请输入党员姓名" {...field} />
      </View>
      <SelectCell title="按组织选择" value={org?.orgName} rightTitleNumberOfLines={3} onPress={chooseOrganisation} />
      {!!org?.id && (
        <RefreshList
          {...organisationMembers({ searchValue, orgId: org.id })}
          {...list}
          renewsOnReturn
          renderItem={({ item: { id: userId, userName, orgName, avatar } }) => (
            <ListItem
              title={userName}
              titleNumberOfLines={1}
              subTitle={orgName}
              subTitleNumberOfLines={2}
              subTitleStyle={themeText.secondary}
              leftComponent={<Head avatar={avatar ?? ''} />}
              style={styles.row}
              onPress={userId ? () => navigation.navigate('DYMemberDetailPage', { userId }) : undefined}
            />
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  search: { position: 'absolute', top: 0, left: 44, right: themeVars.space_md },
  row: { minHeight: 70 },
});
