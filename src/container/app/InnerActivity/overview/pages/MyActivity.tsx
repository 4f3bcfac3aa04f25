/*
 * Shows three tabs with the same kind of list, which differ only in the filter sent to the server.
 */
import { Tabs } from '~/component/bars/Tabs';
import { RefreshList } from '~/component/lists/RefreshList';
import { myActivities } from '../api';
import { MyActivityCard } from '../components/MyActivityCard';

/**
 * The middle tab sets no status, so it asks for the user's sign-ups whatever their status.
 */
const tabs = [
  { tabLabel: '需要参加', filter: { status: 1, apply: false } },
  { tabLabel: '自主报名', filter: { apply: true } },
  { tabLabel: '历史参与', filter: { status: 2 } },
];

const OwnList = ({ filter }: { tabLabel: string; filter: { status?: number; apply?: boolean } }) => (
  <RefreshList {...myActivities(filter)} renderItem={({ item }) => <MyActivityCard item={item} />} />
);

/** The activities and volunteer services that concern the user. */
export default function MyActivity() {
  return (
    <Tabs>
      {tabs.map((tab) => (
        <OwnList key={tab.tabLabel} {...tab} />
      ))}
    </Tabs>
  );
}
