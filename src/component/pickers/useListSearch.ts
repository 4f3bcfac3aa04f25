import { useRef, useState } from 'react';
import type { RefreshListHandle } from '../lists/RefreshList';

/**
 * A list that is searched at the keyboard's own key: `field` goes to the `SearchField`, `list` to the `RefreshList`.
 *
 *     const { text, field, list } = useListSearch<Branch>();
 *     <SearchField placeholder="..." {...field} />
 *     <RefreshList {...branches({ name: text })} {...list} renderItem={...} />
 *
 * An emptied field does nothing at that key; a pull takes what stands there and so brings all rows back. Further pages
 * belong to the text that the first one was asked with.
 */
export function useListSearch<Row>() {
  const ref = useRef<RefreshListHandle<Row>>(null);
  const typed = useRef('');
  const [text, setText] = useState('');
  const take = () => setText(typed.current);
  const search = () => {
    take();
    ref.current?.refresh(true);
  };
  return {
    text,
    /** What stands in the field counts from now on: for a list that is about to be asked for again anyway. */
    take,
    field: {
      onChangeText(value: string) {
        typed.current = value;
      },
      onSubmit(value: string) {
        if (value) search();
      },
    },
    list: {
      ref,
      onPull() {
        if (typed.current !== text) search();
      },
    },
  };
}
