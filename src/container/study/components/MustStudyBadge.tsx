/*
 * Draws a triangle filling the upper right half of a square, with its label turned by 45 degrees
 * to run along the slanted edge.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Polygon, Text } from 'react-native-svg';
import { themeVars } from '~/theme/theme';

/** Over the top right corner of what must be studied. */
export const MustStudyBadge = ({ size = 32 }: { size?: number }) => (
  <View style={styles.corner} pointerEvents="none" accessible accessibilityLabel="必学">
    <Svg width={size} height={size} viewBox="0 0 36 36">
      <Polygon points="0,0 36,0 36,36" fill={themeVars.color_brand} />
      <Text
        x={0}
        y={0}
        transform="translate(21 15) rotate(45)"
        textAnchor="middle"
        fontSize={themeVars.font_size_badge}
        fill={themeVars.color_fill}
      >
        必学
      </Text>
    </Svg>
  </View>
);

/**
 * Taken out of the layout, so the badge moves nothing; its nearest enclosing view decides which
 * corner it sits in.
 */
const styles = StyleSheet.create({ corner: { position: 'absolute', top: 0, right: 0 } });
