/*
 * Loads the published measures on mounting and lists their titles, each opening its article. The
 * request runs through `useRecord`, but the rows are read from the store, where the answer ends
 * up.
 */
import { ScrollView } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { heartHealthTypes as types } from '../store';

/** Measures that the organisation has published. */
export function HeartHealthMeasures() {
  const navigation = usePageNavigation();
  const { body } = useStoreState(({ heartHealthFixMeasure }) => heartHealthFixMeasure);
  // Just the state of the request is used here. Since hasData is judged by the store, measures
  // from an earlier visit count before the new answer arrives.
  const { view } = useRecord(() => store.dispatch(loadAsync(types.GET_MEASURE_LIST)), { onFailure() {} });
  return (
    <RequestStatusView {...view} hasData={!!body?.length}>
      <ScrollView>
        {body?.map(({ id, title }) => (
          <ListItem key={id} title={title} showRightArrow onPress={() => navigation.navigate('News', { id, title })} />
        ))}
      </ScrollView>
    </RequestStatusView>
  );
}
