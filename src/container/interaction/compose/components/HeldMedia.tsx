/*
 * Shows the media held by a post as tiles that can be opened or removed. It keeps no state: the
 * lists come in from the owner, and a tap on a tile's corner goes back to it through removePhoto
 * or removeFilm. A tap on the face plays the film or opens the image viewer at that photo.
 */
import { Image, StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { callOnceInInterval } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { playFilm } from '~/platform/player';
import { themeVars } from '~/theme/theme';
import type { LocalMedia } from '../api';
import { filmSize } from '../filmSize';

interface TileProps {
  label: string;
  picture?: string;
  onPress: () => void;
  onRemove: () => void;
  style: StyleProp<ViewStyle>;
  isFilm?: boolean;
}

/**
 * The remove button lies over the face as its sibling, not inside it, so a tap there doesn't open
 * the picture as well. Only opening goes through the tap guard; removals may follow each other
 * quickly.
 */
const Tile = ({ label, picture, onPress, onRemove, style, isFilm }: TileProps) => (
  <View style={style}>
    <Touch style={styles.face} accessibilityLabel={label} onPress={() => callOnceInInterval(onPress)}>
      {/* photos of the camera are far larger than their tiles */}
      <Image source={{ uri: picture }} resizeMethod="resize" style={styles.picture} />
      {isFilm && <Image source={require('~/images/common/play.png')} style={styles.play} />}
    </Touch>
    <Touch style={styles.remove} accessibilityLabel={`删除${label}`} onPress={onRemove}>
      <IconFont name="searchClose" color={themeVars.color_brand} />
    </Touch>
  </View>
);

interface HeldMediaProps {
  /**
   * Their order gives the labels, from 图片1 on, and the index for the viewer. The url is the React
   * key, so it mustn't occur twice.
   */
  photos: LocalMedia[];
  film?: LocalMedia;
  removePhoto: (photo: LocalMedia) => void;
  removeFilm: () => void;
}

/** What goes along with a post: its film, or its photos three to a row. */
export function HeldMedia({ photos, film, removePhoto, removeFilm }: HeldMediaProps) {
  const navigation = usePageNavigation();
  const { width } = useWindowDimensions();
  // Three tiles, two gaps and the padding at both sides fill the window. Rounding down keeps the
  // third tile from wrapping: 341 left for tiles gives 113 each, 339 together.
  const side = Math.floor((width - 2 * themeVars.space_xl - 2 * themeVars.space_md) / 3);
  // A film wins over photos, which aren't drawn beside it. Its tile keeps its shape, so 9 by 16
  // becomes about 84 by 150; without known measures it is a square like a photo's.
  if (film) {
    return (
      <View style={styles.media}>
        <Tile
          isFilm
          label="视频"
          picture={film.thumbImage}
          style={filmSize(film, width) ?? { width: side, height: side }}
          onPress={() => playFilm({ url: film.url })}
          onRemove={removeFilm}
        />
      </View>
    );
  }
  // Without this the padding of an empty container would leave a gap under the text.
  if (!photos.length) return null;
  return (
    <View style={styles.media}>
      {photos.map((photo, index) => (
        <Tile
          key={photo.url}
          label={`图片${index + 1}`}
          picture={photo.url}
          style={{ width: side, height: side }}
          onPress={() => navigation.navigate('LGImageViewer', { images: photos, index })}
          onRemove={() => removePhoto(photo)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  media: { flexDirection: 'row', flexWrap: 'wrap', gap: themeVars.space_md, padding: themeVars.space_xl },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_fill_base },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  play: { width: 36, height: 36 },
  remove: { position: 'absolute', top: 0, right: 0 },
});
