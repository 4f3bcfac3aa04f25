import { Children, useCallback, useImperativeHandle, useLayoutEffect, useRef, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

export interface PagerHandle {
  goTo(page: number, animated?: boolean): void;
  /** The page that is nearest. */
  current(): number;
}

interface PagerProps {
  ref?: Ref<PagerHandle>;
  /** Shown first, and again whenever `round` changes. */
  start: number;
  round?: unknown;
  /** Told while the pages move: 1.5 is half-way between the second and the third. */
  onMove: (place: number) => void;
  onScrollBeginDrag?: () => void;
  onScrollEndDrag?: () => void;
  children: ReactNode;
}

/** Pages side by side, each as wide as the window; its owner decides what follows on the last one. */
export function Pager({ ref, start, round, onMove, children, ...drag }: PagerProps) {
  const { width } = useWindowDimensions();
  const view = useRef<ScrollView>(null);
  const place = useRef(start);
  const goTo = useCallback(
    (page: number, animated = false) => {
      if (!animated) place.current = page;
      view.current?.scrollTo({ x: page * width, animated });
    },
    [width],
  );
  const settle = useCallback(() => goTo(Math.round(place.current)), [goTo]);
  useImperativeHandle(ref, () => ({ goTo, current: () => Math.round(place.current) }), [goTo]);
  useLayoutEffect(() => {
    place.current = start;
    settle();
  }, [settle, start, round]);

  return (
    <ScrollView
      ref={view}
      horizontal
      pagingEnabled
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentOffset={{ x: start * width, y: 0 }}
      onLayout={settle}
      onScroll={({ nativeEvent }) => {
        place.current = nativeEvent.contentOffset.x / width;
        onMove(place.current);
      }}
      {...drag}
    >
      {Children.map(children, (page) => (
        <View style={[styles.page, { width }]}>{page}</View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { overflow: 'hidden' } });
