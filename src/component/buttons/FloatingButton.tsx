import { themeVars } from '~/theme/theme';
import { IconButton } from './IconButton';

export interface FloatingButtonProps {
  icon: string;
  label: string;
  onPress: () => void;
  /** From the edges of what it lies over. */
  right: number;
  bottom: number;
  size?: number;
}

/** A round button over a page. A list takes it as `floating` and leaves room for it below its last row. */
export const FloatingButton = ({ icon, label, onPress, right, bottom, size = 44 }: FloatingButtonProps) => (
  <IconButton
    icon={icon}
    label={label}
    size={size / 2}
    style={{
      position: 'absolute',
      right,
      bottom,
      width: size,
      height: size,
      borderRadius: size / 2,
      backgroundColor: themeVars.color_brand,
      boxShadow: themeVars.shadow,
    }}
    onPress={onPress}
  />
);
