import { Image, StyleSheet, Text } from 'react-native';
import { Touch } from '../buttons/Touch';
import { themeVars } from '../../theme/theme';

interface BackButtonProps {
  /** Beside the arrow. */
  title?: string;
  tintColor?: string;
  onPress: () => void;
}

/** The arrow that leads back, as the stack's own header has it. */
export const BackButton = ({ title, tintColor = themeVars.color_fill, onPress }: BackButtonProps) => (
  <Touch accessibilityLabel={title || '返回'} onPress={onPress} style={styles.button}>
    <Image source={require('../../images/common/back.png')} style={[styles.arrow, { tintColor }]} />
    {!!title && <Text style={[styles.title, { color: tintColor }]}>{title}</Text>}
  </Touch>
);

const styles = StyleSheet.create({
  button: { minWidth: 48, height: 44, marginHorizontal: 4, flexDirection: 'row', alignItems: 'center', paddingLeft: 8 },
  arrow: { width: 24, height: 24 },
  title: { marginLeft: themeVars.space_xs, fontSize: themeVars.font_size_heading },
});
