/*
 * Draws a text in a small box whose fill, text colour and border come from a table of looks. The
 * key is `status` or else the state's `color`, which here holds a word such as 'warning' and not a
 * colour. `Label.status` hands these words to callers.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import type { State } from '../status/State';
import { TagText } from './TagText';

/**
 * Keys are matched exactly, mixed case included: 'ban' finds its look, 'BAN' doesn't.
 */
const status = { BAN: 'ban', WARNING: 'warning', ERROR: 'ERROR', SUCCESS: 'SUCCESS', EMPTY: 'EMPTY' } as const;

const grey = '#E8E8E8';
const white = themeVars.color_fill;
const looks: Record<string, { fill: string; text: string; border?: string }> = {
  [status.ERROR]: { fill: themeVars.color_brand, text: white },
  [status.WARNING]: { fill: '#F1BC46', text: white },
  [status.SUCCESS]: { fill: '#A3C64E', text: white },
  [status.EMPTY]: { fill: 'transparent', text: themeVars.color_text_dark_gray, border: '#999' },
  [status.BAN]: { fill: grey, text: '#999' },
};

interface LabelProps {
  /** Its colour is one of `Label.status`. */
  state?: State;
  /** One of `Label.status`; any other text is grey. */
  status?: string;
  text?: string;
  style?: StyleProp<ViewStyle>;
}

/** A small coloured box that says how something stands. */
export const Label = Object.assign(
  ({ state, status: current = state?.color ?? '', text = state?.text, style }: LabelProps) => {
    // No key or an unknown one gives white on grey, unlike `BAN`, whose text is #999.
    const look = looks[current] ?? { fill: grey, text: white };
    // Undefined for looks without a border, which a style array skips.
    const border = look.border && { borderWidth: 1, borderColor: look.border };
    return (
      <View style={[styles.box, { backgroundColor: look.fill }, border, style]}>
        <TagText color={look.text}>{text}</TagText>
      </View>
    );
  },
  { status },
);

const styles = StyleSheet.create({
  box: {
    flexShrink: 1,
    minWidth: 48,
    minHeight: 20,
    paddingHorizontal: themeVars.space_xs,
    paddingVertical: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: themeVars.radius_xs,
  },
});
