/*
 * Shows the topics as a swiping banner, with a placeholder of the same size for the time before
 * they are loaded. Both take their height from `usePictureHeight`, so the content below does not
 * jump when the pictures replace the grey. A tap opens the page that the menu entry for topics
 * links to, with the topic's title, channel and id.
 */
import { memo, useCallback } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { Swiper } from '~/component/pictures/Swiper';
import { look } from '~/container/study/look';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { MenuManager } from '~/service/menus/MenuManager';
import { themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import type { TopicChannel } from '../api';

/**
 * Draws nothing for a single topic. The marks lie over the picture, so they let touches through to
 * it.
 */
const Marks = (current: number, count: number) =>
  count > 1 && (
    <View style={styles.marks} pointerEvents="none">
      {Array.from({ length: count }, (_, place) => (
        <View key={place} style={[styles.mark, place === current && styles.current]} />
      ))}
    </View>
  );

/**
 * The last argument is the band's padding on both sides, so it has to change together with
 * `styles.band`.
 */
const usePictureHeight = () => coverHeight(useWindowDimensions(), 343 / 102, 2 * themeVars.space_xl);

/** Holds the banner's place while it loads. */
export const TopicPlace = () => (
  <View style={styles.band}>
    <View style={[styles.picture, styles.place, { height: usePictureHeight() }]} />
  </View>
);

/** The topics that the customer puts before all others. */
export const TopicBanner = memo(function TopicBanner({ topics }: { topics: TopicChannel[] }) {
  const navigation = usePageNavigation();
  const height = usePictureHeight();
  const renderItem = useCallback(
    ({ item: { id, title, channelCode: channel, coverPicture } }: { item: TopicChannel }) => (
      <Touch
        accessibilityLabel={title}
        style={styles.band}
        onPress={() => {
          // Looked up at the tap, so the link is the one the menus hold at that moment. The entry
          // has to exist by then.
          const { link } = MenuManager.getMenuByPath('TOPIC_CODE_BWCX')!;
          navigation.navigate(link!, { title, channel, id });
        }}
      >
        <CacheableImage
          source={coverPicture ? { uri: getBaseConfig() + coverPicture } : undefined}
          style={[styles.picture, { height }]}
        />
      </Touch>
    ),
    [navigation, height],
  );
  return <Swiper data={topics} renderItem={renderItem} renderPagination={Marks} />;
});

const styles = StyleSheet.create({
  band: {
    width: '100%',
    paddingVertical: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  picture: { width: '100%', borderRadius: themeVars.radius_sm },
  place: { backgroundColor: themeVars.color_place },
  marks: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 5,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: themeVars.space_xs,
  },
  mark: { width: 12, height: 2, backgroundColor: look.marks },
  current: { backgroundColor: look.mark },
});
