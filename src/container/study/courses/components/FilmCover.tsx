/*
 * Draws a full-width tappable cover whose height is worked out anew when the window changes size.
 * The server path gets the base address in front and goes through `GetThumbnail` with 512; without
 * a path the plain background is all that shows. `onPlay` decides two things at once: without it
 * the touch is disabled and the play sign is left out, so the sign stands only where a tap works.
 */
import { Image, StyleSheet, useWindowDimensions } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CacheableImage, PlaceHolderType } from '~/component/LGWidget/CacheableImage';
import { GetThumbnail } from '~/component/pictures/GetThumbnail';
import { getBaseConfig } from '~/core/environment';
import { themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';

interface FilmCoverProps {
  /** Server path of the picture. */
  picture?: string;
  /** Without it there is nothing to play. */
  onPlay?: () => unknown;
}

/** The picture over a page of films; a tap anywhere on it plays. */
export const FilmCover = ({ picture, onPlay }: FilmCoverProps) => (
  <Touch
    accessibilityLabel="播放"
    disabled={!onPlay}
    style={[styles.cover, { height: coverHeight(useWindowDimensions(), 1 / 0.56) }]}
    onPress={onPlay}
  >
    {!!picture && (
      <CacheableImage
        source={{ uri: GetThumbnail(getBaseConfig() + picture, 512) }}
        resizeMode="contain"
        placeholderType={PlaceHolderType.not}
        style={StyleSheet.absoluteFill}
      />
    )}
    {!!onPlay && <Image source={require('~/images/common/play.png')} style={styles.play} />}
  </Touch>
);

const styles = StyleSheet.create({
  cover: {
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: themeVars.color_place,
  },
  play: { width: 36, height: 36 },
});
