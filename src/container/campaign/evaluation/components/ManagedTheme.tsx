/*
 * Lists the members of an evaluation for those who give the organisation's grades. A press on a
 * row opens the page that grades this member, and the list is asked for with renewsOnReturn
 * because that page changes the grades shown here. Once each member has a grade, a branch gets the
 * button that ends the evaluation and goes back.
 */
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { RowList } from '~/component/lists/RowList';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { wait } from '~/core/wait';
import { usePageNavigation } from '~/navigation/PageContext';
import { endTheme, getThemeMembers } from '../api';
import { takesOpinions } from '../states';
import { GradedMember } from './GradedMember';
import type { ThemeParams } from './OwnTasks';
import { ThemeHead } from './ThemeHead';

/** The members of an evaluation with the organisation's grades; once all have one, they go to the approval. */
export function ManagedTheme({ detailModel: theme = { id: '' }, status, isBranch }: ThemeParams) {
  const navigation = usePageNavigation();
  const { record, view } = useRecord(() => getThemeMembers(theme.id), { shows: 'evaluation', renewsOnReturn: true });
  // Rows come only from a load that succeeded; in any other state the list has no data, and its
  // empty component shows what view says.
  const members = view.status === 'success' ? record : undefined;
  const end = async () => {
    await endTheme(theme.id);
    // Part of what sent waits for, so success is told 1.5 seconds after endTheme has answered. If
    // endTheme throws, this is skipped.
    await wait(1500);
  };
  const submit = async () => {
    if (await sent('提交中', end, '提交成功', { seconds: 1 })) navigation.goBack();
  };
  const isOpen = takesOpinions(status);
  // The length is asked first because every() is true for an empty array. With 4 of 5 members
  // graded the button stays away.
  const isCanSubmit = isOpen && !!members?.length && members.every(({ groupResult }) => !!groupResult);
  return (
    <View style={styles.page}>
      <RowList
        data={members}
        ListHeaderComponent={<ThemeHead theme={theme} status={status} />}
        ListEmptyComponent={<RequestStatusView {...view} />}
        renderItem={({ item: member }) => (
          <GradedMember
            name={member.userName}
            result={member.groupResult}
            editable={isBranch && status === 'ST2_PROCESSING'}
            onPress={
              isOpen ? () => navigation.navigate('DemOrgEvaPage', { detailModel: member, status, isBranch }) : undefined
            }
          />
        )}
      />
      {isCanSubmit && isBranch && <ActionBar actions={[{ title: '提交审批', onPress: submit }]} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
