/*
 * Lays out the page of an activity as two tabs, one with what is known about it and one with the
 * experiences. The page that uses it supplies its own head as children and the organisers' rows,
 * while the shared rows below come from here and read the record through hooks. The loading state
 * and the refresh come in as props, and a failed load replaces the tabs altogether. The sign-in
 * bar sits outside the scroll view and so stays in sight.
 */
import type { ReactNode } from 'react';
import { RefreshControl, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Tabs } from '~/component/bars/Tabs';
import { CountBadge } from '~/component/rows/CountBadge';
import { ListItem } from '~/component/rows/ListItem';
import { SectionCard } from '~/component/rows/SectionCard';
import { SelectCell } from '~/component/rows/SelectCell';
import { FailedParts } from '~/component/status/FailedParts';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useActivity, useMissingParts, useSignCounts } from '~/container/app/InnerActivity/useActivity';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { useOpenActivity } from '../useOpenActivity';
import { ActivityAlbumSection } from './ActivityAlbumSection';
import { ActivityExperiences } from './ActivityExperiences';
import { ActivitySignInBar } from './ActivitySignInBar';
import { ActivitySummarySection } from './ActivitySummarySection';

/**
 * Takes over the whole result of useOpenActivity, so a page can spread that hook's result into the
 * props; a field added to the hook becomes a required prop here.
 */
interface DetailTabsProps extends ReturnType<typeof useOpenActivity> {
  /** What the page shows above the rows that all activities have. */
  children: ReactNode;
  /** For those who manage the activity. */
  organiserRows: ReactNode;
}

function LeaveRow() {
  const navigation = usePageNavigation();
  const { id = '' } = useActivity();
  const { vacate = 0, vacateLoad = 0 } = useSignCounts();
  // Open requests take the place of the total: with vacate 5 and vacateLoad 2 the row shows a
  // badge with 2 and a blank value, and with vacateLoad 0 it shows "5人". The label on the wrapping
  // view says in words what the badge's bare number means.
  return (
    <SelectCell
      title="请假人员"
      value={vacateLoad ? ' ' : `${vacate}人`}
      rightTitleStyle={styles.count}
      rightComponent={
        !!vacateLoad && (
          <View accessible accessibilityLabel={`${vacateLoad}人待审批`}>
            <CountBadge large count={vacateLoad} />
          </View>
        )
      }
      onPress={() => navigation.navigate('LeaveList', { id })}
    />
  );
}

/** The two halves of every activity's page: what is known about it, and what its participants write. */
export function DetailTabs({ view, refreshing, onRefresh, children, organiserRows }: DetailTabsProps) {
  // The hooks stand before the early return below, since React needs them called in the same order
  // on every render.
  const { id, operation, leave, issueList, desc } = useActivity();
  // Parts that failed while the activity itself loaded do not hide the page; they turn into a
  // notice at its top whose retry is the same onRefresh as the pull.
  const { others } = useMissingParts();
  // Loading counts as fit to draw, so the tabs stay in place during a refresh. Everything below
  // must therefore cope with fields that are still undefined.
  if (view.status !== 'success' && view.status !== 'loading') return <RequestStatusView {...view} />;
  // The experiences wait for an id, and the key mounts them afresh for another activity, so no
  // rows or ref of the previous one are carried over. Of the issues only the first title is shown,
  // or "无" if there is none.
  return (
    <Tabs>
      <InfoTab tabLabel="活动信息">
        <ScrollView refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}>
          <FailedParts parts={[{ status: others ? 'fail' : 'success', load: onRefresh }]} />
          {children}
          {!!operation && organiserRows}
          {!!leave && <LeaveRow />}
          <ListItem
            title="活动议题"
            rightTitle={issueList?.[0]?.issueTitle ?? '无'}
            rightTitleNumberOfLines={3}
            rightTitleStyle={themeText.body}
            showSpliter={false}
          />
          <SectionCard style={styles.description}>
            <Text style={styles.heading}>活动简介</Text>
            <Text style={styles.text}>{desc}</Text>
          </SectionCard>
          <ActivityAlbumSection />
          <ActivitySummarySection />
        </ScrollView>
        <ActivitySignInBar />
      </InfoTab>
      <InfoTab tabLabel="活动心得">{!!id && <ActivityExperiences key={id} />}</InfoTab>
    </Tabs>
  );
}

/**
 * The component ignores tabLabel itself; the prop is declared so that each child of Tabs can carry
 * its label.
 */
const InfoTab = ({ children }: { tabLabel: string; children: ReactNode }) => <View style={styles.tab}>{children}</View>;

const styles = StyleSheet.create({
  tab: { flex: 1 },
  count: { ...themeText.secondary, fontWeight: 'normal' },
  description: { marginTop: themeVars.space_md, gap: themeVars.space_md },
  heading: { ...themeText.title, fontWeight: '600' },
  text: { ...themeText.body, lineHeight: 22 },
});
