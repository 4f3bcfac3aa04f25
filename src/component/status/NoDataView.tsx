/*
 * Draws one line of small grey text, 暂无数据 unless told otherwise, in the middle of a full-width
 * strip 100 high; `style` comes last and can override that.
 */
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';

/** A strip below short lists that have no entry. */
export const NoDataView = ({ message = '暂无数据', style }: { message?: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.strip, style]}>
    <Text style={styles.text}>{message}</Text>
  </View>
);

const styles = StyleSheet.create({
  strip: { width: '100%', height: 100, alignItems: 'center', justifyContent: 'center' },
  text: { color: themeVars.color_text_light_grey, fontSize: themeVars.font_size_caption_sm },
});
