import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { useBarColours } from './BarColours';
import { useCoveredEdges } from './useCoveredEdges';

/** Holds all that the app draws clear of the phone's bars and its keyboard. */
export function AppFrame({ children }: { children: ReactNode }) {
  const { top, right, bottom, left, keyboard } = useCoveredEdges();
  const colours = useBarColours();
  const place = { borderLeftWidth: left, borderRightWidth: right, paddingBottom: bottom + keyboard };
  return (
    <View style={[styles.frame, place, { backgroundColor: colours.rest }]}>
      <View style={{ height: top, backgroundColor: colours.top }} />
      <View style={styles.room}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  // a turned phone has its camera and its buttons at the sides
  frame: { flex: 1, borderColor: themeVars.color_text_black },
  room: { flex: 1, overflow: 'hidden' },
});
