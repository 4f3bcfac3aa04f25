/*
 * Requests the publicity list through a store action and draws it from appointmentPublicList,
 * leaving out rows that are UNFINISHED. The request is its own, apart from the appointment list
 * that the other tabs share.
 */
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { publicityTags } from '../states';
import { partyAppointmentTypes as types } from '../store';
import { CheckupRows } from './CheckupRows';

/** Results that wait for a word whether everybody may read them. */
export function PublicityTab() {
  const navigation = usePageNavigation();
  const list = useStoreState(({ appointmentPublicList }) => appointmentPublicList);
  const { view } = useRecord(() => store.dispatch(loadAsync(types.GET_PUBLIC_LIST)), {
    shows: 'checkupPublicity',
    renewsOnReturn: true,
  });
  // hasDeal tells PublicityConfirm whether to withhold its two decision buttons. Only APPROVALING
  // gives false; with another status the results open for reading.
  const open = (row: (typeof list)[number]) =>
    navigation.navigate('PublicityConfirm', {
      title: row.name,
      data: row,
      hasDeal: row.publicityStatus !== 'APPROVALING',
    });
  return (
    <RequestStatusView {...view} hasData={!!list.length}>
      <CheckupRows
        rows={list.filter(({ publicityStatus }) => publicityStatus !== 'UNFINISHED')}
        stateOf={({ publicityStatus }) => publicityTags[publicityStatus]}
        onPress={open}
      />
    </RequestStatusView>
  );
}
