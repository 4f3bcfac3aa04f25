import { StyleSheet, Text, View } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';
import { levelOf } from '../levels';

export const LevelBadge = ({ state, inRow }: { state?: string; inRow?: boolean }) => {
  const { text, color } = levelOf(state, inRow);
  return (
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  badge: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  text: { ...themeText.body, color: themeVars.color_fill },
});
