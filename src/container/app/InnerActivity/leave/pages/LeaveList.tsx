/*
 * Lists the requests for leave from one activity, each with its applicant, reason and state.
 * Pressing a row opens the Leave page with the request's own id, not the activity's, and the
 * decision is made there. The labels come from the same leaveStates table as on LeaveDetail, so
 * both show a status alike.
 */
import { StyleSheet } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { Head } from '~/component/pictures/Head';
import { ListItem } from '~/component/rows/ListItem';
import { Label } from '~/component/text/Label';
import { refreshActivity } from '~/container/app/InnerActivity/useActivity';
import { useRenewal } from '~/core/useRenewal';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText } from '~/theme/theme';
import { leaveRequests } from '../api';
import { leaveStates } from '../states';

/** Who asked for leave from an activity. */
export default function LeaveList({ navigation, params: { id } }: PageProps<'LeaveList'>) {
  // The list renews its own rows by the prop below; this call is for the activity itself, which is
  // kept apart from them and can change with a decision too.
  useRenewal(() => refreshActivity(id, true), { renewsOnReturn: true });
  return (
    <RefreshList
      {...leaveRequests({ activityId: id })}
      renewsOnReturn
      nodataTitle="无请假人员"
      renderItem={({ item: leave }) => (
        <ListItem
          title={leave.userName}
          titleStyle={styles.name}
          titleNumberOfLines={1}
          subTitle={`请假理由：${leave.reason ?? ''}`}
          subTitleStyle={themeText.fact}
          leftComponent={<Head avatar={leave.avatar} />}
          rightComponent={<Label state={leaveStates[leave.status]} />}
          onPress={() => navigation.navigate('Leave', { id: leave.id })}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ name: { fontWeight: 'bold' } });
