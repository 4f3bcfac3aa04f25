import type { MouseEvent } from 'react';
import type { ScrollViewProps } from 'react-native';

/** From here on a press is a drag. */
const slack = 8;

/**
 * Moves what a finger would: a strip and a wheel follow the mouse while its button is down, a carousel turns by one page
 * when it is let go. Tabs have labels to press instead, and in a list a drag marks texts.
 */
export function followMouse(
  press: MouseEvent<HTMLElement>,
  { horizontal, pagingEnabled, bounces }: ScrollViewProps,
  onMove: () => void,
): void {
  const isCarousel = horizontal && pagingEnabled && bounces === false;
  if (press.button !== 0 || (!isCarousel && !!horizontal === !!pagingEnabled)) return;
  press.preventDefault(); // or it marks texts
  const view = press.currentTarget;
  const { scrollLeft, scrollTop } = view;
  let distance = 0;
  let isDrag = false;

  const move = ({ clientX, clientY }: globalThis.MouseEvent) => {
    distance = horizontal ? press.clientX - clientX : press.clientY - clientY;
    isDrag ||= Math.abs(distance) >= slack;
    if (!isDrag || isCarousel) return;
    onMove();
    if (horizontal) view.scrollLeft = scrollLeft + distance;
    else view.scrollTop = scrollTop + distance;
  };
  const release = () => {
    window.removeEventListener('mousemove', move);
    if (!isDrag) return;
    if (isCarousel && Math.abs(distance) >= slack) {
      onMove();
      view.scrollBy({ left: Math.sign(distance) * view.clientWidth, behavior: 'smooth' });
    }
    // The browser reports a click, too.
    const drop = (click: Event) => click.stopPropagation();
    window.addEventListener('click', drop, true);
    setTimeout(() => window.removeEventListener('click', drop, true));
  };
  window.addEventListener('mousemove', move);
  window.addEventListener('mouseup', release, { once: true });
}
