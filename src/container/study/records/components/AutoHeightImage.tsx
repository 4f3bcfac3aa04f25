import { StyleSheet, type ImageProps, type ImageStyle, type StyleProp } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { look } from '~/container/study/look';
import { getBaseConfig } from '~/core/environment';

interface AutoHeightImageProps extends Pick<ImageProps, 'alt' | 'resizeMode'> {
  /** An address, or a path on the server. */
  src?: string;
  /** How high the picture is in parts of its width. */
  radio?: number;
  style?: StyleProp<ImageStyle>;
}

/** A picture as wide as its place, and no higher than that. No page uses it today. */
export const AutoHeightImage = ({
  src = '',
  radio = 1,
  alt = '',
  resizeMode = 'cover',
  style,
}: AutoHeightImageProps) => (
  <CachedImage
    source={{ uri: src.startsWith('/') ? getBaseConfig() + src : src }}
    alt={alt}
    resizeMode={resizeMode}
    showPlaceholder={false}
    style={[styles.picture, { aspectRatio: 1 / radio }, style]}
  />
);

const styles = StyleSheet.create({ picture: { width: '100%', maxHeight: '100%', backgroundColor: look.noPicture } });
