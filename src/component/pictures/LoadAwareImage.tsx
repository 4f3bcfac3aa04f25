import { useState } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageProps,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

interface LoadAwareImageProps extends Omit<ImageProps, 'style'> {
  style?: StyleProp<ImageStyle>;
  /** The picture is there. */
  handLoad?: () => void;
}

/** A picture whose place is coloured until it has come. No page uses it today. */
export function LoadAwareImage({ style, handLoad, onLoad, ...image }: LoadAwareImageProps) {
  const [loaded, setLoaded] = useState(false);
  const fill = loaded ? 'transparent' : (StyleSheet.flatten(style)?.backgroundColor ?? '#ddd');
  return (
    <View style={[style as StyleProp<ViewStyle>, { backgroundColor: fill }]}>
      <Image
        resizeMode="cover"
        {...image}
        style={[style, styles.picture]}
        onLoad={(event) => {
          setLoaded(true);
          onLoad?.(event);
          handLoad?.();
        }}
      />
    </View>
  );
}

// the box stands in its place with the same style
const styles = StyleSheet.create({
  picture: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    margin: 0,
    backgroundColor: 'transparent',
  },
});
