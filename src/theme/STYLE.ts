/*
 * Ready-made text styles in two sizes, coloured from `COLOR` or with plain black.
 */
import { StyleSheet } from 'react-native';
import { themeVars } from './theme';

/**
 * `b1b4bb` and `e22829` follow the theme table, whatever their keys say; `c333` is fixed.
 */
export const COLOR = { b1b4bb: themeVars.color_text_light_grey, c333: '#333', e22829: themeVars.color_brand } as const;

/** Text styles by size and colour. */
export const STYLE = StyleSheet.create({
  T17_333: { fontSize: 17, color: COLOR.c333 },
  T17_000: { fontSize: 17, color: '#000' },
  T17_gray: { fontSize: 17, color: COLOR.b1b4bb },
  T12_gray: { fontSize: 12, color: COLOR.b1b4bb },
  T12_333: { fontSize: 12, color: COLOR.c333 },
});
