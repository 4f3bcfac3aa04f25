/*
 * Lists the areas with their counts, under a bar that sets order and search text. Both are state
 * that goes into the query of gridAreas, and a change of either also asks the list to refresh
 * through its ref. A press on an area opens the people who look after it.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextButton } from '~/component/buttons/TextButton';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { SearchField } from '~/component/pickers/SearchField';
import { ListItem } from '~/component/rows/ListItem';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { gridAreas, type GridAreaCount } from '../api';
import { Counters } from './Counters';

/** Parts of the grid, those with the most open problems first. */
export function AreaList() {
  const navigation = usePageNavigation();
  // The bar lies outside the list, so it reaches the list's refresh by this handle.
  const list = useRef<RefreshListHandle<GridAreaCount>>(null);
  // false stands for descending. The button's title names the order in force, not the one that a
  // press would bring.
  const [isAsc, setIsAsc] = useState(false);
  const [searchValue, search] = useState('');
  // The ref is null until the list is mounted, in which case nothing happens.
  const reload = () => list.current?.refresh(true);
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <TextButton
          title={isAsc ? '待处理升序' : '待处理降序'}
          color={themeVars.color_brand}
          onPress={() => {
            setIsAsc(!isAsc);
            reload();
          }}
        />
        <View style={styles.field}>
          <SearchField
            placeholder="区域搜索"
            onChangeText={(text) => {
              search(text);
              reload();
            }}
          />
        </View>
      </View>
      <RefreshList
        {...gridAreas({ searchValue, isAsc })}
        ref={list}
        renderItem={({ item: area }) => (
          <ListItem
            title={area.name}
            titleStyle={styles.name}
            bottomComponent={<Counters {...area} />}
            onPress={() => navigation.navigate('GridPeopleList', { title: area.name, id: area.id })}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1 },
  name: { ...themeText.reading, fontWeight: 'bold' },
});
