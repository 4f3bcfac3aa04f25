import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';
import { themeVars } from '~/theme/theme';
import { AppText } from '../text/AppText';

interface StatusRibbonProps {
  text?: string;
  statusColor?: string;
  /** Places the ribbon over a corner. */
  style?: StyleProp<ViewStyle>;
}

/** A band across the top right corner of a card, with its ends folded over the edges. */
export const StatusRibbon = ({ text = '', statusColor = '#092', style }: StatusRibbonProps) => (
  <View style={[styles.square, style]} pointerEvents="none">
    <Svg width={60} height={60}>
      <Polygon points="16.3,0 32.5,0 60,27.5 60,43.7 43.7,43.7 16.3,16.3" fill={statusColor} />
    </Svg>
    <View style={styles.band}>
      <AppText style={[styles.text, { fontSize: Math.min(11, length / text.length) }]} numberOfLines={1}>
        {text}
      </AppText>
    </View>
  </View>
);

/** Of the band, which the corner cuts off: longer texts are smaller. */
const length = 50;

const styles = StyleSheet.create({
  square: { width: 60, height: 60 },
  // turned about the square's middle, 7 below its top edge
  band: {
    ...StyleSheet.absoluteFill,
    top: 0,
    paddingTop: 7,
    alignItems: 'center',
    transform: [{ rotate: '45deg' }],
  },
  text: { lineHeight: 23, color: themeVars.color_fill },
});
