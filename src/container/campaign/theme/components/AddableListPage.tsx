import type { ReactNode } from 'react';
import { StyleSheet, View, type ListRenderItem } from 'react-native';
import type { TabLabelProps } from '~/component/bars/Tab';
import { IconButton } from '~/component/buttons/IconButton';
import { RefreshList } from '~/component/lists/RefreshList';
import type { Paged } from '~/core/request/paged';
import { themeVars } from '~/theme/theme';

interface AddableListPageProps<Item, Row> extends Paged<Item>, Partial<TabLabelProps> {
  /** Makes of a row of the server what the list keeps of it. */
  dataToMadel?: (item: Item) => Row;
  renderListItem: ListRenderItem<Row>;
  add: () => void;
  /** Answers nothing where nothing can be added. */
  renderAddBtn?: (add: () => void) => ReactNode;
}

const drawButton = (add: () => void) => <IconButton icon="plus" label="新增" style={styles.add} onPress={add} />;

/** A list with a button over it that adds to it. */
export function AddableListPage<Item, Row = Item>({
  getRequestParam,
  shows,
  dataToMadel,
  renderListItem,
  add,
  renderAddBtn = drawButton,
}: AddableListPageProps<Item, Row>) {
  const button = renderAddBtn(add);
  return (
    <View style={styles.page}>
      <RefreshList
        renewsOnReturn
        getRequestParam={getRequestParam}
        shows={shows}
        dataToModel={dataToMadel}
        renderItem={renderListItem}
        contentContainerStyle={!!button && styles.rows}
      />
      {button}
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
