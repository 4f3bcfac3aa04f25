import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import {
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { themeVars } from '~/theme/theme';
import { useOwnTaps } from '../buttons/useOwnTaps';

interface WheelPickerProps {
  items: readonly string[];
  index: number;
  /** Called for every entry that comes to the middle. An owner that keeps another index turns the wheel back. */
  onTurn: (index: number) => void;
  /** It stands still again. */
  onRest?: () => void;
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
}

const rowHeight = 40;
const rowsBeside = 2;
/** So long after the last move the wheel is at rest. Not every platform says so itself. */
const restAfter = 150;

/** One column of entries that turns under the finger, the mouse wheel or a tap on a neighbour. */
export function WheelPicker({ items, index, onTurn, onRest, accessibilityLabel, style }: WheelPickerProps) {
  const { fontScale } = useWindowDimensions();
  const wheel = useRef<ScrollView>(null);
  /** A double tap on what opens the wheel doesn't turn it. */
  const { ref, isOwn } = useOwnTaps(accessibilityLabel);
  const [start] = useState({ x: 0, y: index * rowHeight });
  const latest = useRef({ index, onTurn, onRest, last: items.length - 1 });
  const place = useRef(index);
  const resting = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  /** The wheel moves by itself, so what passes the middle is nobody's choice. */
  const led = useRef(false);

  const goTo = useCallback((to: number, animated: boolean) => {
    wheel.current?.scrollTo({ y: to * rowHeight, animated });
  }, []);
  const follow = useCallback(() => {
    led.current = place.current !== latest.current.index;
    if (led.current) goTo(latest.current.index, true);
  }, [goTo]);

  useEffect(() => {
    latest.current = { index, onTurn, onRest, last: items.length - 1 };
    if (!resting.current) follow();
  }, [follow, index, items, onTurn, onRest]);
  useEffect(() => () => clearTimeout(resting.current), []);

  const turn = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!wheel.current) return; // a browser tells the last move once the wheel has gone, as one to the top
    clearTimeout(resting.current);
    resting.current = setTimeout(() => {
      resting.current = undefined;
      latest.current.onRest?.();
      follow();
    }, restAfter);
    const now = Math.min(latest.current.last, Math.max(0, Math.round(nativeEvent.contentOffset.y / rowHeight)));
    if (now === place.current) return;
    place.current = now;
    if (!led.current && now !== latest.current.index) latest.current.onTurn(now);
  };

  /** Chosen at once: who goes on before the wheel has come there gets what was tapped. */
  const choose = useCallback(
    (to: number) => {
      if (resting.current) led.current = true; // how it still turns counts no more
      if (to === latest.current.index) goTo(to, true);
      else latest.current.onTurn(to);
    },
    [goTo],
  );

  const rows = useMemo(() => {
    const fontSize = themeVars.font_size_heading * Math.min(fontScale, 1.3);
    const blank = Array.from({ length: rowsBeside }, (_, row) => row);
    return [
      ...blank.map((row) => <View key={`above${row}`} style={styles.row} />),
      ...items.map((item, row) => (
        <Text
          key={row}
          style={[styles.row, styles.item, { fontSize }]}
          allowFontScaling={false} // the phone would enlarge the height of the line, too
          numberOfLines={1}
          onPress={(event) => isOwn(event) && choose(row)}
        >
          {item}
        </Text>
      )),
      ...blank.map((row) => <View key={`below${row}`} style={styles.row} />),
    ];
  }, [choose, fontScale, isOwn, items]);

  const step = (by: number) => {
    const next = index + by;
    if (next >= 0 && next < items.length) choose(next);
  };

  return (
    <View
      ref={ref}
      style={[styles.wheel, style]}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={accessibilityLabel}
      aria-valuetext={items[index]}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
    >
      <ScrollView
        ref={wheel}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        pagingEnabled // what a browser snaps by; the phone goes by the interval
        snapToInterval={rowHeight}
        decelerationRate="fast"
        scrollEventThrottle={16}
        contentOffset={start}
        onContentSizeChange={() => goTo(latest.current.index, false)}
        onScrollBeginDrag={() => {
          led.current = false;
        }}
        onScroll={turn}
      >
        {rows}
      </ScrollView>
      <View style={[styles.shade, styles.above]} pointerEvents="none" />
      <View style={[styles.shade, styles.below]} pointerEvents="none" />
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: (2 * rowsBeside + 1) * rowHeight },
  row: { height: rowHeight },
  item: {
    lineHeight: rowHeight,
    textAlign: 'center',
    color: themeVars.color_text_base,
  },
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: rowsBeside * rowHeight,
    backgroundColor: 'rgba(255,255,255,0.65)',
    borderColor: '#EDEFF4',
  },
  above: { top: 0, borderBottomWidth: 1 },
  below: { bottom: 0, borderTopWidth: 1 },
});
