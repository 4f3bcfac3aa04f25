import { Touch } from '~/component/buttons/Touch';
import { FooterFlatList } from '~/component/lists/FooterFlatList';
import { StatusTagRow } from '~/component/rows/StatusTagRow';

interface Row {
  id: string;
  name: string;
  beginAt: number;
}
interface CheckupRowsProps<Item extends Row> {
  rows: Item[];
  tagOf: (row: Item) => { label: string; color: string } | undefined;
  onPress: (row: Item) => void;
}

/** Check-ups by name and begin, each with how it stands. */
export const CheckupRows = <Item extends Row>({ rows, tagOf, onPress }: CheckupRowsProps<Item>) => (
  <FooterFlatList
    data={rows}
    keyExtractor={({ id }) => id}
    renderItem={({ item }) => (
      <Touch onPress={() => onPress(item)}>
        <StatusTagRow title={item.name} time={item.beginAt} {...tagOf(item)} />
      </Touch>
    )}
  />
);
