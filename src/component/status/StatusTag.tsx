import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { AppText } from '../text/AppText';

/** A small coloured tag that names a state. */
export const StatusTag = ({ label, color = '#63CCA1' }: { label?: string; color?: string }) => (
  <View style={[styles.tag, { backgroundColor: color }]}>
    <AppText style={styles.label} numberOfLines={1}>
      {label}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  tag: {
    minWidth: 51,
    maxWidth: 160,
    paddingHorizontal: themeVars.space_xs,
    height: 20,
    marginVertical: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: themeVars.radius_xs,
  },
  label: { fontSize: themeVars.font_size_caption_sm, lineHeight: 20, color: themeVars.color_fill },
});
