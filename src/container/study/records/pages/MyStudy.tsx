import { useCallback, useRef } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { ownRecords, type StudyRecord } from '../api';
import { MyStudyItem } from '../components/MyStudyItem';
import { useLaterReturn } from '../useLaterReturn';

const keyOf = ({ id }: StudyRecord) => id;

/** Everything that the user studies. */
export default function MyStudy() {
  const list = useRef<RefreshListHandle<StudyRecord>>(null);
  const reload = useCallback(() => list.current?.refresh(true), []);
  useLaterReturn(reload);
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<StudyRecord>) => <MyStudyItem item={item} remove={reload} />,
    [reload],
  );
  return <RefreshList {...ownRecords()} ref={list} emitOnBeginDrag keyExtractor={keyOf} renderItem={renderItem} />;
}
