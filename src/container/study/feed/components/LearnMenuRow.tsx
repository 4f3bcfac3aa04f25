/*
 * Lays out the learn menus from the store side by side in tiles of equal width. The minimum height
 * keeps the row's place while there are no menus, and an entry with an empty `id` is keyed by its
 * `menuKey`.
 */
import { StyleSheet, View } from 'react-native';
import { EnterButton } from '~/component/buttons/EnterButton';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';

/** What the server lets the user do for learning. */
export function LearnMenuRow() {
  const menus = useStoreState((state) => state.learnMenus);
  return (
    <View style={styles.row}>
      {menus.map((entry) => (
        <View key={entry.id || entry.menuKey} style={styles.tile}>
          <EnterButton {...entry} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 84, flexDirection: 'row', backgroundColor: themeVars.color_fill },
  tile: { flex: 1 },
});
