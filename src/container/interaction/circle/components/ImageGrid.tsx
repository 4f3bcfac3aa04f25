/*
 * Lays out a post's media in a wrapping grid, with the cell size, gap and width worked out from
 * the number of items and the window width. A film shows its still picture under a play icon and
 * starts the player on a tap. A picture shows a square thumbnail and opens the image viewer at its
 * own position.
 */
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { GetThumbnail } from '~/component/pictures/GetThumbnail';
import { callOnceInInterval } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { playFilm } from '~/platform/player';
import { themeVars } from '~/theme/theme';
import { gridOf, videoSize } from '../mediaSize';

/** A picture or film by its full addresses. */
export interface ViewerItem {
  /** A still picture. */
  thumb: string;
  /**
   * A film is played from this address. For a picture it yields both the grid's thumbnail and the
   * address given to the viewer, so thumb is not used there.
   */
  origin: string;
  /** "video", or anything else for a picture. */
  type: string;
  /**
   * Width and height matter for films, whose frame is sized by videoSize; pictures are cropped to
   * square cells.
   */
  width?: number;
  height?: number;
}

/** The pictures of a post, or its film. */
export function ImageGrid({ images = [] }: { images?: ViewerItem[] }) {
  const navigation = usePageNavigation();
  const window = useWindowDimensions();
  // The default value covers undefined but not null, so anything that is no array ends here,
  // before its length is read.
  if (!Array.isArray(images)) return null;
  const { cell, gap, width } = gridOf(images.length, window.width);
  // The fixed width, which decides where rows wrap, applies when no item is a film; a film brings
  // its own size.
  return (
    <View style={[styles.grid, { gap }, images.every(({ type }) => type !== 'video') && { width }]}>
      {images.map((image, index) =>
        image.type === 'video' ? (
          <Touch
            key={index}
            accessibilityLabel="播放视频"
            style={[styles.video, videoSize(image, window.width)]}
            onPress={() => callOnceInInterval(() => playFilm({ url: image.origin }))}
          >
            <CachedImage source={{ uri: image.thumb }} style={StyleSheet.absoluteFill} resizeMode="cover" />
            <Image source={require('~/images/common/play.png')} style={styles.play} />
          </Touch>
        ) : (
          <Touch
            key={index}
            accessibilityLabel={`图片${index + 1}`}
            onPress={() =>
              navigation.navigate('LGImageViewer', { index, images: images.map(({ origin: url }) => ({ url })) })
            }
          >
            <CachedImage
              source={{ uri: GetThumbnail(image.origin, 512) }}
              style={{ width: cell, height: cell }}
              resizeMode="cover"
            />
          </Touch>
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  video: { alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_place },
  play: { width: 36, height: 36 },
});
