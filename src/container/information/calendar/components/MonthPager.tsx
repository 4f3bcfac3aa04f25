import { useCallback, useLayoutEffect, useRef, type ReactNode } from 'react';
import { ScrollView, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { WIDTH } from '../../../../theme/window';

interface MonthPagerProps {
  /** The month in the middle of the three. */
  offset: number;
  /** Told when the user has turned to the month before (-1) or after (1). */
  onTurn: (step: -1 | 1) => void;
  children: ReactNode;
}

const middle = { x: WIDTH, y: 0 };
const slack = 1;

/** Three months side by side. Whichever is turned to becomes the middle one, so that there is always another. */
export function MonthPager({ offset, onTurn, children }: MonthPagerProps) {
  const view = useRef<ScrollView>(null);
  const turned = useRef(false);
  const settle = useCallback(() => view.current?.scrollTo({ ...middle, animated: false }), []);
  useLayoutEffect(settle, [settle, offset]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    const atStart = x < slack;
    const atEnd = x > 2 * WIDTH - slack;
    if (!atStart && !atEnd) turned.current = false;
    else if (!turned.current) {
      turned.current = true; // the same end may be reported again before the pages have moved on
      onTurn(atStart ? -1 : 1);
    }
  };

  return (
    <ScrollView
      ref={view}
      horizontal
      pagingEnabled
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentOffset={middle}
      onLayout={settle}
      onScroll={follow}
    >
      {children}
    </ScrollView>
  );
}
