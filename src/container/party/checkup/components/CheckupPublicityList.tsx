/*
 * Lists the check-ups whose results are published and opens the report of the one pressed. Opening
 * the list dispatches a load, but the rows are read from the store and not from what the load
 * returns. useRecord supplies only the state of that load, which RequestStatusView shows around
 * the list.
 */
import { RowList } from '~/component/lists/RowList';
import { ListItem } from '~/component/rows/ListItem';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { heartHealthTypes } from '~/container/party/stages/store';
import { millToString2 } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeText } from '~/theme/theme';

/** Check-ups whose results everybody may read for a while. */
export function CheckupPublicityList() {
  const navigation = usePageNavigation();
  // Rows from an earlier load are still in the store when the list opens again, and they count as
  // data below.
  const list = useStoreState(({ appointmentPublicedList }) => appointmentPublicedList);
  // The reader is dispatched through useRecord so that its progress and failure reach the view;
  // the names in shows are handed to the same hook.
  const { view } = useRecord(() => store.dispatch(loadAsync(heartHealthTypes.GET_PUBLIC_LIST)), {
    shows: ['checkupPublicity', 'checkups'],
  });
  return (
    <RequestStatusView {...view} hasData={!!list.length}>
      <RowList
        data={list}
        keyExtractor={({ id }) => id}
        renderItem={({ item: row }) => (
          <ListItem
            title={row.name}
            titleStyle={bold}
            subTitle={millToString2(row.publicityEndAt) ?? ''}
            subTitleStyle={themeText.fact}
            showRightArrow
            onPress={() => navigation.navigate('PublicityReport', { title: row.name, data: row })}
          />
        )}
      />
    </RequestStatusView>
  );
}

/**
 * One object for all rows, made when the module loads and thus ready before the first row is
 * drawn.
 */
const bold = { fontWeight: 'bold' } as const;
