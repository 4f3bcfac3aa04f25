/*
 * Builds the community tab from the menu entries in the store. Two of them, the share circle and
 * the wishes, become rows on top that open pages of their own; those with a page in `inner` become
 * tabs. Opening either row also clears its unread badge, and the badge on the share row is worked
 * out from the unread counts in the same store.
 */
import type { ComponentType } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Tabs } from '~/component/bars/Tabs';
import { Touch } from '~/component/buttons/Touch';
import { lazyPage } from '~/component/lazyPage';
import { HeaderAvatar } from '~/component/pictures/HeaderAvatar';
import { IconFont } from '~/component/pictures/IconFont';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { MissingMenus } from '~/component/status/MissingMenus';
import { TagText } from '~/component/text/TagText';
import type { PageProps } from '~/navigation/navigation.types';
import type { MenuEntry } from '~/service/menus/menu.types';
import { clearMenuBadge } from '~/service/menus/unread';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { getBadge } from './badge';

/**
 * Menu keys and the page that each shows inside its tab. The lazy components are made once,
 * outside the render: made anew each time they would be new types to React, which would unmount
 * the tab and lose its state.
 */
const inner: Record<string, ComponentType<any> | undefined> = {
  APP_MENU_KEY_VOLUNTEER_SERVICE: lazyPage(() => require('../volunteer/pages/VolunteerServiceList')),
  APP_MENU_KEY_SERVICE_ACTIVITY: lazyPage(() => require('../masses/pages/DQHD')),
  APP_MENU_KEY_SPACE_ADVANCE: lazyPage(() => require('../venues/pages/VenueBooking')),
  APP_MENU_KEY_SERVICE_BENEFIT: lazyPage(() => require('../benefits/pages/ServiceBenefit')),
};

/** The way to the share circle, with what is new there. */
function ShareRow({ entry, onOpen }: { entry: MenuEntry; onOpen: () => void }) {
  // The selector returns the stored map itself, and `getBadge` runs on it afterwards. Called
  // inside the selector, its fresh object would look like a change each time. With 120 new answers
  // the badge reads `99+`; with none but some new posts it is a dot with an empty text.
  const badge = getBadge(useStoreState(({ unreadMessage }) => unreadMessage)); // a new record each time
  return (
    <Touch style={styles.share} accessibilityLabel={`${entry.title} ${badge?.text ?? ''}`} onPress={onOpen}>
      <Image source={require('~/images/share/redCircle.png')} style={styles.shareIcon} />
      <Text style={styles.shareTitle} numberOfLines={2}>
        {entry.title}
      </Text>
      {badge?.badgeType === 'text' && (
        <View style={styles.badge}>
          <TagText style={styles.count}>{badge.text}</TagText>
        </View>
      )}
      {badge?.badgeType === 'dot' && <View style={styles.dot} />}
      <IconFont name="likeFilled" size={14} color={themeVars.color_brand} />
      <Text style={styles.join} numberOfLines={1}>
        一起加入吧
      </Text>
      <ArrowIcon />
    </Touch>
  );
}

/** The community services that the customer's server offers the user, each on a tab. */
export default function ActivityHome({ navigation, showNav, navTitle }: PageProps) {
  // The order of the entries is the order of the tabs.
  const entries = useStoreState(({ serviceMenus }) => serviceMenus);
  // Gives undefined for a service that the server does not offer, and the row that depends on it
  // is then left out.
  const entryOf = (key: string) => entries.find(({ menuKey }) => menuKey === key);
  const share = entryOf('APP_MENU_KEY_RED_SHARE');
  return (
    <View style={styles.page}>
      {showNav && <NavBar title={navTitle} showBackButton={false} leftComponent={<HeaderAvatar />} />}
      {share && (
        <ShareRow
          entry={share}
          onOpen={() => {
            // The cast is for the type checker; at run time the link of the entry decides which
            // page opens. The badge is cleared after `navigate` has reported success, so a page
            // that did not open keeps its unread mark.
            if (!navigation.navigate(share.link as 'RedCircle', { title: share.title })) return;
            clearMenuBadge('APP_MENU_KEY_RED_SHARE');
          }}
        />
      )}
      {DrawSepLine()}
      {entryOf('APP_MENU_KEY_WXY') && (
        <Touch
          style={styles.wishes}
          onPress={() => {
            // The same order as for the share row: first open the page, then clear the badge if
            // that worked.
            if (navigation.navigate('HelpParirsMainPage')) clearMenuBadge('APP_MENU_KEY_WXY');
          }}
        >
          <Image source={require('~/images/common/headerBackground.png')} style={styles.ground} />
          <Text style={styles.wishTitle}>微心愿</Text>
          <Text style={styles.wishText}>凝聚微力量，用爱心点亮微心愿</Text>
        </Touch>
      )}
      {entries.length > 0 ? (
        <Tabs>
          {entries.map(({ menuKey, title }) => {
            // Undefined for entries without a tab, such as the share circle and the wishes, which
            // have their rows above. The `&&` below then puts nothing in their place, so an
            // unknown key from the server does no harm.
            const Inner = inner[menuKey];
            return Inner && <Inner key={menuKey} tabLabel={title} navigation={navigation} hiddenNav />;
          })}
        </Tabs>
      ) : (
        <MissingMenus style={styles.empty} />
      )}
    </View>
  );
}

/**
 * In the share row `join` has the larger `flexShrink`, so on a narrow screen the invitation gives
 * way before the title does, and its automatic margin pushes it to the right edge. `ground` sets
 * width and height besides filling its parent, because a bundled image otherwise brings its own
 * size. Rows have a `minHeight` rather than a fixed one, so they can grow with larger text.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  share: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  shareIcon: { width: 32, height: 32, borderRadius: 16 },
  shareTitle: { ...themeText.title, flexShrink: 1, fontWeight: 'bold' },
  badge: {
    minWidth: 18,
    minHeight: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: themeVars.space_xs,
    borderRadius: 12,
    backgroundColor: themeVars.color_brand,
  },
  count: { fontSize: themeVars.font_size_badge },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: themeVars.color_brand },
  join: { ...themeText.secondary, flexShrink: 4, marginLeft: 'auto' },
  empty: { minHeight: 0 }, // nothing scrolls here when the phone is turned
  wishes: { minHeight: 84, justifyContent: 'center', padding: themeVars.space_xl, gap: themeVars.space_xs },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  wishTitle: { fontSize: themeVars.font_size_nav_heading, fontWeight: 'bold', color: themeVars.color_fill },
  wishText: { ...themeText.body, color: themeVars.color_fill },
});
