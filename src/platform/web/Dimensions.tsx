import type { Dimensions as Sizes, ScaledSize } from 'react-native';
// @ts-expect-error react-native-web ships no types
import Original from 'react-native-web/dist/exports/Dimensions/index.js';

const Dimensions = Original as typeof Sizes;

/** A browser has no setting for large letters; `look.mjs --font` stands in for the phone's. */
const { letterScale } = globalThis as { letterScale?: number };

if (letterScale) {
  const apply = ({ window, screen }: Record<'window' | 'screen', ScaledSize>) => {
    window.fontScale = letterScale;
    screen.fontScale = letterScale;
  };
  apply({ window: Dimensions.get('window'), screen: Dimensions.get('screen') });
  Dimensions.addEventListener('change', apply); // before anybody else is told
}

export default Dimensions;
