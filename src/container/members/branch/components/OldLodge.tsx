/*
 * Shows either the search for members or the whole branch: introduction, reward counts, leaders
 * and the member list. The profile is read from the store once and decides which branch is asked
 * for and whether records may be edited. The parts above the list stand still as long as the list
 * keeps enough room; otherwise they become the header of the list and scroll with it.
 */
import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { Touch } from '~/component/buttons/Touch';
import { RefreshList } from '~/component/lists/RefreshList';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { FailedParts } from '~/component/status/FailedParts';
import { useRecord } from '~/component/status/useRecord';
import { RewardRow, useRewardCounts } from '~/container/members/rewards/RewardCounts';
import { isAfterSending } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { branchMembers, getIntro, getLeaders, type OrgIntro } from '../api';
import { isAllowEdit } from '../ownBranch';
import { BranchIntro } from './BranchIntro';
import { BranchMemberRow } from './BranchMemberRow';
import { Leaders } from './Leaders';
import { MemberSearch } from './MemberSearch';

/** What a list needs to be of use: some four rows. */
const listRoom = 256;
const shows = { shows: 'member' } as const;

/** The user's own branch on servers before 2.1.0. */
export function OldLodge({ isSearch }: { isSearch: boolean }) {
  const navigation = usePageNavigation();
  // The initializer runs on the first render only, so later changes of the profile in the store do
  // not reach an open page.
  const [profile] = useState(() => store.getState().myMes);
  const mayEdit = isAllowEdit(profile);
  useHeaderButton(
    mayEdit ? '新增 ' : '',
    () => isAfterSending() || navigation.navigate('AddDYInformationPage', { isEdit: false }),
  );
  const [expanded, setExpanded] = useState(false);
  const { height } = useWindowDimensions();
  /** The height of the window in which too little is left for the list: there the rest goes along with it. */
  const [cramped, setCramped] = useState<number>();
  const { type, orgs, orgId, belongOrg } = profile;
  // A MEMBER reads about the branch he belongs to. Others get orgId, but only if their first
  // organisation is a branch; with orgs [{ id: 'c' }] the result is undefined and no introduction
  // is requested. Leaders and rewards go by belongOrg for every type.
  const introOrg = type === 'MEMBER' ? belongOrg : orgs?.[0]?.branch ? orgId : undefined;

  // The conditions stand inside the loaders because hooks may not be called conditionally; in
  // search mode the loader resolves to an empty record without a request.
  const intro = useRecord(async (): Promise<OrgIntro> => (introOrg && !isSearch ? getIntro(introOrg) : {}), shows);
  const leaders = useRecord(async () => (belongOrg && !isSearch ? getLeaders(belongOrg) : []), shows);
  const rewards = useRewardCounts({ orgId: isSearch ? undefined : belongOrg });
  const html = intro.record?.orgIntro;

  // This return has to stay below all the hooks, so that both modes call them in the same order.
  if (isSearch) return <MemberSearch isAllowEdit={mayEdit} />;
  // Built once and placed either above the list or inside it. The bar with the search button waits
  // until there is an introduction or the leaders have finished loading, whether they came or
  // failed.
  const head = (
    <>
      <FailedParts parts={[intro, leaders]} />
      {!!html && <BranchIntro html={html} expanded={expanded} onTurn={() => setExpanded(!expanded)} />}
      <View style={styles.gap} />
      <SectionTitle hiddenSpace title="奖惩记录" />
      <RewardRow {...rewards} />
      <View style={styles.gap} />
      {!!leaders.record?.length && (
        <>
          <Leaders leaders={leaders.record} />
          <View style={styles.gap} />
        </>
      )}
      {(!!html || leaders.status !== 'loading') && (
        <View style={styles.bar}>
          <Text style={styles.title}>支部成员</Text>
          <Touch style={styles.search} onPress={() => navigation.navigate('Lodge', { searchState: true })}>
            <Text style={themeText.secondary}>搜索</Text>
          </Touch>
        </View>
      )}
    </>
  );
  // Comparing heights instead of keeping a flag gives the layout a new chance when the window
  // turns. If the list got 90 points in a window of 640, cramped is 640 and the head scrolls
  // along; at a window height of 360 the two differ and the head stands still again until the list
  // is measured.
  const goesAlong = cramped === height;
  return (
    <View style={styles.page}>
      {!goesAlong && head}
      <RefreshList
        {...branchMembers({ searchValue: '' })}
        ListHeaderComponent={goesAlong ? head : null}
        onLayout={({ nativeEvent: { layout } }) => {
          // An unfolded introduction takes room only for a while, so it does not count. Nothing
          // resets cramped when the list grows after the head has moved into it; doing so would
          // make the layout jump back and forth.
          if (!expanded && layout.height < listRoom) setCramped(height);
        }}
        renderItem={({ item }) => <BranchMemberRow member={item} isAllowEdit={mayEdit} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  gap: { height: 10 },
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  title: { ...themeText.title, flex: 1, fontWeight: 'bold' },
  search: {
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_sm,
    borderRadius: 16,
    backgroundColor: themeVars.color_fill_base,
  },
});
