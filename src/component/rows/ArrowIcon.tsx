import { memo } from 'react';
import { Image } from 'react-native';
import { themeVars } from '../../theme/theme';

const turns = {
  right: [],
  up: [{ rotate: '-90deg' }, { translateX: 4 }],
  down: [{ rotate: '90deg' }, { translateX: 4 }],
  left: [{ rotate: '180deg' }],
};
const ownColor = themeVars.color_text_light_grey;

interface ArrowIconProps {
  direction?: keyof typeof turns;
  color?: string;
  size?: number;
}

/** A chevron. */
export const ArrowIcon = memo(function ArrowIcon({ direction = 'right', color = ownColor, size = 18 }: ArrowIconProps) {
  return (
    <Image
      source={require('../../images/icon_36_next.png')}
      style={[
        { width: size, height: size, transform: turns[direction] },
        color !== ownColor && { tintColor: color }, // browsers tint with a filter, which costs
      ]}
    />
  );
});
