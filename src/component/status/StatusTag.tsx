/*
 * Puts a text on a coloured box between 51 and 160 wide; both come from `state`, unless `label` or
 * `color` replaces the one or the other.
 */
import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { TagText } from '../text/TagText';
import type { State } from './State';

interface StatusTagProps {
  state?: State;
  /** In place of what the state says. */
  label?: string;
  /**
   * Wins over the state's colour; #63CCA1 is used when neither is given.
   */
  color?: string;
}

/** A small coloured tag that names a state. */
export const StatusTag = ({ state, label = state?.text, color = state?.color ?? '#63CCA1' }: StatusTagProps) => (
  <View style={[styles.tag, { backgroundColor: color }]}>
    <TagText numberOfLines={1}>{label}</TagText>
  </View>
);

const styles = StyleSheet.create({
  tag: {
    minWidth: 51,
    maxWidth: 160,
    paddingHorizontal: themeVars.space_xs,
    paddingVertical: 1,
    minHeight: 20,
    marginVertical: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: themeVars.radius_xs,
  },
});
