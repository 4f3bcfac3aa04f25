import { StatusView } from '~/component/status/StatusView';
import { useRecord } from '~/component/status/useRecord';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { publicityTags } from '../statuses';
import { partyAppointmentTypes as types } from '../store';
import { CheckupRows } from './CheckupRows';

/** Results that wait for a word whether everybody may read them. */
export function PublicityTab() {
  const navigation = usePageNavigation();
  const list = useStoreState(({ appointmentPublicList }) => appointmentPublicList);
  const { view } = useRecord(() => store.dispatch(loadAsync(types.GET_PUBLIC_LIST)), { shows: 'checkupPublicity' });
  const open = (row: (typeof list)[number]) =>
    navigation.navigate('PublicityConfirm', {
      title: row.name,
      data: row,
      hasDeal: row.publicityStatus !== 'APPROVALING',
    });
  return (
    <StatusView {...view} hasData={!!list.length}>
      <CheckupRows
        rows={list.filter(({ publicityStatus }) => publicityStatus !== 'UNFINISHED')}
        tagOf={({ publicityStatus }) => publicityTags[publicityStatus]}
        onPress={open}
      />
    </StatusView>
  );
}
