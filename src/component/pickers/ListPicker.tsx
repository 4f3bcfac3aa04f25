import type { ReactNode } from 'react';
import { usePageNavigation } from '~/navigation/PageContext';
import { RefreshList, type RefreshListProps } from '../lists/RefreshList';
import { PickerPage } from './PickerPage';
import { PickRow, type RowText } from './PickRow';
import { useChoice } from './useChoice';

interface ListPickerProps<Entry> extends Pick<RefreshListProps<Entry>, 'ref' | 'getRequestParam'> {
  title: string;
  /** What was chosen before. */
  selected?: Entry[] | null;
  /** 0 or less sets no limit. */
  maxCount?: number;
  onFinish?: (chosen: Entry[]) => void;
  textOf: (entry: Entry) => RowText;
  /** Between the bar and the list. */
  children?: ReactNode;
}

/** Chooses from a list that the server has: persons, chat groups, party groups. */
export function ListPicker<Entry extends { id: string }>({
  title,
  selected,
  maxCount,
  onFinish,
  textOf,
  children,
  ...list
}: ListPickerProps<Entry>) {
  const navigation = usePageNavigation();
  const { chosen, toggle } = useChoice(selected, maxCount);
  const finish = () => {
    onFinish?.([...chosen]);
    navigation.pop();
  };
  return (
    <PickerPage title={title} onFinish={finish}>
      {children}
      <RefreshList
        {...list}
        renderItem={({ item }) => (
          <PickRow {...textOf(item)} entry={item} picked={chosen.some(({ id }) => id === item.id)} onToggle={toggle} />
        )}
      />
    </PickerPage>
  );
}
