/*
 * Offers a fixed list of nations that ships with the app, so there is no loading or failure to
 * handle. A tap hands the name itself, not a code, to onSelect by way of handBack.
 */
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { RowList } from '~/component/lists/RowList';
import { ListItem } from '~/component/rows/ListItem';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { themeVars } from '~/theme/theme';
import { nations } from '../nations';

/**
 * The names double as list keys, so nations must not contain one twice.
 */
export default function SelectNation({ params: { onSelect } }: PageProps<'SelectNation'>) {
  const handBack = useHandBack();
  return (
    <View style={styles.page}>
      <NavBar title="民族" leftTitle="取消" />
      <RowList
        data={nations}
        keyExtractor={(name) => name}
        renderItem={({ item }) => <ListItem title={item} onPress={() => handBack(() => onSelect?.(item))} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
