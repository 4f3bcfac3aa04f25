import { Image, StyleSheet } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CacheableImage, PlaceHolderType } from '~/component/LGWidget/CacheableImage';
import { GetThumbnail } from '~/component/pictures/GetThumbnail';
import { getBaseConfig } from '~/core/environment';
import { themeVars } from '~/theme/theme';

interface FilmCoverProps {
  /** Server path of the picture. */
  picture?: string | null;
  /** Without it there is nothing to play. */
  onPlay?: () => unknown;
}

/** The picture over a page of films; a tap anywhere on it plays. */
export const FilmCover = ({ picture, onPlay }: FilmCoverProps) => (
  <Touch accessibilityLabel="播放" disabled={!onPlay} style={styles.cover} onPress={onPlay}>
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
  // on a phone that is turned there must be room left below
  cover: {
    width: '100%',
    maxHeight: '50%',
    aspectRatio: 1 / 0.56,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: themeVars.color_place,
  },
  play: { width: 36, height: 36 },
});
