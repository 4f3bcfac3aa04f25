import { useLayoutEffect, useSyncExternalStore } from 'react';
import { StatusBar } from 'react-native';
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

/** Colours what lies behind the phone's bars for as long as it is there; the last one counts. */
export function BarColours({ top, rest }: Colours) {
  useLayoutEffect(() => {
    const own = { top, rest };
    change([...entries, own]);
    return () => change(entries.filter((other) => other !== own));
  }, [top, rest]);
  const barStyle = top === themeVars.color_fill ? 'dark-content' : 'light-content';
  return <StatusBar translucent={false} backgroundColor={top} barStyle={barStyle} />;
}

/** For a phone that leaves it to the app. */
export function useBarColours(): Required<Colours> {
  const { top = themeVars.color_brand, rest = themeVars.color_fill } =
    useSyncExternalStore(subscribe, () => entries.at(-1)) ?? {};
  return { top, rest };
}
