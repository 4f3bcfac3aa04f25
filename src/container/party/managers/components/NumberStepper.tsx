/*
 * Shows a number between a minus and a plus button that change it by one. The count lives in its
 * own state, and onChange reports the new value after each accepted step.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { themeText, themeVars } from '~/theme/theme';

interface NumberStepperProps {
  /** It counts from here, and not from what comes later. */
  value?: number;
  min?: number;
  onChange?: (value: number) => void;
}

export function NumberStepper({ value: first = 0, min = -Infinity, onChange }: NumberStepperProps) {
  const [value, setValue] = useState(first);
  const step = (by: number) => () => {
    const next = value + by;
    // The bound holds for steps down only, so a count that starts under min can still climb. With
    // min 0 and value 0, minus gives next -1, and neither the state nor onChange is touched.
    if (by < 0 && next < min) return;
    setValue(next);
    onChange?.(next);
  };
  return (
    <View style={styles.row}>
      <IconButton icon="minus" label="减少" size={18} color={themeVars.color_text_dark_gray} onPress={step(-1)} />
      <Text style={styles.value}>{value}</Text>
      <IconButton icon="plus" label="增加" size={18} color={themeVars.color_brand} onPress={step(1)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  value: { ...themeText.title, minWidth: 32, textAlign: 'center' },
});
