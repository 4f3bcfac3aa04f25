/*
 * A box that asks for the password of the meeting whose number it shows and hands what was typed
 * to `onJoin`. Whether it is open is up to the owner: the popup only reports through `onClose` and
 * `onJoin`, and does not close itself after joining. What was typed and whether it is covered are
 * its own state.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { Popup } from '~/component/popups/Popup';
import { themeText, themeVars } from '~/theme/theme';

interface PasswordPopupProps {
  open: boolean;
  number: string;
  onClose: () => void;
  /**
   * Called with the password exactly as typed, even when it is empty; what it returns is not used.
   */
  onJoin: (password: string) => unknown;
}

/** Asks for a meeting's password. What was typed is there again the next time. */
export function PasswordPopup({ open, number, onClose, onJoin }: PasswordPopupProps) {
  // Lives as long as this component is mounted, whatever `open` says. An owner that unmounts the
  // popup on closing would lose the text.
  const [password, setPassword] = useState('');
  const [hidden, setHidden] = useState(false);
  // With the keyboard up, the first attempt to leave only puts the keyboard away and the second
  // one closes the box. The cancel button calls `onClose` directly and closes in one step.
  const leave = () => (Keyboard.isVisible() ? Keyboard.dismiss() : onClose());
  // "handled" lets a press on a button work while the keyboard is up; by default the first tap
  // would only dismiss the keyboard.
  return (
    <Popup kind="box" visible={open} onClose={leave}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.box}>
        <Text style={styles.title}>加入会议</Text>
        <Text style={styles.text}>当前会议ID：{number}</Text>
        <View style={styles.field}>
          <TextInput
            placeholder="请输入会议密码"
            placeholderTextColor={themeVars.color_text_light_grey}
            accessibilityLabel="会议密码"
            underlineColorAndroid="transparent"
            autoCapitalize="none"
            autoCorrect={false}
            secureTextEntry={hidden}
            value={password}
            onChangeText={setPassword}
            style={styles.input}
          />
          <Touch
            disabled={!password}
            accessibilityLabel={hidden ? '显示密码' : '隐藏密码'}
            onPress={() => setHidden(!hidden)}
          >
            <IconFont
              name={hidden ? 'eyeClosed' : 'eye'}
              color={password ? themeVars.color_brand : themeVars.color_text_light_grey}
            />
          </Touch>
        </View>
        <View style={styles.buttons}>
          <PrimaryButton title="取消" hollow style={styles.button} onPress={onClose} />
          <PrimaryButton title="确定" style={styles.button} onPress={() => onJoin(password)} />
        </View>
      </ScrollView>
    </Popup>
  );
}

/**
 * `minWidth: 0` lets the input shrink, so that a long password doesn't push the eye out of the
 * field.
 */
const styles = StyleSheet.create({
  box: { padding: themeVars.space_xl, gap: themeVars.space_xl },
  title: { ...themeText.title, fontWeight: 'bold', textAlign: 'center' },
  text: { ...themeText.body, textAlign: 'center' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_lg,
    borderWidth: 1,
    borderColor: themeVars.color_line,
    borderRadius: themeVars.radius_sm,
  },
  input: { ...themeText.title, flex: 1, minWidth: 0, height: 44, padding: 0 },
  buttons: { flexDirection: 'row', gap: themeVars.space_lg },
  button: { flex: 1 },
});
