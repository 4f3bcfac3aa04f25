/*
 * Draws the amount as plain text with a caret of its own instead of a text input, so the system
 * keyboard does not come up for it. The text belongs to the caller: a press merely calls
 * startInput, and the new text comes back through value. An empty value gives way to the
 * placeholder, with the caret before it while flashing.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { themeVars } from '~/theme/theme';
import { look } from '../look';

interface AmountFieldProps {
  value?: string;
  placeholder?: string;
  /** The caret blinks. */
  flashing?: boolean;
  startInput?: () => void;
  fontSize?: number;
}

function Caret({ height }: { height: number }) {
  const [shown, setShown] = useState(false);
  // The timer starts with the caret and is cleared when it goes, so no state is set after that.
  useEffect(() => {
    const timer = setInterval(() => setShown((before) => !before), 490);
    return () => clearInterval(timer);
  }, []);
  // Hiding by opacity keeps the bar's width of 2, so the text beside it does not shift with the
  // blinking.
  return <View style={[styles.caret, { height, opacity: shown ? 1 : 0 }]} />;
}

/** Shows an amount that is typed on the keypad of the app. */
export function AmountField({
  value,
  placeholder,
  flashing = false,
  startInput,
  fontSize = themeVars.font_size_heading,
}: AmountFieldProps) {
  return (
    <Touch
      quiet
      accessibilityLabel={`交费金额 ${value || placeholder || ''}`}
      style={styles.field}
      onPress={() => startInput?.()}
    >
      {!!value && (
        <Text style={[styles.value, { fontSize }]} numberOfLines={1} adjustsFontSizeToFit maxFontSizeMultiplier={1.2}>
          {value}
        </Text>
      )}
      {flashing && <Caret height={fontSize + 4} />}
      {!value && !!placeholder && <Text style={styles.placeholder}>{placeholder}</Text>}
    </Touch>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  value: { flexShrink: 1, color: themeVars.color_text_base },
  placeholder: { fontSize: look.digitSize, color: themeVars.color_text_light_grey },
  caret: { width: 2, backgroundColor: themeVars.color_brand },
});
