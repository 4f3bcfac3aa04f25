/*
 * Lists the possible audiences of a post and hands the chosen one back to the page that opened it.
 * The user's organisation comes from the store, and the branches above it are read from the server
 * through useRecord, whose view drives the status shown around the list. A tap on a row calls
 * setPublicScope with name and id by way of handBack. The choice itself is kept by the opener,
 * which passes its id in to have that row marked.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { CheckPicture } from '~/component/pickers/CheckPicture';
import { ListItem } from '~/component/rows/ListItem';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { parentBranches } from '../api';
import { everybody } from '../post';

/** Who sees a post: everybody whom the server chooses, or an organisation above the user's own. */
export default function PublicScope({ params: { setPublicScope, publicScopeId = '' } }: PageProps<'PublicScope'>) {
  const orgId = useStoreState(({ myMes }) => myMes.orgId);
  // The general option is put first whatever the server answers, so an empty list of branches
  // still leaves one row. The branches are brought to its shape, with orgName as name, so that the
  // rows can treat both alike. Without an organisation in the store an empty id is asked for.
  const read = async () => {
    const branches = await parentBranches(orgId ?? '');
    return [everybody, ...branches.map(({ id, orgName }) => ({ id, name: orgName }))];
  };
  // The list is empty until the read has given a record.
  const { record: options = [], view } = useRecord(read, { onFailure() {} });
  const handBack = useHandBack();

  return (
    <View style={styles.page}>
      <NavBar leftTitle="取消" title="谁可以看" />
      <RequestStatusView {...view}>
        <ScrollView>
          {options.map(({ id, name }) => (
            <ListItem
              key={id}
              title={name}
              titleNumberOfLines={themeVars.numberOfLines}
              leftComponent={
                <View style={styles.mark}>
                  <CheckPicture state={id === publicScopeId ? 'SELECTED' : 'NOT_SELECTED'} />
                </View>
              }
              style={styles.row}
              onPress={() => handBack(() => setPublicScope?.(name, id))}
            />
          ))}
        </ScrollView>
      </RequestStatusView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  row: { minHeight: 64 },
  mark: { marginRight: themeVars.space_lg },
});
