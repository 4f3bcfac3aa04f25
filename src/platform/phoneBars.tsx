import { createContext, useContext, useMemo, type ReactNode } from 'react';
import { SafeAreaInsetsContext, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { BOTTOM, STATUSHEIGHT } from '~/theme/window';

const none = { top: 0, right: 0, bottom: 0, left: 0 };
const Bars = createContext({ ...none, isBehind: false });

/** How far the phone's own bars reach into the app's window, and whether it lies behind them or ends at them. */
export const usePhoneBars = () => useContext(Bars);

function Measured({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const bars = useMemo(
    () => ({
      ...insets,
      top: Math.max(insets.top, STATUSHEIGHT),
      bottom: Math.max(insets.bottom, BOTTOM),
      isBehind: Object.values(insets).some((inset) => inset > 0),
    }),
    [insets],
  );
  return (
    <Bars.Provider value={bars}>
      <SafeAreaInsetsContext.Provider value={none}>{children}</SafeAreaInsetsContext.Provider>
    </Bars.Provider>
  );
}

/** Measures the bars for whoever keeps clear of them. To packages it says that there are none, or they would, too. */
export const PhoneBars = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider>
    <Measured>{children}</Measured>
  </SafeAreaProvider>
);
