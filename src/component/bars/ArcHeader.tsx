import { Image, StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';

const arc = 28;

/** A red ground behind the top of a page, curved at its foot. */
export const ArcHeader = ({ height = 127 }: { height?: number }) => (
  <View style={[styles.ground, { height }]} pointerEvents="none">
    <View style={styles.fill} />
    <Image source={require('~/images/arc.png')} resizeMode="stretch" style={styles.arc} />
  </View>
);

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0 },
  fill: { flex: 1, backgroundColor: themeVars.color_brand },
  arc: { width: '100%', height: arc },
});
