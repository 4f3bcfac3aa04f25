/*
 * Wraps its children in a padded block with a line below.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { themeVars } from '~/theme/theme';

/** A white block between the rows of a page. */
export const SectionCard = ({ style, children }: Pick<ViewProps, 'style' | 'children'>) => (
  <View style={[styles.card, style]}>{children}</View>
);

/**
 * The caller's `style` is merged after `card`, so it can override any of these values.
 */
const styles = StyleSheet.create({
  card: {
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    borderBottomWidth: 1,
    borderBottomColor: '#EDEFF4',
    backgroundColor: themeVars.color_fill,
  },
});
