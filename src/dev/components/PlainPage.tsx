/*
 * Shows visits under a row of tabs for their kinds, with a button that opens the form for a new
 * one. The chosen tab is kept as a position, from which the kind in the list's request is worked
 * out at each render.
 */
import { useRef, useState } from 'react';
import { TabBar } from '~/component/bars/TabBar';
import { BigButton } from '~/component/buttons/BigButton';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { ListItem } from '~/component/rows/ListItem';
import { millToDate } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { visitKinds, visits, type Visit } from '../api';

/** A list with a filter, written as any page would be: e2e/plainPage.test.ts makes its life hard. */
export default function PlainPage() {
  const navigation = usePageNavigation();
  const [tab, setTab] = useState(0);
  const list = useRef<RefreshListHandle<Visit>>(null);

  // Setting the position it already has changes no state, but the list is asked to refresh all the
  // same.
  const choose = (position: number) => {
    setTab(position);
    list.current?.refresh();
  };

  // The first tab stands for all kinds and shifts the rest by one: tab 1 reads visitKinds[0],
  // while tab 0 reads index -1, finds undefined and sends an empty kind.
  return (
    <>
      <TabBar tabs={['全部', ...visitKinds]} activeTab={tab} goToPage={choose} />
      <RefreshList
        {...visits({ kind: visitKinds[tab - 1] ?? '' })}
        ref={list}
        renderItem={({ item }) => (
          <ListItem
            title={item.title}
            subTitle={[item.kind, item.userName].filter(Boolean).join(' ')}
            rightTitle={millToDate(item.date)!}
          />
        )}
      />
      <BigButton title="新增走访" onPress={() => navigation.navigate('dev/components', { section: 'PlainForm' })} />
    </>
  );
}
