import { useEffect, useRef, type ReactNode } from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { Touch } from '../buttons/Touch';

export interface PressHandlers {
  onPress?: () => void;
  onLongPress?: () => void;
}

export interface XViewProps extends PressHandlers, Omit<ViewProps, 'style'> {
  /** Sizes are points of the phone with it and without it. */
  raw?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const pause = 500;

/** One record for the whole app: which drawing of an element was pressed last, and when. */
const last = { drawing: 0, at: 0 };
let drawings = 0;

/** A box that answers to presses if it is told to. Quick further presses of it do nothing until it is drawn anew. */
export function XView({ onPress, onLongPress, raw: _raw, style, children, ...box }: XViewProps) {
  const drawing = useRef(0);
  useEffect(() => {
    drawing.current = ++drawings;
  });

  if (!onPress && !onLongPress) {
    return (
      <View {...box} style={style}>
        {children}
      </View>
    );
  }
  const press = () => {
    const at = Date.now();
    const runs = drawing.current !== last.drawing || Math.abs(at - last.at) > pause;
    Object.assign(last, { drawing: drawing.current, at });
    if (runs) onPress?.();
  };
  return (
    <Touch {...box} style={style} onPress={press} onLongPress={onLongPress}>
      {children}
    </Touch>
  );
}
