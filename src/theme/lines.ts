import { PixelRatio } from 'react-native';

/** Most lines of a text; with the phone's larger letters as many more as these need. */
export const lines = (count: number): number => Math.ceil(count * PixelRatio.getFontScale());
