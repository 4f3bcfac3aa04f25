/*
 * Picks a medal, a number or nothing by `ranking`. Each of the three fills the same 32 by 32
 * place, so what follows in the row stays aligned.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';

/**
 * In order of rank, since the place in this list is the rank minus one.
 */
const medals = [
  require('~/images/mine/medal1.png'),
  require('~/images/mine/medal2.png'),
  require('~/images/mine/medal3.png'),
];

/** A medal for the first three places, a number for the others, an empty place for who has none. */
export function RankMark({ ranking, circled = false }: { ranking?: number; circled?: boolean }) {
  // Rank 1 takes index 0. A missing rank or 0 gives index -1, where nothing lies, and goes on
  // below.
  const medal = medals[(ranking ?? 0) - 1];
  if (medal) return <Image source={medal} style={styles.mark} accessibilityLabel={`第${ranking}名`} />;
  // Without a rank this is false, and the place stays empty.
  const isRanked = !!ranking && ranking > 3;
  return (
    <View style={styles.mark}>
      {isRanked && (
        <View style={circled && styles.circle}>
          <Text maxFontSizeMultiplier={1.3} style={[styles.number, circled && styles.small]}>
            {ranking}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { width: 32, height: 32, marginRight: themeVars.space_md, alignItems: 'center', justifyContent: 'center' },
  number: { ...themeText.secondary, textAlign: 'center' },
  circle: {
    minWidth: 26,
    height: 26,
    paddingHorizontal: themeVars.space_xs,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: themeVars.color_off,
  },
  small: { fontSize: themeVars.font_size_caption_sm },
});
