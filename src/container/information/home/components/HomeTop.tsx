/*
 * Draws the top of a home page from whatever parts have arrived. The banner and the tiles are
 * decided separately, so one can be shown while the other still has its placeholder.
 */
import { StyleSheet, View } from 'react-native';
import { ServerVersion } from '../../../../app/serverVersion';
import { ArcHeader } from '../../../../component/ArcHeader';
import { themeVars } from '../../../../component/theme';
import type { HomeParts } from '../content';
import { BannerPlace, HomeBanner } from './HomeBanner';
import { Missing, TilesPlace, tilesHeight } from './places';
import { ShortcutGrid } from './ShortcutGrid';

interface HomeTopProps {
  /**
   * Partial, because an absent part is the sign to draw a placeholder; an empty list counts as
   * present.
   */
  parts: Partial<HomeParts>;
  /**
   * Looked at only when there are no shortcuts, so tiles that are there are shown in any case.
   */
  failed: readonly PropertyKey[];
  /**
   * Gives the tiles at least tilesHeight, so that a short grid doesn't move what follows.
   */
  keepsPlace: boolean;
}

/** The banner and the tiles, or what holds their places. */
export const HomeTop = ({ parts: { banners, shortcuts, allMenus }, failed, keepsPlace }: HomeTopProps) => (
  <>
    <View style={styles.ground}>
      {ServerVersion.compatible_2_0_0() && <ArcHeader />}
      {banners ? <HomeBanner data={banners} /> : <BannerPlace />}
    </View>
    {shortcuts ? (
      <View style={keepsPlace && styles.kept}>
        <ShortcutGrid data={shortcuts} allMenus={allMenus} />
      </View>
    ) : failed.includes('shortcuts') ? (
      <Missing what="常用应用" height={tilesHeight} />
    ) : (
      <TilesPlace />
    )}
  </>
);

const styles = StyleSheet.create({
  ground: { backgroundColor: themeVars.color_fill },
  kept: { minHeight: tilesHeight, backgroundColor: themeVars.color_fill },
});
