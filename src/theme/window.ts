import { Dimensions, type ScaledSize } from 'react-native';

/** The window as it was at the start; it is not followed later. */
export const { width: WIDTH, height: HEIGHT } = Dimensions.get('window');

/** A tall screen whose top and bottom are partly covered. */
export const iPhoneX = Math.min(WIDTH, HEIGHT) === 414 && Math.max(WIDTH, HEIGHT) === 896;
export const STATUSHEIGHT = iPhoneX ? 44 : 0;
export const BOTTOM = iPhoneX ? 34 : 0;
export const FLATLISTFIXIPHONEX = iPhoneX ? { top: 0, left: 0, bottom: 34, right: 0 } : undefined;

/**
 * How high a picture or player is that goes over the width of its page, but for what stays free beside it. On a window
 * that is wider than high the rest of the page keeps its place.
 */
export function coverHeight({ width, height }: ScaledSize, shape: number, beside = 0): number {
  const whole = (width - beside) / shape;
  return width > height ? Math.min(whole, 0.3 * height) : whole;
}
