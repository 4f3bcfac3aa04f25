/*
 * Lets the user pick one option from a popup list and shows the pick in a form row. A press on the
 * row opens the popup; a press on an option stores its index, closes the popup and then tells the
 * owner. The row's text comes from that index, or else from the owner's default or the
 * placeholder. There is no prop that sets the choice from outside, so an owner can only supply the
 * default shown before it.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { PressableBox } from '../buttons/PressableBox';
import { Popup } from '../popups/Popup';
import { ArrowIcon } from '../rows/ArrowIcon';
import { FieldRow, type FieldLabelProps } from './FieldRow';

export interface SelectOption<Value = unknown> {
  /** What the list and the field show; a text or any element. */
  label: ReactNode;
  /**
   * Not read here: it comes back to the owner within the option that onChange receives.
   */
  value: Value;
  /**
   * Identifies the entry in the list; without it the index does.
   */
  key?: string | number;
}

interface SelectFieldProps<Option extends SelectOption> extends FieldLabelProps {
  options: readonly Option[];
  placeholder?: string;
  /** Shown before a choice, when `isShowDefault` says so: how an owner shows a value that it already holds. */
  defaultContentOption?: ReactNode;
  isShowDefault?: boolean;
  isShowSelectIcon?: boolean;
  onChange?: (option: Option, index: number) => void;
}

/**
 * React Native draws bare text only inside a Text, so strings and numbers are wrapped. An element
 * is drawn as it comes, and the colour of the chosen entry doesn't reach it.
 */
const drawLabel = (label: ReactNode, chosen = false) =>
  typeof label === 'string' || typeof label === 'number' ? (
    <Text style={[styles.text, chosen && styles.chosen]}>{label}</Text>
  ) : (
    label
  );

/** A labelled field whose value is chosen from a short list. It remembers the choice itself. */
export function SelectField<Option extends SelectOption>({
  options,
  label,
  labelStyle,
  placeholder = '请选择...',
  defaultContentOption,
  isShowDefault = false,
  isShowSelectIcon = false,
  onChange,
}: SelectFieldProps<Option>) {
  // An index into options, not the option itself. At -1 the lookup finds nothing, which stands for
  // no choice yet.
  const [chosen, setChosen] = useState(-1);
  // Closing the popup without a pick changes only this, so the earlier choice stays.
  const [open, setOpen] = useState(false);
  // Pressing the chosen option again runs all of this too, so onChange may report the same index
  // twice.
  const choose = (option: Option, index: number) => {
    setChosen(index);
    setOpen(false);
    onChange?.(option, index);
  };
  // A choice wins over the default: after index 1 is picked, options[1].label is shown even with
  // isShowDefault set. Before a pick and without isShowDefault this is undefined, and the
  // placeholder appears.
  const content = options[chosen]?.label ?? (isShowDefault ? defaultContentOption : undefined);
  return (
    <>
      <FieldRow label={label} labelStyle={labelStyle} onPress={() => setOpen(true)}>
        <View style={styles.content}>
          {content ? drawLabel(content) : !!placeholder && <Text style={styles.placeholder}>{placeholder}</Text>}
        </View>
        {isShowSelectIcon && <ArrowIcon />}
      </FieldRow>
      <Popup visible={open} onClose={() => setOpen(false)}>
        <ScrollView>
          {options.map((option, index) => (
            <PressableBox
              key={option.key ?? index}
              aria-selected={index === chosen}
              style={styles.option}
              onPress={() => choose(option, index)}
            >
              {drawLabel(option.label, index === chosen)}
            </PressableBox>
          ))}
        </ScrollView>
      </Popup>
    </>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingVertical: themeVars.space_md },
  text: { lineHeight: 24, fontSize: themeVars.font_size_heading, color: themeVars.color_text_base },
  chosen: { color: themeVars.color_brand },
  placeholder: { lineHeight: 24, fontSize: themeVars.font_size_heading, color: themeVars.color_text_light_grey },
  option: {
    minHeight: 50,
    borderWidth: 0,
    borderRadius: 0,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
});
