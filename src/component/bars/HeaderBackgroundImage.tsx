import { Image, StyleSheet, useWindowDimensions } from 'react-native';

/** The picture behind the head of the warning, branch and group pages. */
export function HeaderBackgroundImage() {
  const { width } = useWindowDimensions();
  return (
    <Image
      source={require('~/images/common/headerBackground.png')}
      resizeMode="cover"
      style={[styles.picture, { width, height: 0.4 * width }]}
    />
  );
}

const styles = StyleSheet.create({ picture: { position: 'absolute', top: 0, left: 0 } });
