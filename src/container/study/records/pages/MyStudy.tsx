/*
 * Shows the user's study records in one list of MyStudyItem rows. Both reports of a row end in a
 * refresh: a refusal at once, a record given up after its row has been taken out.
 */
import { useCallback, useRef } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { ownRecords, reportTime, type StudyRecord } from '../api';
import { MyStudyItem } from '../components/MyStudyItem';

const keyOf = ({ id }: StudyRecord) => id;

/** Everything that the user studies. */
export default function MyStudy() {
  const list = useRef<RefreshListHandle<StudyRecord>>(null);
  const reload = useCallback(() => list.current?.refresh(true), []);
  // The row is filtered out first, so that it goes without waiting for the refresh. If the list is
  // no longer there, the optional calls do nothing and the reply is simply dropped.
  const forget = useCallback(
    (gone: StudyRecord) => {
      const rows = list.current?.getDataSource() ?? [];
      list.current?.setDataSource(rows.filter(({ id }) => id !== gone.id));
      reload();
    },
    [reload],
  );
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<StudyRecord>) => <MyStudyItem item={item} remove={forget} onRefusal={reload} />,
    [forget, reload],
  );
  return (
    <RefreshList
      {...ownRecords()}
      ref={list}
      renewsOnReturn={reportTime}
      emitOnBeginDrag
      keyExtractor={keyOf}
      renderItem={renderItem}
    />
  );
}
