import { useEffect, useRef, type ComponentType, type Ref } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';
// @ts-expect-error react-native-web ships no types
import Original from 'react-native-web/dist/exports/ScrollView/index.js';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

const ScrollingView = Original as ComponentType<ScrollViewProps & { ref?: Ref<unknown>; onWheel?: () => void }>;
const pause = 250;

/**
 * react-native-web never tells that a drag begins or ends: here it begins with the first scrolling under a finger or
 * wheel, and ends when the finger leaves or the wheel rests.
 */
export default function ScrollView({
  onScrollBeginDrag,
  onScrollEndDrag,
  ...view
}: ScrollViewProps & { ref?: Ref<unknown> }) {
  const moved = useRef(0);
  const scrolled = useRef(0);
  const touched = useRef(false);
  const drag = useRef<{ event: ScrollEvent; rest?: ReturnType<typeof setTimeout> }>(undefined);
  useEffect(() => () => clearTimeout(drag.current?.rest), []);
  if (!onScrollBeginDrag) return <ScrollingView {...view} />;

  const end = () => {
    if (!drag.current) return;
    clearTimeout(drag.current.rest);
    onScrollEndDrag?.(drag.current.event);
    drag.current = undefined;
  };
  return (
    <ScrollingView
      scrollEventThrottle={50}
      {...view}
      onTouchStart={(event) => {
        touched.current = true;
        scrolled.current = 0; // what still glides from before is over
        view.onTouchStart?.(event);
      }}
      onTouchMove={(event) => {
        moved.current = Date.now();
        view.onTouchMove?.(event);
      }}
      onTouchEnd={(event) => {
        touched.current = false;
        end();
        view.onTouchEnd?.(event);
      }}
      onWheel={() => {
        moved.current = Date.now();
      }}
      onScroll={(event: ScrollEvent) => {
        const now = Date.now();
        if (now - scrolled.current > pause && now - moved.current < pause) {
          end();
          drag.current = { event, rest: touched.current ? undefined : setTimeout(end, 4 * pause) };
          onScrollBeginDrag(event);
        }
        scrolled.current = now;
        view.onScroll?.(event);
      }}
    />
  );
}
