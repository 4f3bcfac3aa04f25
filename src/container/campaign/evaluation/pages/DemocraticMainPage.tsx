/*
 * Shows evaluations in up to four tabs, each a list with its own source. The profile in the store
 * decides which tabs appear and whether the header offers to create an evaluation. A tapped entry
 * goes through `open`, which picks the page by the tab's `pageType` and passes that number on, so
 * the next page knows which list it came from.
 */
import { useEffect, useState } from 'react';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { IconButton } from '~/component/buttons/IconButton';
import { RefreshList } from '~/component/lists/RefreshList';
import { isAfterSending } from '~/core/tapGuard';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { managedThemes, myThemes, publishedThemes, themeApprovals, type DemocraticTheme } from '../api';
import CommonListStateCell from '../components/CommonListStateCell';
import { pageTypes, periodOf, publicityOf, rightsOf } from '../states';

/** The evaluations that the user takes part in, and those that he organises or approves; the results that are public. */
export default function DemocraticMainPage({ navigation }: PageProps<'DemocraticMainPage'>) {
  const profile = useStoreState(({ myMes }) => myMes);
  const { organises, approves } = rightsOf(profile);
  // Fixed at the first render, while `organises` and `approves` follow the store. A later change
  // of the profile can show or hide tabs, but leaves the header button and the approvals source as
  // they were.
  const [isBranch] = useState(() => rightsOf(profile).isBranch);
  useEffect(() => {
    const create = (
      <IconButton
        icon="plus"
        label="新建评议"
        onPress={() => isAfterSending() || navigation.navigate('AddNewDemocraticPage')}
      />
    );
    navigation.setOptions({ headerRight: isBranch ? create : undefined });
  }, [navigation, isBranch]);

  // Without either right a user sees the first and the last tab.
  const tabs = [
    { title: '评议列表', pageType: pageTypes.mine, source: myThemes(), shown: true },
    { title: '评议管理', pageType: pageTypes.managed, source: managedThemes(), shown: organises },
    { title: '评议审批', pageType: pageTypes.approvals, source: themeApprovals({ isBranch }), shown: approves },
    { title: '评议公示', pageType: pageTypes.published, source: publishedThemes(), shown: true },
  ];
  // Approvals and published results lead to the results page. The other two share the detail page,
  // which tells them apart by `pageType`: 1 shows the organiser's view, 0 the member's tasks.
  const open = (detailModel: DemocraticTheme, pageType: number) => {
    const isResult = pageType === pageTypes.approvals || pageType === pageTypes.published;
    const page = isResult ? 'PublicityInstructionsPage' : 'DemocraticCommentDetailPage';
    navigation.navigate(page, { detailModel, pageType, status: detailModel.status, isBranch });
  };
  return (
    <Tabs eager>
      {tabs
        .filter(({ shown }) => shown)
        .map(({ title, pageType, source }) => (
          <Tab key={title} tabLabel={title}>
            <RefreshList
              {...source}
              renewsOnReturn
              renderItem={({ item }) => (
                <CommonListStateCell
                  title={item.name}
                  leftContent={
                    pageType === pageTypes.mine || pageType === pageTypes.managed ? periodOf(item) : publicityOf(item)
                  }
                  status={item.status}
                  pageType={String(pageType)}
                  onPress={() => open(item, pageType)}
                />
              )}
            />
          </Tab>
        ))}
    </Tabs>
  );
}
