/*
 * Puts together the page of the user's branch: name and introduction over a picture, then rewards,
 * the portrait banner, leaders, groups and the way to the telephone numbers. The branch id is
 * taken from the profile once, and useBranch loads the parts for it. Each part appears when its
 * own data is there, and the parts are also handed to FailedParts. Without an id the page says
 * that there is no branch and leaves out the banner and the telephone numbers.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { HeaderBackgroundImage } from '~/component/bars/HeaderBackgroundImage';
import { NavBar } from '~/component/bars/NavBar';
import { Touch } from '~/component/buttons/Touch';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { SelectCell } from '~/component/rows/SelectCell';
import { EmptyListView } from '~/component/status/EmptyListView';
import { FailedParts } from '~/component/status/FailedParts';
import { RewardCounts } from '~/container/members/rewards/RewardCounts';
import { plainText } from '~/core/plainText';
import type { PageProps } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { Leaders } from '../components/Leaders';
import { PartyGroupCard } from '../components/PartyGroupCard';
import { branchOf } from '../ownBranch';
import { useBranch } from '../useBranch';

/** The user's own branch. */
export default function V21Lodge({ navigation }: PageProps<'V21Lodge'>) {
  // With belongOrg 'a' and orgId 'b' this is 'a'. Without belongOrg it is 'b', provided that the
  // first organisation is a branch; otherwise it is undefined.
  const [id] = useState(() => branchOf(store.getState().myMes));
  // The lists are empty and memberCount is 0 until their records arrive, so no check for undefined
  // is needed below. A count of 0 shows as a blank and not as a number, since it may merely mean
  // that nothing has loaded yet.
  const { parts, intro, leaders, groups, memberCount } = useBranch(id);
  // Both are undefined until the introduction has loaded, which keeps the name and the
  // introduction off the page.
  const { orgIntro: html, orgName } = intro;
  // The two-line preview needs text without markup, and whether it appears depends on this text.
  // PartyInfo gets the html itself, so the full page keeps its formatting.
  const orgIntroText = plainText(html);
  return (
    <View style={styles.page}>
      <HeaderBackgroundImage>
        <NavBar style={styles.bar} />
        {!!orgName && <Text style={styles.name}>{orgName}</Text>}
        {!!orgIntroText && (
          <Touch quiet style={styles.intro} onPress={() => navigation.navigate('PartyInfo', { html })}>
            <Text style={styles.introText} numberOfLines={2}>
              <Text style={styles.strong}>支部简介：</Text>
              {orgIntroText}
            </Text>
            <ArrowIcon size={20} color={themeVars.color_fill} />
          </Touch>
        )}
      </HeaderBackgroundImage>
      <ScrollView style={styles.page} contentContainerStyle={styles.parts}>
        <FailedParts parts={parts} />
        <RewardCounts orgId={id} />
        {!id && <EmptyListView title="暂无所属支部" />}
        {!!id && (
          <View style={styles.banner}>
            <Image source={require('~/images/common/headerBackground.png')} style={styles.picture} />
            <SelectCell
              title="组织画像"
              titleStyle={styles.bannerTitle}
              value=" "
              splitHeight={0}
              style={styles.over}
              onPress={() => navigation.navigate('OrgPortait', { title: '组织画像', orgId: id })}
            />
          </View>
        )}
        {leaders.length > 0 && (
          <View>
            <Leaders leaders={leaders} />
          </View>
        )}
        {groups.length > 0 && (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.groups}>
            {groups.map((group) => {
              // The route calls the name of the group its title. The users travel along in the
              // params because GroupPeople loads nothing; a group without users passes an empty
              // list.
              const { name: title, users, score } = group;
              return (
                <PartyGroupCard
                  key={group.id}
                  group={group}
                  onPress={() => navigation.navigate('GroupPeople', { title, id, users: users ?? [], score })}
                />
              );
            })}
          </ScrollView>
        )}
        {!!id && (
          <SelectCell
            title="支部通讯录"
            value={memberCount ? `共${memberCount}人` : ' '}
            style={styles.book}
            onPress={() => navigation.navigate('PartyPeople', { title: '支部通讯录', id })}
          />
        )}
      </ScrollView>
    </View>
  );
}

/**
 * The banner is a picture laid out absolutely with a transparent cell of the same height, 83, on
 * top; change both heights together. Its hidden overflow cuts the picture to the rounded corners.
 * The gap in parts separates direct children, which is why Leaders is wrapped in a View: it
 * returns a title and a strip, and the gap would otherwise come between them.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'transparent' },
  bar: { backgroundColor: 'transparent' },
  name: {
    paddingHorizontal: themeVars.space_xl,
    paddingBottom: themeVars.space_md,
    fontSize: themeVars.font_size_nav_heading,
    fontWeight: 'bold',
    color: themeVars.color_fill,
  },
  intro: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    paddingBottom: themeVars.space_lg,
  },
  introText: { ...themeText.body, flex: 1, lineHeight: 22, color: themeVars.color_fill },
  strong: { fontWeight: 'bold' },
  parts: { gap: themeVars.space_md, padding: themeVars.space_xl, paddingTop: 0 },
  banner: { height: 83, justifyContent: 'center', borderRadius: themeVars.radius_sm, overflow: 'hidden' },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  over: { height: 83, backgroundColor: 'transparent' },
  bannerTitle: { fontWeight: 'bold', color: themeVars.color_fill },
  groups: { gap: themeVars.space_md },
  book: { minHeight: 68 },
});
