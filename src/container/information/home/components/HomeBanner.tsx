/*
 * Shows articles as a swiper of captioned pictures, and offers a placeholder for the time without
 * them. Both take their measures from useFrames, so the content below doesn't move when the
 * articles replace the placeholder. The server's version decides between a card with its own dots
 * and a picture across the full width.
 */
import { memo, useCallback, useMemo } from 'react';
import { Image, StyleSheet, Text, View, type ViewStyle, useWindowDimensions } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { Swiper } from '~/component/pictures/Swiper';
import { look } from '~/container/information/look';
import { ServerVersion } from '~/core/serverVersion';
import { usePageNavigation } from '~/navigation/PageContext';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import type { BannerItem } from '../content';

const placeholder = require('~/images/home/bannerPlaceholder.png');
/**
 * Width by height, about 1.91.
 */
const ratio = 375 / 196;
const margin = themeVars.space_lg;

/** Newer servers' banner is a card over the red ground of the page. */
function useFrames() {
  // The card is narrower than the page by a margin on each side, so its height shrinks by 2 *
  // margin / ratio to keep the proportions. Were the margin 12, the card would lose 24 in width
  // and 24 / 1.91, about 12.5, in height.
  const height = coverHeight(useWindowDimensions(), ratio);
  const isCard = ServerVersion.compatible_2_0_0();
  // Keeps the same style arrays until the height or the kind of frame changes. renderItem depends
  // on them, so fresh arrays on each render would also make a fresh renderItem each time.
  return useMemo(
    () => ({
      banner: [styles.banner, { height }],
      frame: isCard ? [styles.card, { height: height - (2 * margin) / ratio }] : styles.full,
    }),
    [height, isCard],
  );
}

/** Holds the banner's place while it loads, and when it could not be loaded. */
export function BannerPlace() {
  const { banner, frame } = useFrames();
  return (
    <View style={banner}>
      <Image source={placeholder} style={frame} />
    </View>
  );
}

/**
 * Called by Swiper as a function, not mounted as a component, so it can't use hooks of its own.
 * With index 1 and count 3 it draws dots 6, 12 and 6 wide. Touches pass through to the picture
 * below.
 */
const Dots = (index: number, count: number) => (
  <View style={styles.dots} pointerEvents="none">
    {Array.from({ length: count }, (_, place) => (
      <View key={place} style={[styles.dot, place === index && styles.current]} />
    ))}
  </View>
);

/** The customer's picked articles, one after the other. */
export const HomeBanner = memo(function HomeBanner({ data }: { data: BannerItem[] }) {
  const navigation = usePageNavigation();
  const { banner, frame } = useFrames();
  // The route comes with the item as `link`, so the banner needn't know the kinds of articles. The
  // title is passed empty and the id tells the page what to load.
  const renderItem = useCallback(
    ({ item: { id, link, src, text } }: { item: BannerItem }) => (
      <Touch
        accessibilityLabel={text}
        style={banner}
        onPress={() => navigation.navigate(link, { title: '', id, showLike: true, showWatermark: true })}
      >
        <View style={frame}>
          <CacheableImage
            source={{ uri: src }}
            placeholderSource={placeholder}
            resizeMode="contain"
            style={StyleSheet.absoluteFill}
          />
          <View style={styles.caption}>
            <Text style={styles.text} numberOfLines={lines(1)}>
              {text}
            </Text>
          </View>
        </View>
      </Touch>
    ),
    [navigation, banner, frame],
  );
  // Has to stay below the hooks, which must run in the same order on each render. An empty list
  // means that there are no articles, and takes no room; a list that hasn't come is the parent's
  // case, which then draws BannerPlace.
  if (!data.length) return null;
  return (
    <Swiper
      data={data}
      renderItem={renderItem}
      renderPagination={ServerVersion.compatible_2_0_0() ? Dots : undefined}
    />
  );
});

/**
 * The dots are drawn outside the card, so their offsets from the edges add the card's margin to
 * the space within it.
 */
const styles = StyleSheet.create({
  banner: { width: '100%', justifyContent: 'center' },
  card: {
    width: 'auto',
    marginHorizontal: margin,
    overflow: 'hidden',
    borderRadius: themeVars.space_md,
    backgroundColor: themeVars.color_fill_base,
  },
  full: { width: '100%', height: '100%', overflow: 'hidden', backgroundColor: themeVars.color_fill_base },
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 28,
    paddingLeft: themeVars.space_lg,
    paddingRight: 80,
    paddingBottom: themeVars.space_md,
    // the phone and the browser know it by different names
    experimental_backgroundImage: look.bannerShade,
    backgroundImage: look.bannerShade,
  } as ViewStyle,
  text: { ...themeText.reading, color: themeVars.color_fill },
  dots: {
    position: 'absolute',
    right: margin + themeVars.space_lg,
    bottom: margin + themeVars.space_md,
    flexDirection: 'row',
    gap: themeVars.space_sm,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: themeVars.color_shade },
  current: { width: 12, backgroundColor: themeVars.color_fill },
});
