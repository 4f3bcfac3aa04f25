/*
 * Lets a tab choose a kind of server trouble and lists the visits requested under it. The keys of
 * `troubles` go into the request and its values label the tabs; both come in the same order, so
 * one position serves for both.
 */
import { useState } from 'react';
import { TabBar } from '~/component/bars/TabBar';
import { RefreshList } from '~/component/lists/RefreshList';
import { ListItem } from '~/component/rows/ListItem';
import { troubledVisits, troubles, type Trouble, type Visit } from '../api';

const names = Object.keys(troubles) as Trouble[];

/** The same list over a server that makes trouble; rows that it sends damaged are left out. */
export default function TroubledLists() {
  const [tab, setTab] = useState(0);
  const trouble = names[tab]!;
  // The key makes React mount a new list for each trouble, so rows or errors of the former one
  // can't linger.
  return (
    <>
      <TabBar tabs={Object.values(troubles)} activeTab={tab} goToPage={setTab} />
      <RefreshList
        {...troubledVisits({ trouble })}
        key={trouble}
        dataToModel={(visit: Visit) => ({ ...visit, key: visit.id })}
        renderItem={({ item }) => (
          <ListItem title={item.title} subTitle={[item.kind, item.userName].filter(Boolean).join(' ')} />
        )}
      />
    </>
  );
}
