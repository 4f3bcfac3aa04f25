/*
 * Lays out what the home pages share: a fixed header and a scrolling column with banner, tiles and
 * the page's own content. Everything shown derives from the one `home` object, whose parts may
 * come one by one; a part that isn't there yet is replaced by a placeholder. Pulling the column
 * and the button of the failure view both call the same `home.reload`.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ArcHeader } from '~/component/bars/ArcHeader';
import { PullControl } from '~/component/lists/PullControl';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { ServerVersion } from '~/core/serverVersion';
import { themeVars } from '~/theme/theme';
import type { Home } from '../useHome';
import { BannerPlace, HomeBanner } from './HomeBanner';
import { HomeHeader } from './HomeHeader';
import { Missing, TilesPlace, tilesHeight } from './places';
import { ShortcutGrid } from './ShortcutGrid';

/** The banner and the tiles, or what holds their places. */
function Top({ parts: { banners, shortcuts, allMenus }, failed, keepsPlace }: Home) {
  // With keepsPlace the grid gets at least tilesHeight, the height that Missing is given too, so a
  // short grid doesn't pull up what stands below.
  const tiles = shortcuts ? (
    <View style={keepsPlace && styles.kept}>
      <ShortcutGrid data={shortcuts} allMenus={allMenus} />
    </View>
  ) : (
    <TilesPlace />
  );
  // The failure is looked at first: if `failed` names the shortcuts, the notice is drawn whether
  // or not there are tiles.
  return (
    <>
      <View style={styles.ground}>
        {ServerVersion.compatible_2_0_0() && <ArcHeader />}
        {banners ? <HomeBanner data={banners} /> : <BannerPlace />}
      </View>
      {failed.includes('shortcuts') ? <Missing what="常用应用" height={tilesHeight} /> : tiles}
    </>
  );
}

interface HomeFrameProps {
  /**
   * Its isEmpty replaces the whole column by the failure view. Its belowWaits holds back only the
   * children, which aren't mounted until it clears.
   */
  home: Home;
  /** What stands below the tiles. */
  children: ReactNode;
}

/** What both home pages have: the top bar, and below it one column that can be pulled. */
export const HomeFrame = ({ home, children }: HomeFrameProps) => (
  <View style={styles.page}>
    <HomeHeader logo={home.logo} />
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.column}
      showsVerticalScrollIndicator={false}
      refreshControl={<PullControl refreshing={home.refreshing} onRefresh={home.reload} />}
    >
      {home.isEmpty ? (
        <RequestStatusView status="fail" onReload={home.reload} />
      ) : (
        <>
          <Top {...home} />
          {!home.belowWaits && children}
        </>
      )}
    </ScrollView>
  </View>
);

/**
 * flexGrow lets a short column fill the height of the screen, while a long one still grows beyond
 * it and scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  column: { flexGrow: 1 },
  ground: { backgroundColor: themeVars.color_fill },
  kept: { minHeight: tilesHeight, backgroundColor: themeVars.color_fill },
});
