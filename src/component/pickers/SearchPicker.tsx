import { useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Paged } from '~/core/request/paged';
import { useHandBack } from '~/navigation/useHandBack';
import { SearchHeaderBar } from '../bars/SearchHeaderBar';
import type { ListFooterProps } from '../lists/ListFooter';
import { RefreshList, type RefreshListHandle } from '../lists/RefreshList';
import { PickRow, type RowText } from './PickRow';
import { useChoice } from './useChoice';

interface SearchPickerProps<Entry> extends Pick<ListFooterProps, 'loadingText' | 'endText'> {
  /** What a typed text finds. */
  found: (text: string) => Paged<Entry>;
  textOf: (entry: Entry) => RowText;
  /** What was chosen before; it stays chosen through all searches. */
  selected?: Entry[] | null;
  /** 0 or less sets no limit. */
  maxCount?: number;
  /** A tap takes the place of the last one. */
  single?: boolean;
  onFinish?: (chosen: Entry[]) => void;
  placeholder?: string;
  autoFocus?: boolean;
  /** A page holds as many rows as fill the window, and two more. */
  rowHeight?: number;
}

/** Chooses from what is searched while one types, in the bar of the page itself. */
export function SearchPicker<Entry extends { id: string }>({
  found,
  textOf,
  selected,
  maxCount,
  single,
  onFinish,
  placeholder,
  autoFocus,
  rowHeight = 65,
  ...footer
}: SearchPickerProps<Entry>) {
  const handBack = useHandBack();
  const { height } = useWindowDimensions();
  const { chosen, toggle, choose } = useChoice(selected, maxCount);
  const list = useRef<RefreshListHandle<Entry>>(null);
  const [text, setText] = useState('');
  const reload = () => list.current?.refresh(true);
  return (
    <>
      <SearchHeaderBar
        autoFocus={autoFocus}
        placeholderTitle={placeholder}
        onFinish={() => handBack(() => onFinish?.([...chosen]))}
        onSubmitEditing={reload}
        onChangeText={(typed) => {
          setText(typed);
          reload();
        }}
      />
      <RefreshList
        {...found(text)}
        ref={list}
        size={Math.ceil(height / rowHeight) + 2}
        {...footer}
        renderItem={({ item: entry }) => (
          <PickRow
            {...textOf(entry)}
            entry={entry}
            picked={chosen.some(({ id }) => id === entry.id)}
            onToggle={single ? choose : toggle}
          />
        )}
      />
    </>
  );
}
