/*
 * Turns check-ups into a list of tappable rows with title, time and status tag. The caller decides
 * what a row's state is and where a tap leads, so tabs that read different status fields can share
 * it.
 */
import { Touch } from '~/component/buttons/Touch';
import { FooterFlatList } from '~/component/lists/FooterFlatList';
import { StatusTagRow } from '~/component/rows/StatusTagRow';
import type { State } from '~/component/status/State';

interface Row {
  id: string;
  name: string;
  beginAt: number;
}
/**
 * Generic, so the callbacks get the caller's full row type and not just the three fields used
 * here.
 */
interface CheckupRowsProps<Item extends Row> {
  rows: Item[];
  stateOf: (row: Item) => State | undefined;
  onPress: (row: Item) => void;
}

/** Check-ups by name and begin, each with how it stands. */
export const CheckupRows = <Item extends Row>({ rows, stateOf, onPress }: CheckupRowsProps<Item>) => (
  <FooterFlatList
    data={rows}
    keyExtractor={({ id }) => id}
    renderItem={({ item }) => (
      <Touch onPress={() => onPress(item)}>
        <StatusTagRow title={item.name} time={item.beginAt} state={stateOf(item)} />
      </Touch>
    )}
  />
);
