import type { ListRenderItem } from 'react-native';
import type { TabLabelProps } from '~/component/bars/Tab';
import type { FloatingButtonProps } from '~/component/buttons/FloatingButton';
import { RefreshList } from '~/component/lists/RefreshList';
import type { Paged } from '~/core/request/paged';

interface AddableListPageProps<Item, Row> extends Paged<Item>, Partial<TabLabelProps> {
  /** Makes of a row of the server what the list keeps of it. */
  dataToMadel?: (item: Item) => Row;
  renderListItem: ListRenderItem<Row>;
  add: () => void;
  /** Answers nothing where nothing can be added. */
  renderAddBtn?: (add: () => void) => FloatingButtonProps | undefined;
}

const drawButton = (add: () => void) => ({ icon: 'plus', label: '新增', right: 26, bottom: 42, onPress: add });

/** A list with a button over it that adds to it. */
export const AddableListPage = <Item, Row = Item>({
  getRequestParam,
  shows,
  dataToMadel,
  renderListItem,
  add,
  renderAddBtn = drawButton,
}: AddableListPageProps<Item, Row>) => (
  <RefreshList
    renewsOnReturn
    getRequestParam={getRequestParam}
    shows={shows}
    dataToModel={dataToMadel}
    renderItem={renderListItem}
    floating={renderAddBtn(add)}
  />
);
