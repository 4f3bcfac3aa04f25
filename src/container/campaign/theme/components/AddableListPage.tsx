import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TabLabelProps } from '../../../../component/bars/Tab';
import { IconButton } from '../../../../component/buttons/IconButton';
import { RefreshList, type RefreshListHandle, type RefreshListProps } from '../../../../component/lists/RefreshList';
import { themeVars } from '../../../../theme/theme';

interface AddableListPageProps<Item> extends RefreshListProps<Item>, Partial<TabLabelProps> {
  ref?: Ref<RefreshListHandle<Item>>;
  /** Without it nothing can be added. */
  add?: () => void;
}

/** A list with a button over it that adds to it. */
export function AddableListPage<Item>({ add, ...list }: AddableListPageProps<Item>) {
  return (
    <View style={styles.page}>
      <RefreshList {...list} contentContainerStyle={!!add && styles.rows} />
      {add && <IconButton icon="plus" label="新增" style={styles.add} onPress={add} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // the last row stays free of the button
  rows: { paddingBottom: 96 },
  add: {
    position: 'absolute',
    right: 26,
    bottom: 42,
    borderRadius: 22,
    boxShadow: themeVars.shadow,
    backgroundColor: themeVars.color_brand,
  },
});
