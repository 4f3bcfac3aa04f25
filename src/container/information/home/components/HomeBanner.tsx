import { memo, useCallback } from 'react';
import { Image, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { Swiper } from '~/component/pictures/Swiper';
import { look } from '~/container/information/look';
import { ServerVersion } from '~/core/serverVersion';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { BannerItem } from '../content';

const placeholder = require('~/images/home/bannerPlaceholder.png');
const ratio = 375 / 196;
const margin = themeVars.space_lg;

/** Newer servers' banner is a card over the red ground of the page. */
const frameOf = () => (ServerVersion.compatible_2_0_0() ? styles.card : styles.full);

/** Holds the banner's place while it loads, and when it could not be loaded. */
export const BannerPlace = () => (
  <View style={styles.banner}>
    <Image source={placeholder} style={frameOf()} />
  </View>
);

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
  const renderItem = useCallback(
    ({ item: { id, link, src, text } }: { item: BannerItem }) => (
      <Touch
        accessibilityLabel={text}
        style={styles.banner}
        onPress={() => navigation.navigate(link, { title: '', id, showLike: true, showWatermark: true })}
      >
        <View style={frameOf()}>
          {!!src && (
            <CacheableImage
              source={{ uri: src }}
              placeholderSource={placeholder}
              resizeMode="contain"
              style={StyleSheet.absoluteFill}
            />
          )}
          <View style={styles.caption}>
            <Text style={styles.text} numberOfLines={1}>
              {text}
            </Text>
          </View>
        </View>
      </Touch>
    ),
    [navigation],
  );
  if (!data.length) return null;
  return (
    <Swiper
      data={data}
      renderItem={renderItem}
      renderPagination={ServerVersion.compatible_2_0_0() ? Dots : undefined}
    />
  );
});

const styles = StyleSheet.create({
  banner: { width: '100%', aspectRatio: ratio, justifyContent: 'center' },
  card: {
    width: 'auto',
    height: 'auto',
    aspectRatio: ratio,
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
