/*
 * Lays its children out in one padded row. They share its width equally only if each takes
 * `stepButton`, whose `flex: 1` lets no label's length count.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';

/** The buttons under a question, as wide as each other. */
export const StepBar = ({ children }: { children: ReactNode }) => <View style={styles.bar}>{children}</View>;

export const stepButton = { flex: 1 } as const;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
});
