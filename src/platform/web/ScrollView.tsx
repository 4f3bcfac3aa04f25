import { useEffect, useRef, type ComponentType, type MouseEventHandler, type Ref } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';
// @ts-expect-error react-native-web ships no types
import Original from 'react-native-web/dist/exports/ScrollView/index.js';
import { followMouse } from './followMouse';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

interface BrowserProps extends ScrollViewProps {
  ref?: Ref<unknown>;
  onWheel?: () => void;
  onMouseDown?: MouseEventHandler<HTMLElement>;
}

const ScrollingView = Original as ComponentType<BrowserProps>;
const pause = 250;

/**
 * react-native-web never tells that a drag begins or ends: here it begins with the first scrolling under a finger,
 * wheel or mouse, and ends when the finger leaves or the others rest.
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
  const move = () => {
    moved.current = Date.now();
  };
  const press: MouseEventHandler<HTMLElement> = (event) => followMouse(event, view, move);
  if (!onScrollBeginDrag) return <ScrollingView {...view} onMouseDown={press} />;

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
        move();
        view.onTouchMove?.(event);
      }}
      onTouchEnd={(event) => {
        touched.current = false;
        end();
        view.onTouchEnd?.(event);
      }}
      onWheel={move}
      onMouseDown={press}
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
