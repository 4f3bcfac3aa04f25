/*
 * Asks for the counts of the first category and lets the answer pick the layout: a single
 * organisation gets one card per category, several get a tab per category. In the second case the
 * first answer serves only for that choice, and each tab loads its own rows.
 */
import { ScrollView } from 'react-native';
import { Tabs } from '~/component/bars/Tabs';
import { RefreshList } from '~/component/lists/RefreshList';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { MenuManager, MenuPaths } from '~/service/menus/MenuManager';
import { meetingStatistics, organisationCounts, type OrgCount } from '../api';
import { CategoryCard, OrganisationCards } from '../components/MeetingCounts';

/**
 * A function, so that the menus are read when needed and not once at import.
 */
const categories = () => MenuManager.getMenusByPath(MenuPaths.createActivity);

/**
 * The answer holds all rows at once, so its length is the total and no further page is asked for.
 * A missing result counts as 0 rows. `tabLabel` is there for the Tabs around it.
 */
const CategoryTab = (filter: { tabLabel: string; categoryId: string; orgId: string }) => (
  <RefreshList<any, OrgCount>
    {...organisationCounts({ categoryId: filter.categoryId, orgId: filter.orgId })}
    getStandardData={({ result }: { result?: OrgCount[] }) => ({ records: result ?? [], total: result?.length ?? 0 })}
    getIsLoadAll={() => true}
    renderItem={({ item }) => <OrganisationCards item={item} />}
  />
);

/** How many meetings an organisation had to hold and held; the server says whether it is one or many. */
export default function ActivityStatistics({ params: { orgId = '' } }: PageProps<'ActivityStatistics'>) {
  // Relies on the menu having at least one category with params.
  const { record: counts, view } = useRecord(() => meetingStatistics(categories()[0]!.params!.categoryId, orgId));
  return (
    <RequestStatusView {...view}>
      {!counts || counts.single ? (
        <ScrollView>
          {counts?.result.map((row) => (
            <CategoryCard key={row.categoryId} item={row} />
          ))}
        </ScrollView>
      ) : (
        <Tabs>
          {categories().map(({ title, params }) => (
            <CategoryTab key={title} tabLabel={title} categoryId={params!.categoryId} orgId={orgId} />
          ))}
        </Tabs>
      )}
    </RequestStatusView>
  );
}
