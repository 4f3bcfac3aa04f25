import { useRef, type ReactNode } from 'react';
import { Pager } from '../pictures/Pager';

interface MonthPagerProps {
  /** The month in the middle of the three. */
  offset: number;
  /** Told when the user has turned to the month before (-1) or after (1). */
  onTurn: (step: -1 | 1) => void;
  children: ReactNode;
}

const slack = 0.005;

/** Three months side by side. Whichever is turned to becomes the middle one, so that there is always another. */
export function MonthPager({ offset, onTurn, children }: MonthPagerProps) {
  const turned = useRef(false);
  const follow = (place: number) => {
    const atStart = place < slack;
    const atEnd = place > 2 - slack;
    if (!atStart && !atEnd) turned.current = false;
    else if (!turned.current) {
      turned.current = true; // the same end may be reported again before the pages have moved on
      onTurn(atStart ? -1 : 1);
    }
  };
  return (
    <Pager start={1} round={offset} onMove={follow}>
      {children}
    </Pager>
  );
}
