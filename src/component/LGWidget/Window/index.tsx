import { Component, useSyncExternalStore, type ReactNode } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';

/** The overlay layers; a higher one lies above a lower one, and all lie above the pages. */
export const WindowLevel = { DEBUG: 1000, ALERT: 999, GUIDE: 50, NOTIFICATION: 40, TOAST: 10, NORMAL: 0 } as const;
export type WindowLevel = (typeof WindowLevel)[keyof typeof WindowLevel];

/** Size of the app's root view; the app container keeps it current. */
export const WindowSize = { width: Dimensions.get('window').width, height: 0 };

const levels = Object.values(WindowLevel).toSorted((a, b) => a - b);
let layers: Partial<Record<WindowLevel, { element: ReactNode; shown: number }>> = {};
let shown = 0;
const listeners = new Set<() => void>();

function change(level: WindowLevel, element: ReactNode): void {
  if (!levels.includes(level)) return;
  layers = { ...layers, [level]: element ? { element, shown: ++shown } : undefined };
  for (const listener of listeners) listener();
}

export const Window = {
  /** Shows the element on its layer, in place of what the layer showed. */
  addWindow: (element: ReactNode, level: WindowLevel): void => change(level, element),
  removeWindow: (level: WindowLevel): void => change(level, null),
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** An element that can't be drawn leaves its layer empty, and the app as it is. */
class Layer extends Component<{ level: WindowLevel; children: ReactNode }> {
  override state = { broken: false };
  static getDerivedStateFromError = () => ({ broken: true });

  override componentDidCatch(error: Error): void {
    if (__DEV__) console.error(error);
    Window.removeWindow(this.props.level);
  }

  override render(): ReactNode {
    return this.state.broken ? null : this.props.children;
  }
}

/** Drawn once, after the pages, by the root component. */
export function WindowLayers() {
  const current = useSyncExternalStore(subscribe, () => layers);
  return levels.map((level) => {
    const layer = current[level];
    if (!layer) return null;
    return (
      <View key={level} style={[StyleSheet.absoluteFill, { zIndex: level + 1 }]} pointerEvents="box-none">
        <Layer key={layer.shown} level={level}>
          {layer.element}
        </Layer>
      </View>
    );
  });
}
