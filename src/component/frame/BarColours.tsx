import { useLayoutEffect, useSyncExternalStore } from 'react';
import { processColor, StatusBar } from 'react-native';
import { useIsOnTop } from '~/navigation/topPage';
import { themeVars } from '~/theme/theme';

interface Colours {
  /** Behind the clock. */
  top: string;
  /** Behind the buttons at the other edges. */
  rest?: string;
}

let entries: readonly Colours[] = [];
const listeners = new Set<() => void>();

function change(next: typeof entries): void {
  entries = next;
  listeners.forEach((tell) => tell());
}

const subscribe = (tell: () => void) => {
  listeners.add(tell);
  return () => void listeners.delete(tell);
};

/** Whether the phone's own signs are dark on it. */
function isLight(colour: string): boolean {
  const value = Number(processColor(colour));
  return [16, 8, 0].reduce((sum, place) => sum + ((value >> place) & 255), 0) > 1.5 * 255;
}

/** Colours what lies behind the phone's bars for as long as its page is in front; the last one there counts. */
export function BarColours({ top, rest }: Colours) {
  const isOnTop = useIsOnTop();
  useLayoutEffect(() => {
    if (!isOnTop) return undefined;
    const own = { top, rest };
    change([...entries, own]);
    return () => change(entries.filter((other) => other !== own));
  }, [top, rest, isOnTop]);
  if (!isOnTop) return null;
  return (
    <StatusBar translucent={false} backgroundColor={top} barStyle={isLight(top) ? 'dark-content' : 'light-content'} />
  );
}

/** For a phone that leaves it to the app. */
export function useBarColours(): Required<Colours> {
  const { top = themeVars.color_brand, rest = themeVars.color_fill } =
    useSyncExternalStore(subscribe, () => entries.at(-1)) ?? {};
  return { top, rest };
}
