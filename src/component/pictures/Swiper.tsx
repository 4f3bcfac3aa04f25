import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { themeVars } from '../../theme/theme';
import { WIDTH } from '../../theme/window';

export interface SwiperProps<Item> {
  data: readonly Item[];
  /** `index` is the place of the page: the first item also stands after the last one, and the last before the first. */
  renderItem: (page: { item: Item; index: number }) => ReactNode;
  /** Lies over the pages; given the place of the item that is shown, and how many there are. */
  renderPagination?: (index: number, count: number) => ReactNode;
}

const restTime = 5000;
const firstRest = 200;
const slack = 1;

const Dots = (index: number, count: number) => (
  <View style={styles.dots} pointerEvents="none">
    {Array.from({ length: count }, (_, place) => (
      <View key={place} style={[styles.dot, place === index && styles.current]} />
    ))}
  </View>
);

/**
 * Pages as wide as the window that go round in a circle, by themselves every 5 seconds. The first one shows at once;
 * the others are made a moment later, when the page around them stands.
 */
export function Swiper<Item>({ data, renderItem, renderPagination = Dots }: SwiperProps<Item>) {
  const count = data.length;
  const [complete, setComplete] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setComplete(true), firstRest);
    return () => clearTimeout(timer);
  }, []);
  const [index, setIndex] = useState(0);
  const current = index < count ? index : 0;

  const isCircle = complete && count > 1;
  const pages = useMemo(() => {
    const round = isCircle ? [data[count - 1]!, ...data, data[0]!] : data.slice(0, 1);
    return round.map((item, place) => {
      const isCopy = isCircle && (place === 0 || place === count + 1);
      return (
        <View
          key={place}
          style={styles.page}
          aria-hidden={isCopy}
          importantForAccessibility={isCopy ? 'no-hide-descendants' : 'auto'}
        >
          {renderItem({ item, index: isCircle ? place : 1 })}
        </View>
      );
    });
  }, [data, count, isCircle, renderItem]);

  return (
    <View style={styles.frame}>
      {isCircle ? (
        <Circle key={count} count={count} start={current} onChange={setIndex}>
          {pages}
        </Circle>
      ) : (
        pages
      )}
      {count > 0 && renderPagination(current, count)}
    </View>
  );
}

interface CircleProps {
  count: number;
  /** The item shown first. */
  start: number;
  onChange: (index: number) => void;
  children: ReactNode;
}

function Circle({ count, start, onChange, children }: CircleProps) {
  const view = useRef<ScrollView>(null);
  const [from] = useState({ x: (start + 1) * WIDTH, y: 0 });
  const offset = useRef(from.x);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  const jump = useCallback((page: number) => {
    offset.current = page * WIDTH;
    view.current?.scrollTo({ x: offset.current, animated: false });
  }, []);
  const stop = useCallback(() => clearInterval(timer.current), []);
  const play = useCallback(() => {
    stop();
    timer.current = setInterval(() => {
      view.current?.scrollTo({ x: (Math.round(offset.current / WIDTH) + 1) * WIDTH, animated: true });
    }, restTime);
  }, [stop]);

  const settle = useCallback(() => jump(Math.round(offset.current / WIDTH)), [jump]);
  useLayoutEffect(settle, [settle]);
  useEffect(() => {
    play();
    return stop;
  }, [play, stop]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    offset.current = x;
    const page = Math.round(x / WIDTH);
    onChange((page - 1 + count) % count);
    if (x < slack) jump(count);
    else if (x > (count + 1) * WIDTH - slack) jump(1);
  };

  return (
    <ScrollView
      ref={view}
      horizontal
      pagingEnabled
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={60}
      contentOffset={from}
      onLayout={settle}
      onScroll={follow}
      onScrollBeginDrag={stop}
      onScrollEndDrag={play}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  frame: { width: WIDTH, overflow: 'hidden' },
  page: { width: WIDTH, alignItems: 'center', justifyContent: 'center' },
  dots: {
    position: 'absolute',
    right: themeVars.space_xl,
    bottom: themeVars.space_md,
    flexDirection: 'row',
    gap: themeVars.space_sm,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(0,0,0,0.3)' },
  current: { backgroundColor: themeVars.color_fill },
});
