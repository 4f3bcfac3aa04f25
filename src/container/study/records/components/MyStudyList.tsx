/*
 * Lists the study records of one state, chosen by isEnd, as MyStudyItem rows. A record that was
 * given up is taken out of the rows that are there, whereas a refusal refreshes the list.
 */
import { useCallback, useImperativeHandle, useRef, type Ref } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import type { TabLabelProps } from '~/component/bars/Tab';
import { RefreshList, type RefreshListHandle, type RefreshListProps } from '~/component/lists/RefreshList';
import { recordsIn, type StudyRecord, type StudyState } from '../api';
import { MyStudyItem } from './MyStudyItem';

interface MyStudyListProps extends Partial<Omit<RefreshListProps<StudyRecord>, 'ref'> & TabLabelProps> {
  ref?: Ref<Pick<RefreshListHandle, 'refresh'>>;
  isEnd: StudyState;
}

const keyOf = ({ id }: StudyRecord) => id;

/** What the user has not begun, is studying or has finished. */
export function MyStudyList({ ref, isEnd, ...list }: MyStudyListProps) {
  const rows = useRef<RefreshListHandle<StudyRecord>>(null);
  // The caller gets `refresh` alone; the full handle stays in `rows`, which the items need for
  // removeWhere.
  useImperativeHandle(ref, () => ({ refresh: (inPlace) => rows.current?.refresh(inPlace) }));
  // The rows are reached through the ref at the time of the call, so this function can stay the
  // same through all renders.
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<StudyRecord>) => (
      <MyStudyItem
        item={item}
        onRefusal={() => rows.current?.refresh(true)}
        // The list is gone with the page, if the user didn't wait for the reply.
        remove={({ id }) => rows.current?.removeWhere((row) => row.id === id)}
      />
    ),
    [],
  );
  // `list` is spread last, so a prop from the caller wins over the same one set here.
  return (
    <RefreshList
      {...recordsIn({ isEnd })}
      ref={rows}
      emitOnBeginDrag
      keyExtractor={keyOf}
      renderItem={renderItem}
      {...list}
    />
  );
}
