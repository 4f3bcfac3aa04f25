/*
 * Draws the user's page: a header card, the menu entries from the store with their unread counts,
 * and rows for sharing and settings. A navigation bar floats above the scrolled content, clear at
 * first and filled once the header has nearly gone. The profile is requested when the page mounts,
 * while menus and counts are just read from the store.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { ListCell } from '~/component/rows/ListCell';
import { TitleArrowRow } from '~/component/rows/TitleArrowRow';
import { ServerVersion } from '~/core/serverVersion';
import { PushManager } from '~/messaging/PushManager';
import type { PageProps } from '~/navigation/navigation.types';
import type { MenuEntry } from '~/service/menus/menu.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import { headerShape, MineHeaderCard } from '../components/MineHeaderCard';
import { ShareAppRow } from '../components/ShareAppRow';
import { mineTypes } from '../types';

/**
 * The bar fills when no more than this much of the header is left: with a header of 264, from an
 * offset of 200.
 */
const barHeight = 64;

/** The user's own page: a tab before server 2.0.0, afterwards opened from the picture in the home pages' bars. */
export default function Mine({ navigation, params }: PageProps<'Mine'>) {
  const myMenus = useStoreState((state) => state.myMenus);
  const unread = useStoreState((state) => state.unreadMessage);
  const [showNavBG, setShowNavBG] = useState(false);
  const headerHeight = coverHeight(useWindowDimensions(), headerShape);

  // void keeps the result of dispatch from being returned, since React takes what an effect
  // returns for its cleanup.
  useEffect(() => void store.dispatch(loadAsync(mineTypes.GET_MY_MESSAGE)), []);

  // The entry's own parameters come last, so a title among them wins over the menu's. The badge is
  // cleared when there is no link to follow or the navigation succeeded; after a refused one it
  // stays.
  const open = ({ title, link, menuKey, params: own }: MenuEntry) => {
    if (!link || navigation.navigate(link, { title, ...own })) PushManager.clearMenuBadge(menuKey);
  };

  // Scrolling sets the same boolean again and again, and React skips the redraw until it flips.
  // The bar's container lets touches through to the content beneath, while the bar's own buttons
  // still take theirs.
  return (
    <View style={styles.page}>
      <ScrollView
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setShowNavBG(nativeEvent.contentOffset.y >= headerHeight - barHeight)}
      >
        <MineHeaderCard />
        {DrawSepLine()}
        {myMenus.map((entry) => (
          <ListCell
            key={entry.id || entry.menuKey}
            title={entry.title}
            titleStyle={styles.title}
            msg={unread[entry.menuKey]?.count}
            showRightArrow
            onPress={() => open(entry)}
          />
        ))}
        {DrawSepLine()}
        <ShareAppRow />
        {DrawSepLine()}
        <TitleArrowRow title="设置" onPress={() => navigation.navigate('MySetting', { title: '设置' })} />
        {/* so that the picture can always be scrolled away */}
        <View style={{ height: headerHeight + 34 }} />
      </ScrollView>
      <View style={styles.bar} pointerEvents="box-none">
        <NavBar
          title={showNavBG ? params.title || '我的' : ''}
          showBackButton={ServerVersion.compatible_2_0_0() && !!params.showNav}
          style={!showNavBG && styles.clear}
        />
      </View>
    </View>
  );
}

/**
 * Taking the bar out of the layout lets the header card begin at the very top, behind it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  title: { fontWeight: 'normal' },
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  clear: { backgroundColor: 'transparent' },
});
