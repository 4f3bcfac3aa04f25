/*
 * Draws the small radar chart of the poster for one of two sets of axes. `roomOf` fits the web and
 * its labels to the window height, and the component then picks the outer size by the same height.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Chart } from '~/component/charts/Chart';
import { radar } from '~/component/charts/options';
import { look } from '../look';
import { along, factors, fieldsOf, virtues } from '../portraits/axes';
import type { SoPictureRecord } from './api';

interface PortraitMiniChartProps {
  /** 0: the sides of party spirit; 1: those of a character. */
  type: 0 | 1;
  /**
   * Read for type 0 only, as `orgKte` is for type 1.
   */
  orgCharacter: SoPictureRecord;
  orgKte: SoPictureRecord['kte'];
}

/** Many names need more room than a few. */
function roomOf(type: 0 | 1, height: number) {
  // At a height of 700, type 0 passes its 667 and gets 60% with a gap of 8; type 1 stays under its
  // 750 and gets 55% with 14.
  const [enough, radius, gap] = type === 0 ? [667, '50%', [5, 8]] : [750, '55%', [9, 14]];
  return {
    radius: height > 800 ? '65%' : height > enough ? '60%' : radius,
    axisNameGap: gap[height < 700 ? 0 : 1],
  };
}

/** The chart of the poster, as small as that has to be. What it shows first stays. */
export function PortraitMiniChart({ type, orgCharacter, orgKte }: PortraitMiniChartProps) {
  const { height } = useWindowDimensions();
  // The initialiser runs once per mount, so other scores or another type need a new mount; only
  // the outer size follows later changes.
  const [option] = useState(() => {
    // Labels and values must come from the same map, or a score would stand at the wrong axis.
    const [axes, values] =
      type === 0
        ? [Object.values(virtues), along(fieldsOf(virtues), orgCharacter)]
        : [Object.values(factors), along(fieldsOf(factors), orgKte)];
    const { radar: web, ...rest } = radar(axes, [{ name: type === 0 ? '党建指数' : '性格分析', values }]);
    return {
      ...rest,
      radar: {
        ...web,
        ...roomOf(type, height),
        axisName: { fontSize: look.posterLetters },
      },
    };
  });
  // A height of exactly 667 counts as the smaller: 156 high, 186 wide, margin 5.
  const base = height > 667 ? 165 : 156;
  const isShort = height < 600;
  return (
    <Chart
      option={option}
      height={isShort && type === 0 ? 135 : base}
      emptyText=""
      allowFontScaling={false}
      style={{
        alignSelf: 'center',
        width: isShort ? (type === 0 ? 165 : base + 50) : base + 30,
        marginTop: isShort ? 2 : height < 667 ? 0 : height > 667 ? 20 : 5,
      }}
    />
  );
}
