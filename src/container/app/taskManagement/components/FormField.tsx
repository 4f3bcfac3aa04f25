/*
 * Draws one field of a task's form with the input that suits its type: a date picker, a single
 * labelled line, or a growing text under its label. The parent owns the value, which is a string
 * for every type, and gets each change back as a string.
 */
import { StyleSheet, Text } from 'react-native';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { GrowingTextInput } from '~/component/fields/GrowingTextInput';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { themeText, themeVars } from '~/theme/theme';
import type { TaskFormField } from '../api';

interface FormFieldProps {
  field: TaskFormField;
  /**
   * A date is held as milliseconds in text, such as "1700000000000"; an empty string means no
   * date.
   */
  value: string;
  editable: boolean;
  onChange: (value: string) => void;
}

/** One field of a task's form, by its kind. */
export function FormField({ field: { name, type }, value, editable, onChange }: FormFieldProps) {
  // An empty value becomes undefined, since Number('') is 0 and would stand for a day in 1970.
  if (type === 'date') {
    return (
      <DateTimePickerField
        isRight
        label={name}
        disabled={!editable}
        value={value ? Number(value) : undefined}
        onChange={(time) => onChange(String(time.getTime()))}
      />
    );
  }
  if (type === 'number' || type === 'shortText') {
    // A number differs from a short text in placeholder and keyboard only; it is passed on as the
    // text typed.
    const isNumber = type === 'number';
    return (
      <LabeledTextInput
        label={name}
        placeholder={isNumber ? '请输入数字' : '请输入'}
        keyboardType={isNumber ? 'numeric' : 'default'}
        editable={editable}
        value={value}
        onChangeText={onChange}
        style={styles.short}
      />
    );
  }
  // Every other type ends here, unknown ones included.
  return (
    <>
      <Text style={styles.label}>{name}</Text>
      <GrowingTextInput
        placeholder="请输入"
        accessibilityLabel={name}
        editable={editable}
        value={value}
        onChangeText={onChange}
        style={styles.long}
      />
    </>
  );
}

const styles = StyleSheet.create({
  short: { textAlign: 'right' },
  label: { ...themeText.title, padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  long: {
    ...themeText.reading,
    minHeight: 100,
    maxHeight: 240,
    marginBottom: 1,
    paddingHorizontal: themeVars.space_xl,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill,
  },
});
