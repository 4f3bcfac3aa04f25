/*
 * Draws one glyph, turned by the transform that `turns` holds for the direction.
 */
import { memo } from 'react';
import { themeVars } from '~/theme/theme';
import { IconFont } from '../pictures/IconFont';

/**
 * The shift follows the turn and so runs along the turned axis: `up` moves 4 upwards, `down` 4
 * downwards.
 */
const turns = {
  right: [],
  up: [{ rotate: '-90deg' }, { translateX: 4 }],
  down: [{ rotate: '90deg' }, { translateX: 4 }],
  left: [{ rotate: '180deg' }],
};

interface ArrowIconProps {
  direction?: keyof typeof turns;
  color?: string;
  size?: number;
}

/** A chevron. */
export const ArrowIcon = memo(function ArrowIcon({
  direction = 'right',
  color = themeVars.color_text_light_grey,
  size = 18,
}: ArrowIconProps) {
  return <IconFont name="rightArrow" size={size} color={color} style={{ transform: turns[direction] }} />;
});
