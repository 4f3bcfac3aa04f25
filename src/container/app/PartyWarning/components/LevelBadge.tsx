/*
 * Shows a warning's level as a coloured disc, with text and colour both taken from `levelOf`.
 */
import { StyleSheet, View } from 'react-native';
import { TagText } from '~/component/text/TagText';
import { themeVars } from '~/theme/theme';
import { levelOf } from '../states';

export const LevelBadge = ({ state, inRow }: { state?: string; inRow?: boolean }) => {
  const { text, color } = levelOf(state, inRow);
  return (
    <View style={[styles.badge, { backgroundColor: color }]}>
      <TagText style={styles.text}>{text}</TagText>
    </View>
  );
};

/**
 * The radius is half the side, so both must change together to keep the disc round.
 */
const styles = StyleSheet.create({
  badge: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: themeVars.font_size_base },
});
