import { View } from 'react-native';

interface HitAreaProps {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** Lies under what a small button shows and reaches beyond it: a browser knows no touches beside an element. */
export const HitArea = ({ left, right, top, bottom }: HitAreaProps) => (
  <View style={{ position: 'absolute', left: -left, right: -right, top: -top, bottom: -bottom }} />
);
