import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { StatusView } from '~/component/status/StatusView';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { heartHealthTypes as types } from '../store';

/** Measures that the organisation has published. */
export function HeartHealthMeasures() {
  const navigation = usePageNavigation();
  const { body } = useStoreState(({ heartHealthFixMeasure }) => heartHealthFixMeasure);
  useEffect(() => void store.dispatch(loadAsync(types.GET_MEASURE_LIST)), []);
  return (
    <StatusView hasData={!!body?.length}>
      <ScrollView>
        {body?.map(({ id, title }) => (
          <ListItem key={id} title={title} showRightArrow onPress={() => navigation.navigate('News', { id, title })} />
        ))}
      </ScrollView>
    </StatusView>
  );
}
