/*
 * Draws a full-screen progress panel whose figures live in module state instead of props. Whoever
 * installs a bundle hands in a new progress object; it is stored, the subscribers are called, and
 * useSyncExternalStore reads it again and redraws the mounted panel. As the state is not tied to
 * the component, a panel that is mounted after the first report shows that report at once.
 */
import { useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import type { InstallProgress } from '~/platform/hotUpdate.types';
import { themeText, themeVars } from '~/theme/theme';

let current: InstallProgress = { receivedBytes: 0, totalBytes: 0 };
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** Lies outside the overlay, so that the overlay stays in place while its figures change. */
export function setInstallProgress(progress: InstallProgress): void {
  // Stored before the listeners run, because they read it back through the snapshot function. It
  // has to be a new object each time: one changed in place keeps its identity, and React would
  // skip the redraw.
  current = progress;
  for (const listener of listeners) listener();
}

/** Keeps the user from the pages while a script bundle is being installed. */
export function InstallOverlay() {
  const { receivedBytes, totalBytes } = useSyncExternalStore(subscribe, () => current);
  // A total of 0 gives 0 instead of NaN; 1,000,000 of 2,500,000 bytes gives 40. Rounding reaches
  // 100 from 99.5% on, and from then the restart text replaces the figure.
  const percent = totalBytes ? Math.round((receivedBytes / totalBytes) * 100) : 0;
  return (
    <View style={styles.screen}>
      <View style={styles.box} accessibilityLiveRegion="polite">
        <ActivityIndicator size="large" color={themeVars.color_brand} />
        <Text style={styles.percent}>{percent < 100 ? `${percent}%` : '正在准备重启'}</Text>
        <View style={styles.track}>
          <View style={[styles.bar, { width: `${percent}%` }]} />
        </View>
        <Text style={styles.size}>正在更新资源({(totalBytes / 1000 / 1000).toFixed(1)}M)</Text>
      </View>
    </View>
  );
}

const barHeight = 4;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_shade },
  box: {
    width: '75%',
    alignItems: 'center',
    padding: themeVars.space_xl,
    borderRadius: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  percent: { ...themeText.body, marginVertical: themeVars.space_lg },
  track: {
    alignSelf: 'stretch',
    height: barHeight,
    borderRadius: barHeight / 2,
    overflow: 'hidden',
    backgroundColor: themeVars.color_fill_base,
  },
  bar: { height: barHeight, backgroundColor: themeVars.color_brand },
  size: { ...themeText.fact, marginTop: themeVars.space_lg },
});
