import { Slider as Track } from '@miblanchard/react-native-slider';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';

interface SliderProps {
  value: number;
  minimum?: number;
  maximum?: number;
  /** 0: any value between the two. */
  step?: number;
  disabled?: boolean;
  /** Told while the knob moves. */
  onChange?: (value: number) => void;
  /** Told once it is let go. */
  onRelease?: (value: number) => void;
  /** What it sets, for those who hear the page. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

const size = 24;
const line = { height: 4, borderRadius: 2 };
const knob = {
  width: size,
  height: size,
  borderRadius: size / 2,
  borderWidth: 1,
  borderColor: themeVars.color_border,
  elevation: 3,
  boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
};

/** A knob on a line. Only the knob takes hold: a finger that scrolls the page over the line changes nothing. */
export function Slider({
  value,
  minimum = 0,
  maximum = 100,
  step = 0,
  disabled = false,
  onChange,
  onRelease,
  accessibilityLabel,
  style,
}: SliderProps) {
  const within = (wanted: number) => Math.min(maximum, Math.max(minimum, wanted));
  const now = within(value);
  const color = disabled ? themeVars.color_text_light_grey : themeVars.color_brand;
  const move = (way: string) => {
    const next = within(now + (way === 'increment' ? 1 : -1) * (step || (maximum - minimum) / 20));
    onChange?.(next);
    onRelease?.(next);
  };
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={accessibilityLabel}
      aria-disabled={disabled}
      aria-valuemin={minimum}
      aria-valuemax={maximum}
      aria-valuenow={Math.round(now)}
      accessibilityActions={disabled ? [] : [{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => move(nativeEvent.actionName)}
      pointerEvents={disabled ? 'none' : 'auto'}
      style={style}
    >
      <Track
        value={now}
        minimumValue={minimum}
        maximumValue={maximum}
        step={step}
        trackClickable={false}
        onValueChange={([moved]) => onChange?.(moved!)}
        onSlidingComplete={([moved]) => onRelease?.(moved!)}
        containerStyle={{ height: 44 }}
        trackStyle={line}
        thumbStyle={knob}
        thumbTintColor={themeVars.color_fill}
        minimumTrackTintColor={color}
        maximumTrackTintColor={themeVars.color_off}
      />
    </View>
  );
}
