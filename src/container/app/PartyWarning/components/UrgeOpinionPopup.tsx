/*
 * Opens a window over the page in which an opinion on one warning is written and sent. `urge` adds
 * the window under the warning's id, and `close` removes it again after sending, from the backdrop
 * or by the back key. The back key asks first when something is written. The text lives only in
 * the popup, so closing discards it.
 */
import { useEffect, useState } from 'react';
import { BackHandler, ScrollView, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { useLoss } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { Window, WindowLevel } from '~/component/LGWidget/Window';
import { ask } from '~/component/popups/ask';
import { Backdrop } from '~/component/popups/Backdrop';
import { sent } from '~/component/sent';
import { themeText, themeVars } from '~/theme/theme';
import { sendUrge } from '../api';

/**
 * Must name the same level that `urge` uses when it adds the window.
 */
const close = () => Window.removeWindow(WindowLevel.NORMAL);

function UrgeOpinionPopup({ id }: { id: string }) {
  const [text, setText] = useState('');
  // The effect below depends on this flag and not on the text, so the key listener is replaced
  // only when the field turns from empty to filled or back, not with each letter.
  const isWritten = !!text;
  useLoss(() => isWritten);
  useEffect(() => {
    // React Native calls the listener added last first, so this one comes before those of the page
    // underneath.
    const key = BackHandler.addEventListener('hardwareBackPress', () => {
      if (Toast.isWaiting()) return true; // the opinion may have to be sent again
      if (isWritten)
        ask('是否退出', '退出将不保存!', [
          { text: '确定', onPress: close },
          { text: '取消', style: 'cancel' },
        ]);
      else close();
      // True marks the press as handled in every case; otherwise the page under the window would
      // go back as well.
      return true;
    });
    // Without the removal, an older listener would stay active with an outdated `isWritten`, even
    // after the window is gone.
    return () => key.remove();
  }, [isWritten]);
  const send = async () => {
    if (!text) return Toast.fail('内容不能为空');
    // Closes only on a truthy result; otherwise the window stays open with the text in it.
    return (await sent('正在提交...', () => sendUrge(id, text), '提交成功', { isNew: `urge ${id}` })) && close();
  };
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={StyleSheet.absoluteFill}
      contentContainerStyle={styles.layer}
    >
      <Backdrop onPress={close} />
      {/* what of the card is neither field nor button belongs to the backdrop */}
      <View style={styles.card}>
        <Text style={styles.title}>督办意见</Text>
        <PlainTextInput
          multiline
          value={text}
          onChangeText={setText}
          placeholder="请输入督办意见（100字符以内）"
          style={styles.input}
        />
        <PrimaryButton title="确定" style={styles.button} onPress={send} />
      </View>
    </ScrollView>
  );
}

/** Lets a cadre write and send an opinion on a warning. */
export const urge = (id: string): void => Window.addWindow(<UrgeOpinionPopup key={id} id={id} />, WindowLevel.NORMAL);

/**
 * `flexGrow` makes the content at least as high as the scroll view, so the card is centred but can
 * still scroll when space is short.
 */
const styles = StyleSheet.create({
  layer: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: 280,
    alignItems: 'center',
    gap: themeVars.space_lg,
    padding: themeVars.space_xl,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
    pointerEvents: 'box-none',
  },
  title: { ...themeText.title, fontWeight: 'bold', pointerEvents: 'none' },
  input: {
    ...themeText.reading,
    width: 248,
    height: 160,
    padding: themeVars.space_md,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill_base,
  },
  button: { width: 160, borderRadius: 22 },
});
