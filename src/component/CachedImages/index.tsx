import type { ReactElement, ReactNode } from 'react';
import {
  Image,
  ImageBackground,
  StyleSheet,
  View,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { ImageCacheManager } from '~/service/files/ImageCacheManager';
import { hasPicture, serverAddressOf, usePictureFile } from './usePictureFile';

type Drawing = Omit<ImageProps, 'source'> & { source?: ImageSourcePropType; children?: ReactNode };

export interface CachedImageProps extends Omit<ImageProps, 'source'> {
  /** An address, or a picture of the app. */
  source?: ImageSourcePropType | { uri?: string | null } | null;
  /** Shown when there is no address or the picture can't be had. */
  fallbackSource?: ImageSourcePropType;
  /** Whether the grey box that holds the place carries its picture. */
  showPlaceholder?: boolean;
  placeholderSize?: 'normal' | 'big';
  /** Draws the picture in another element. */
  renderImage?: (props: Drawing) => ReactElement;
  children?: ReactNode;
}

const placeholders = {
  normal: require('../LGWidget/CacheableImage/images/normal.png'),
  big: require('../LGWidget/CacheableImage/images/big.png'),
};

const getFile = (uri: string) => ImageCacheManager.getFile({ uri });

function drawImage({ children, source, ...props }: Drawing): ReactElement {
  if (!children) return <Image {...props} source={source} />;
  return (
    <ImageBackground
      {...props}
      source={source}
      imageStyle={{ borderRadius: StyleSheet.flatten(props.style)?.borderRadius }}
    >
      {children}
    </ImageBackground>
  );
}

/** A server's picture from the phone's own copy, which is fetched the first time. */
export function CachedImage({
  source,
  style,
  fallbackSource,
  showPlaceholder = true,
  placeholderSize = 'normal',
  renderImage = drawImage,
  ...rest
}: CachedImageProps) {
  const address = serverAddressOf(source);
  const { waiting, file, drawn } = usePictureFile(address, getFile);

  if (waiting && !file && !(drawn && fallbackSource)) {
    return (
      <View style={[style as StyleProp<ViewStyle>, styles.placeholder]}>
        {showPlaceholder && <Image source={placeholders[placeholderSize]} />}
      </View>
    );
  }
  const isLocalFile = !!(source as { uri?: string } | null)?.uri && !address;
  const own = (source ?? undefined) as ImageSourcePropType | undefined;
  const isMissing = !file && !fallbackSource && (!!address || !hasPicture(source)); // grey, not a hole in the page
  return renderImage({
    ...rest,
    style: isMissing || !style ? [styles.fill as StyleProp<ImageStyle>, style] : style,
    source: file ? { uri: file } : isLocalFile ? own : (fallbackSource ?? own),
  });
}

const fill = '#EEE';
const styles = StyleSheet.create({
  fill: { backgroundColor: fill },
  placeholder: { backgroundColor: fill, alignItems: 'center', justifyContent: 'center' },
});
