import type { ReactNode } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';

/**
 * The picture behind the head of the warning, branch and group pages. Given as its children, what stands on it in white never
 * reaches below it, however large the phone's letters are.
 */
export function HeaderBackgroundImage({ children }: { children?: ReactNode }) {
  const { width } = useWindowDimensions();
  const picture = (
    <Image
      source={require('~/images/common/headerBackground.png')}
      resizeMode="cover"
      style={[styles.picture, { width, height: 0.4 * width }, !!children && styles.whole]}
    />
  );
  if (!children) return picture;
  return (
    <View>
      {picture}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ picture: { position: 'absolute', top: 0, left: 0 }, whole: { minHeight: '100%' } });
