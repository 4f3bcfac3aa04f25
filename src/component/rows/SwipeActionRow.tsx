import { useEffect, useRef, useState, type ReactNode } from 'react';
import {
  DeviceEventEmitter,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Swipeable } from 'react-native-gesture-handler';
import { themeVars } from '~/theme/theme';
import { FlatListCloseSwipeAction, FlatListOnScrollBeginDrag } from '../lists/RefreshFlatList';
import { dropPress } from '../popups/dropPress';

/** Closes every open row. What an action does begins with it. */
export const CloseSwipeAction = FlatListCloseSwipeAction;

interface SwipeActionRowProps {
  /** The window's when there is none. */
  width?: number;
  height?: number;
  /** Buttons that a swipe to the left shows, each as wide as it makes itself. */
  actions: readonly ReactNode[];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const opensAt = 40;
/** Tabs around the row take a finger once it has gone 8 points sideways: the row has to be sooner. */
const wakesAt = 5;
/** A finger that has gone so far up or down by then scrolls the list. */
const leavesAt = 12;

/** A row that is dragged sideways to reach its actions. One at a time stays open in the whole app. */
function SwipeRow({ width: own, height = 120, actions, style, children }: SwipeActionRowProps) {
  const window = useWindowDimensions();
  const width = own ?? window.width;
  const row = useRef<Swipeable>(null);
  const [open, setOpen] = useState(false);
  const [shown, setShown] = useState(0);
  /** When the latest drag of this row began, by which it knows its own notice. */
  const dragged = useRef<number | undefined>(undefined);
  useEffect(() => {
    if (!open) return undefined;
    const listener = DeviceEventEmitter.addListener(FlatListOnScrollBeginDrag, (began?: number) => {
      if (began === undefined || began !== dragged.current) row.current?.close();
    });
    return () => listener.remove();
  }, [open]);
  const begin = () => {
    dragged.current = Date.now();
    DeviceEventEmitter.emit(FlatListOnScrollBeginDrag, dragged.current);
  };
  const release = (opens: boolean) => {
    dropPress();
    setOpen(opens);
  };
  return (
    <Swipeable
      ref={row}
      dragOffsetFromRightEdge={wakesAt}
      dragOffsetFromLeftEdge={open ? wakesAt : undefined}
      failOffsetY={[-leavesAt, leavesAt]}
      rightThreshold={open ? shown - opensAt : opensAt}
      overshootRight={false}
      onSwipeableWillOpen={() => release(true)}
      onSwipeableWillClose={() => release(false)}
      onSwipeableOpenStartDrag={begin}
      onSwipeableCloseStartDrag={begin}
      containerStyle={[{ width, height }, style]}
      renderRightActions={() => (
        <View style={styles.actions} onLayout={({ nativeEvent }) => setShown(nativeEvent.layout.width)}>
          {actions.map((action, place) => (
            <View key={place}>{action}</View>
          ))}
        </View>
      )}
    >
      <View style={[styles.content, { width, height }]}>{children}</View>
    </Swipeable>
  );
}

export const SwipeActionRow = Object.assign(SwipeRow, { CloseSwipeAction });

const styles = StyleSheet.create({
  actions: { flexDirection: 'row' },
  content: { backgroundColor: themeVars.color_fill },
});
