/*
 * Draws a tilted round stamp, green with '已通过' when agreed and in the brand colour with '已驳回' when
 * not. It ignores touches, so whatever lies under it can still be pressed, and the caller's style
 * comes last and can place it.
 */
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';

/** A stamp over a decided request. */
export const StatusStamp = ({ agreed, style }: { agreed: boolean; style?: StyleProp<ViewStyle> }) => {
  const colour = agreed ? themeVars.color_status_green : themeVars.color_brand;
  return (
    <View style={[styles.ring, { borderColor: colour }, style]} pointerEvents="none">
      <Text style={[styles.text, { color: colour }]} allowFontScaling={false}>
        {agreed ? '已通过' : '已驳回'}
      </Text>
    </View>
  );
};

/**
 * The radius is half of the 72 wide ring, which makes it a circle; change them together.
 */
const styles = StyleSheet.create({
  ring: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 36,
    opacity: 0.75,
    transform: [{ rotate: '-18deg' }],
  },
  text: { fontSize: themeVars.font_size_heading, fontWeight: 'bold' },
});
