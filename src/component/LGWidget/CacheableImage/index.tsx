import {
  Image,
  StyleSheet,
  View,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { hasPicture, serverAddressOf, usePictureFile } from '~/component/CachedImages/usePictureFile';
import { FileCache } from '~/service/files/FileCache';

export const PlaceHolderType = { big: 'big', normal: 'normal', not: 'not' } as const;
export type PlaceHolderType = (typeof PlaceHolderType)[keyof typeof PlaceHolderType];

export interface CacheableImageProps extends Omit<ImageProps, 'source' | 'style'> {
  /** An address, or a picture of the app. */
  source?: ImageSourcePropType | { uri?: string | null } | null;
  /** Of the box around the picture. */
  style?: StyleProp<ViewStyle>;
  /** Of the picture, which fills the box unless told otherwise. */
  imageStyle?: StyleProp<ImageStyle>;
  /** Shown while the picture loads, in place of the built-in sign. */
  placeholderSource?: ImageSourcePropType;
  placeholderType?: PlaceHolderType;
}

const signs = { big: require('./images/big.png'), normal: require('./images/normal.png'), not: undefined };

const download = (address: string) => FileCache.downloadFile(address);

/** A picture that keeps its box grey until its file is on the phone. */
export function CacheableImage({
  source,
  style,
  imageStyle,
  placeholderSource,
  placeholderType = PlaceHolderType.normal,
  ...rest
}: CacheableImageProps) {
  const address = serverAddressOf(source);
  const { waiting, file } = usePictureFile(address, download);
  const own = hasPicture(source) ? (source as ImageSourcePropType) : undefined;
  const imageSource = address ? !waiting && file && { uri: file } : own;
  const sign = signs[placeholderType];
  const corners = { borderRadius: StyleSheet.flatten(style)?.borderRadius as number | undefined };
  const picture = [styles.picture, corners, imageStyle];

  return (
    <View style={[styles.box, style, !imageSource && styles.empty]}>
      {imageSource ? (
        <Image {...rest} source={imageSource} style={picture} />
      ) : placeholderSource ? (
        <Image source={placeholderSource} style={picture} />
      ) : (
        sign && <Image source={sign} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  empty: { backgroundColor: '#eee', alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
});
