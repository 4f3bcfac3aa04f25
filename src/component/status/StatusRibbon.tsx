import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';
import { TagText } from '../text/TagText';
import type { State } from './State';

interface StatusRibbonProps {
  state?: State;
  /** In place of what the state says. */
  text?: string;
  statusColor?: string;
  /** Places the ribbon over a corner. */
  style?: StyleProp<ViewStyle>;
}

/** A band across the top right corner of a card, with its ends folded over the edges. */
export function StatusRibbon({
  state,
  text = state?.text ?? '',
  statusColor = state?.color ?? '#092',
  style,
}: StatusRibbonProps) {
  const { fontScale } = useWindowDimensions();
  const fontSize = Math.min(11 * Math.min(fontScale, 1.3), room / (text.length + 1));
  return (
    <View style={[styles.square, style]} pointerEvents="none">
      <Svg width={60} height={60}>
        <Polygon points="16.3,0 32.5,0 60,27.5 60,43.7 43.7,43.7 16.3,16.3" fill={statusColor} />
      </Svg>
      <View style={styles.band}>
        <TagText allowFontScaling={false} style={[styles.text, { fontSize }]} numberOfLines={1}>
          {text}
        </TagText>
      </View>
    </View>
  );
}

/** Along the middle of the band. Its slanted ends take as much from a text as that is high. */
const room = 60;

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
  text: { lineHeight: 23 },
});
