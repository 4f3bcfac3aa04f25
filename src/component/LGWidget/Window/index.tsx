import { Component, useEffect, useRef, useSyncExternalStore, type ReactNode } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { topPage, useTopPage } from '~/navigation/topPage';

/** The overlay layers; a higher one lies above a lower one, and all lie above the pages. */
export const WindowLevel = { DEBUG: 1000, ALERT: 999, GUIDE: 50, NOTIFICATION: 40, TOAST: 10, NORMAL: 0 } as const;
export type WindowLevel = (typeof WindowLevel)[keyof typeof WindowLevel];

/** Size of the app's root view; the app container keeps it current. */
export const WindowSize = { width: Dimensions.get('window').width, height: 0 };

const levels = Object.values(WindowLevel).sort((a, b) => a - b);
/** What a page has opened over itself; the rest concerns the whole app. */
const ofPages: WindowLevel[] = [WindowLevel.NORMAL, WindowLevel.NOTIFICATION];

interface Shown {
  element: ReactNode;
  shown: number;
  /** The page that was shown then. */
  page?: PageNavigation;
}
let layers: Partial<Record<WindowLevel, Shown>> = {};
let shown = 0;
/** Popups that are open, the uppermost last. Toasts belong above it. */
let popups: readonly object[] = [];
const listeners = new Set<() => void>();
const tell = () => listeners.forEach((listener) => listener());

function change(level: WindowLevel, element: ReactNode): void {
  if (!levels.includes(level)) return;
  layers = { ...layers, [level]: element ? { element, shown: ++shown, page: topPage() } : undefined };
  tell();
}

export const Window = {
  /** Shows the element on its layer, in place of what the layer showed. */
  addWindow: (element: ReactNode, level: WindowLevel): void => change(level, element),
  removeWindow: (level: WindowLevel): void => change(level, null),
  /** Takes away what a page has opened, or whatever page it was. */
  leavePage(key?: string): void {
    for (const level of ofPages) {
      const layer = layers[level];
      if (layer && (!key || layer.page?.state.key === key)) Window.removeWindow(level);
    }
  },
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

  override componentDidCatch(): void {
    Window.removeWindow(this.props.level);
  }

  override render(): ReactNode {
    return this.state.broken ? null : this.props.children;
  }
}

function Layers({ from, to }: { from: WindowLevel; to: WindowLevel }) {
  const current = useSyncExternalStore(subscribe, () => layers);
  const top = useTopPage();
  return levels.map((level) => {
    const layer = current[level];
    if (!layer || level < from || level > to) return null;
    return (
      <View key={level} style={[StyleSheet.absoluteFill, { zIndex: level + 1 }]} pointerEvents="box-none">
        <PageContext.Provider value={ofPages.includes(level) ? layer.page : top}>
          <Layer key={layer.shown} level={level}>
            {layer.element}
          </Layer>
        </PageContext.Provider>
      </View>
    );
  });
}

const usePopups = () => useSyncExternalStore(subscribe, () => popups);

/** Drawn once, after the pages, by the root component. */
export function WindowLayers() {
  const covered = usePopups().length > 0;
  return (
    <>
      <Layers from={WindowLevel.NORMAL} to={WindowLevel.NORMAL} />
      {!covered && <Layers from={WindowLevel.TOAST} to={WindowLevel.DEBUG} />}
    </>
  );
}

/** The same for a popup, which the phone draws in a window of its own: the uppermost one carries the toasts. */
export function PopupLayers() {
  const own = useRef({}).current;
  const isTop = usePopups().at(-1) === own;
  useEffect(() => {
    popups = [...popups, own];
    tell();
    return () => {
      popups = popups.filter((other) => other !== own);
      tell();
    };
  }, [own]);
  return isTop && <Layers from={WindowLevel.TOAST} to={WindowLevel.DEBUG} />;
}
