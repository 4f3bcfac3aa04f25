/*
 * Shows the appointments held in the store, with a button for a new booking below them. Reading is
 * left to the parent, whose request state comes in as view; a tap on a row opens OrderDetail with
 * that row.
 */
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { RecordView } from '~/component/status/useRecord';
import { isAfterSending } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { bookingTags } from '../states';
import { CheckupRows } from './CheckupRows';

export function OrderListTab({ view }: { view: RecordView }) {
  const navigation = usePageNavigation();
  // Unlike the evaluation tab it leaves nothing out: a status without a booking tag keeps its row,
  // with an undefined state.
  const list = useStoreState(({ appointmentList }) => appointmentList);
  // The button sits outside RequestStatusView, so it is drawn whatever the state of the request. A
  // truthy isAfterSending() ends the press there, before navigate is called.
  return (
    <View style={styles.page}>
      <View style={styles.page}>
        <RequestStatusView {...view} hasData={!!list.length}>
          <CheckupRows
            rows={list}
            stateOf={({ status }) => bookingTags[status]}
            onPress={(row) => navigation.navigate('OrderDetail', { title: row.name, data: row })}
          />
        </RequestStatusView>
      </View>
      <PrimaryButton
        title="我要预约"
        style={styles.button}
        onPress={() => isAfterSending() || navigation.navigate('ApplyOrder')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, button: { margin: themeVars.space_xl } });
