import { Image, StyleSheet, type ImageProps, type ImageSourcePropType, type ImageStyle } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { XView, type PressHandlers } from '../text/XView';

export interface XImageProps extends PressHandlers, Omit<ImageProps, 'source' | 'style'> {
  /** A picture of the app, or a record with an address. */
  icon?: ImageSourcePropType;
  /** Both sides of the picture; those of the style without it. */
  iconSize?: number;
  raw?: boolean;
  style?: StyleProp<ImageStyle>;
}

/** A picture that answers to presses if it is told to. */
export function XImage({ icon, iconSize, onPress, onLongPress, raw, style, resizeMode, ...image }: XImageProps) {
  const { borderRadius, borderWidth, borderColor, ...rest } = StyleSheet.flatten(style) ?? {};
  const look = {
    borderRadius,
    borderWidth,
    borderColor,
    width: iconSize ?? rest.width,
    height: iconSize ?? rest.height,
  };
  const mode = resizeMode ?? (Number(borderRadius) > 0 ? 'cover' : 'contain');
  if (!onPress && !onLongPress) {
    return <Image {...image} source={icon} resizeMode={mode} style={[rest, look]} />;
  }
  return (
    <XView raw={raw} onPress={onPress} onLongPress={onLongPress} style={[styles.box, rest as ViewStyle]}>
      <Image {...image} source={icon} resizeMode={mode} style={look} />
    </XView>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
