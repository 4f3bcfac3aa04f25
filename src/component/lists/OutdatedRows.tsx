import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type FlatListProps } from 'react-native';

const Late = createContext(false);
const patience = 300;

/** Around a list: tells its rows when they answer an older search and the new one keeps the user waiting. */
export function OutdatedRows({ isOutdated, children }: { isOutdated: boolean; children: ReactNode }) {
  const [late, setLate] = useState(false);
  if (late && !isOutdated) setLate(false);
  useEffect(() => {
    if (!isOutdated) return undefined;
    const timer = setTimeout(() => setLate(true), patience);
    return () => clearTimeout(timer);
  }, [isOutdated]);
  return <Late.Provider value={late}>{children}</Late.Provider>;
}

type Frame = NonNullable<FlatListProps<any>['CellRendererComponent']>;

/** Around each row. One that is late steps back: nobody takes it for what was found, or ticks it. */
export const RowFrame: Frame = ({ style, children, onLayout, onFocusCapture }) => {
  const late = useContext(Late);
  return (
    <View
      style={late ? [style, styles.late] : style}
      aria-hidden={late || undefined}
      onLayout={onLayout}
      {...{ onFocusCapture }}
    >
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ late: { opacity: 0.4, pointerEvents: 'none' } });
