import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { themeVars } from '~/theme/theme';
import { useCountDown } from './useCountDown';

export interface CountDownHandle {
  /** For the owner to call once its request has succeeded; a press alone starts nothing. */
  startCountDown(): void;
  /** Stops and leaves the button as it is just then. */
  clearTime(): void;
}

interface CountDownButtonProps {
  ref?: Ref<CountDownHandle>;
  id?: string;
  beginText?: string;
  endText?: string;
  /** Seconds. */
  count?: number;
  pressAction?: () => void;
  /** The title while so many seconds are left. */
  changeWithCount?: (left: number) => string;
  end?: () => void;
  frameStyle?: StyleProp<ViewStyle>;
  disableStyle?: StyleProp<ViewStyle>;
  activeStyle?: StyleProp<ViewStyle>;
  disableTextStyle?: StyleProp<TextStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
}

/** Asks for an SMS code, then waits before it can be asked again. */
export function CountDownButton({
  ref,
  id = 'id',
  beginText = 'beginText',
  endText = 'endText',
  count = 60,
  pressAction,
  changeWithCount = String,
  end,
  frameStyle,
  disableStyle,
  activeStyle,
  disableTextStyle,
  activeTextStyle,
}: CountDownButtonProps) {
  const [started, setStarted] = useState(false);
  const { left, startCountDown, clearTime } = useCountDown(count, end);
  useImperativeHandle(ref, () => ({
    startCountDown() {
      setStarted(true);
      startCountDown();
    },
    clearTime,
  }));
  const counting = left > 0;
  const idleText = started ? endText : beginText;
  return (
    <Touch
      testID={id}
      disabled={counting}
      onPress={pressAction}
      style={[styles.frame, frameStyle, counting ? disableStyle : activeStyle]}
    >
      <Text style={[styles.title, counting ? disableTextStyle : activeTextStyle]}>
        {counting ? changeWithCount(left) : idleText}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  frame: { minWidth: 100, paddingVertical: themeVars.space_md },
  title: { textAlign: 'right', fontSize: themeVars.font_size_base, color: themeVars.color_brand },
});
