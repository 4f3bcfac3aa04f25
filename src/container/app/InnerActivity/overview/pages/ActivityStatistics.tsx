import { failureText } from '../../../../../core/request/failure';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { Tabs } from '../../../../../component/bars/Tabs';
import { Toast } from '../../../../../component/LGWidget/Toast';
import { RefreshList } from '../../../../../component/lists/RefreshList';
import { RequestStatusView, type RequestStatus } from '../../../../../component/status/RequestStatusView';
import type { PageProps } from '../../../../../navigation/navigation.types';
import { MenuManager, MenuPaths } from '../../../../../service/menus/MenuManager';
import { meetingStatistics, organisationCounts, type MeetingStatisticsReply, type OrgCount } from '../api';
import { CategoryCard, OrganisationCards } from '../components/MeetingCounts';

const { LOADING, SUCCESS, FAIL } = RequestStatusView.status;
const categories = () => MenuManager.getMenusByPath(MenuPaths.createActivity);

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
  const [status, setStatus] = useState<RequestStatus>(LOADING);
  const [counts, setCounts] = useState<MeetingStatisticsReply>({ single: true, result: [] });
  const load = useCallback(async () => {
    setStatus(LOADING);
    try {
      setCounts(await meetingStatistics(categories()[0]!.params!.categoryId, orgId));
      setStatus(SUCCESS);
    } catch (error) {
      Toast.fail(failureText(error));
      setStatus(FAIL);
    }
  }, [orgId]);
  useEffect(() => void load(), [load]);
  return (
    <RequestStatusView status={status} onReload={load}>
      {counts.single ? (
        <ScrollView>
          {counts.result.map((row) => (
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
