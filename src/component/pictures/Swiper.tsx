import { useCallback, useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Pager, type PagerHandle } from './Pager';

export interface SwiperProps<Item> {
  data: readonly Item[];
  /** `index` is the place of the page: the first item also stands after the last one, and the last before the first. */
  renderItem: (page: { item: Item; index: number }) => ReactNode;
  /** Lies over the pages; given the place of the item that is shown, and how many there are. */
  renderPagination?: (index: number, count: number) => ReactNode;
}

const restTime = 5000;
const firstRest = 200;
/** Part of a page. */
const slack = 0.005;
/** So long after the last move the pages stand. */
const restAfter = 60;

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
  const pager = useRef<PagerHandle>(null);
  const [first] = useState(start + 1);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = useCallback(() => clearInterval(timer.current), []);
  const play = useCallback(() => {
    stop();
    timer.current = setInterval(() => pager.current?.goTo(pager.current.current() + 1, true), restTime);
  }, [stop]);
  useEffect(() => {
    play();
    return stop;
  }, [play, stop]);

  const jump = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(jump.current), []);
  /** From a copy to its page, once it stands: from there a browser would go on with what is left of a quick swipe. */
  const follow = (place: number) => {
    onChange((Math.round(place) - 1 + count) % count);
    clearTimeout(jump.current);
    const page = place < slack ? count : place > count + 1 - slack ? 1 : undefined;
    if (page) jump.current = setTimeout(() => pager.current?.goTo(page), restAfter);
  };

  return (
    <Pager ref={pager} start={first} onMove={follow} onScrollBeginDrag={stop} onScrollEndDrag={play}>
      {children}
    </Pager>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', overflow: 'hidden' },
  page: { alignItems: 'center', justifyContent: 'center' },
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
