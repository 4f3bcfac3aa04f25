/*
 * Draws a number pad and reports each tap as a key name; the amount itself is kept and edited by
 * the caller. Closing is reported the same way, as 'hidden', whether it comes from the keyboard
 * key, the done button or the phone's own keyboard appearing. The caller must then take the pad
 * away, as it doesn't hide itself.
 */
import { memo, useEffect } from 'react';
import { Keyboard, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { themeVars } from '~/theme/theme';
import type { AmountKey } from '../amountText';
import { look } from '../look';

interface SecureNumberKeypadProps {
  /**
   * Should stay the same function between renders: a new one defeats the memo and makes the effect
   * subscribe anew.
   */
  onChangeNumber: (key: AmountKey) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Each row's first key also serves as its React key, so it has to be unique.
 */
const rows = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
  ['.', '0', 'hidden'],
];
/**
 * Keys drawn as an icon. Their label is what a screen reader says, as an icon has no text to read.
 */
const signs: Record<string, { icon: string; label: string }> = {
  hidden: { icon: 'keyboard', label: '收起键盘' },
  delete: { icon: 'backspace', label: '删除' },
};
/**
 * The header's 40 plus the 201 of the keys in the styles below; change them together.
 */
export const keypadHeight = 241;

/** The app's own keys for an amount of money. They go when the phone's keyboard comes. */
export const SecureNumberKeypad = memo(function SecureNumberKeypad({ onChangeNumber, style }: SecureNumberKeypadProps) {
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidShow', () => onChangeNumber('hidden'));
    // Without this a pad that is gone would go on reporting 'hidden'.
    return () => listener.remove();
  }, [onChangeNumber]);

  // The label is looked up first, then the dot is given its name, and a digit speaks for itself.
  const draw = (key: AmountKey, ground: ViewStyle = styles.key) => (
    <Touch
      key={key}
      tight
      accessibilityLabel={signs[key]?.label ?? (key === '.' ? '小数点' : key)}
      style={ground}
      onPress={() => onChangeNumber(key)}
    >
      {signs[key] ? (
        <IconFont name={signs[key].icon} color={themeVars.color_text_base} />
      ) : (
        <Text style={styles.digit} allowFontScaling={false}>
          {key}
        </Text>
      )}
    </Touch>
  );
  return (
    <View style={[styles.keypad, style]}>
      <View style={styles.header}>
        <IconFont name="shield" size={16} color={themeVars.color_text_dark_gray} />
        <Text style={styles.name} allowFontScaling={false}>
          数字安全键盘
        </Text>
      </View>
      <View style={styles.keys}>
        <View style={styles.digits}>
          {rows.map((row) => (
            <View key={row[0]} style={styles.row}>
              {row.map((key) => draw(key))}
            </View>
          ))}
        </View>
        <View style={styles.side}>
          {draw('delete', styles.tall)}
          <Touch tight style={[styles.tall, styles.done]} onPress={() => onChangeNumber('hidden')}>
            <Text style={styles.doneText} allowFontScaling={false}>
              完成
            </Text>
          </Touch>
        </View>
      </View>
    </View>
  );
});

/**
 * Shared by the ordinary and the tall keys. The tall ones get their height from having only two in
 * the side column, where the digits have four rows.
 */
const key = {
  flex: 1,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: themeVars.color_fill,
} as const;

/**
 * The 1 point gaps let the pad's ground show through as lines between the keys. The 3 to 1 split
 * gives the side column about the width of one digit.
 */
const styles = StyleSheet.create({
  keypad: { width: '100%', height: keypadHeight, backgroundColor: look.keyGround },
  header: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: themeVars.space_sm,
    backgroundColor: themeVars.color_fill_base,
  },
  name: { fontSize: themeVars.font_size_caption_sm, color: themeVars.color_text_dark_gray },
  keys: { height: 201, flexDirection: 'row', gap: 1, paddingTop: 1 },
  digits: { flex: 3, gap: 1 },
  row: { flex: 1, flexDirection: 'row', gap: 1 },
  side: { flex: 1, gap: 1 },
  key,
  tall: key,
  done: { backgroundColor: look.key },
  digit: { fontSize: look.digitSize, color: themeVars.color_text_base },
  doneText: { fontSize: themeVars.font_size_heading, color: themeVars.color_fill },
});
