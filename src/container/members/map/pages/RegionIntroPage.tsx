/*
 * Shows the written introduction of one area, with its cover picture on top and, if the area has a
 * `vrUrl`, a play button over the picture. The record is loaded by `params.id`. Two checks come
 * before the page itself: the state of the request, then whether there is a text at all. The
 * button hands the address to `News` by `replace`, so that page takes the place of this one.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { CachedImage } from '~/component/CachedImages';
import { EmptyListView } from '~/component/status/EmptyListView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { RichText } from '~/component/web/RichText';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import { getGisIntro } from '../api';

/** An area in words, under the way into its panorama. */
export default function RegionIntroPage({ navigation, params }: PageProps<'RegionIntroPage'>) {
  // Taken from the hook, so that the cover's height is worked out again when the window changes,
  // for instance on rotation.
  const window = useWindowDimensions();
  const { record: area, view } = useRecord(() => getGisIntro(params.id));
  if (view.status !== 'success') return <RequestStatusView {...view} />;
  // The text decides: an area with a cover or a panorama but no text still counts as empty, and
  // its play button isn't reached.
  if (!area?.intro) return <EmptyListView />;
  // `vrCover` is a path that needs the base address in front; without a cover nothing is joined,
  // as the base address alone is no picture.
  const { intro, vrCover, vrUrl } = area;
  return (
    <ScrollView style={styles.page}>
      <View style={[styles.cover, { height: coverHeight(window, 1 / 0.56) }]}>
        <CachedImage
          source={{ uri: vrCover && getBaseConfig() + vrCover }}
          resizeMode="contain"
          style={styles.picture}
        />
        {!!vrUrl && (
          <IconButton
            icon="play"
            size={44}
            label="播放全景"
            style={styles.play}
            onPress={() => navigation.replace('News', { url: vrUrl })}
          />
        )}
      </View>
      <RichText html={intro} style={styles.text} />
    </ScrollView>
  );
}

/**
 * `picture` is laid out absolutely, so it takes no room in `cover` and the button alone is centred
 * there.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: themeVars.color_fill },
  cover: { alignItems: 'center', justifyContent: 'center' },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  play: { width: 110, borderRadius: 22, backgroundColor: themeVars.color_on_picture },
  text: { margin: themeVars.space_xl },
});
