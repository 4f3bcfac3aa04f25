import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { bookingTags } from '../states';
import { partyAppointmentTypes as types } from '../store';
import { CheckupRows } from './CheckupRows';

export function OrderListTab() {
  const navigation = usePageNavigation();
  const list = useStoreState(({ appointmentList }) => appointmentList);
  const { view } = useRecord(() => store.dispatch(loadAsync(types.GET_APPOINTMENT_LIST)), {
    shows: 'checkupBooking',
  });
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
      <PrimaryButton title="我要预约" style={styles.button} onPress={() => navigation.navigate('ApplyOrder')} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, button: { margin: themeVars.space_xl } });
