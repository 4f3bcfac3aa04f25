/*
 * Takes a code's text from the camera or from a chosen picture, and passes both to
 * `barcodeReceived`. That one asks `pageOfCode` which page fits and replaces the scanner with it,
 * after a question where the page demands one. The ref `done` is shared by both sources, so that
 * the first text wins and later ones are dropped.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { IconButton } from '~/component/buttons/IconButton';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { BarColours } from '~/component/frame/BarColours';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import { failureText } from '~/core/request/failure';
import { wait } from '~/core/wait';
import type { PageProps } from '~/navigation/navigation.types';
import { CodeScanner, readPicture } from '~/platform/codeScanner';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { pickCodePicture } from '../pickCodePicture';
import { pageOfCode } from '../scannedCode';

/** Until then the picker may still lie over the page, and would take a dialog with it. */
const pickerClosing = 1000;

/** Reads one code, by the camera or from a picture, and gives way to the page for it. */
export default function QRCode({ navigation, params }: PageProps<'QRCode'>) {
  const [hint, setHint] = useState('将二维码放入框内，即可自动扫描');
  /** Whether a code has been read, or the page was left. */
  const done = useRef(false);
  useEffect(
    () => () => {
      // A picture may still be in the reading when the user leaves; its text must not open a page
      // then.
      done.current = true;
    },
    [],
  );

  const barcodeReceived = (text: string) => {
    if (done.current) return;
    // Set before anything opens, since the camera may report the same code again while the dialog
    // is up.
    done.current = true;
    const page = pageOfCode(text, params, store.getState().token ?? '');
    // Replaces the scanner instead of lying on top of it: going back would otherwise lead to a
    // scanner that has `done` set and takes no more codes.
    const open = () => navigation.replace(page.name, page.params);
    if (!page.asksFirst) open();
    else {
      // Cancelling leaves the scanner too, as it would not read a second code.
      ask('', '请确定是否授权登录', [
        { text: '取消', style: 'cancel', onPress: () => navigation.goBack() },
        { text: '确定', onPress: open },
      ]);
    }
  };

  const openPicture = useSingleRun(async () => {
    const path = await pickCodePicture();
    // `pickCodePicture` has already said what went wrong, if anything did. `done` is still false
    // here, so the camera can go on to read a code.
    if (!path) return;
    await wait(pickerClosing);
    await readPicture(path).then(barcodeReceived, (error: Error) => {
      // A failed picture no longer matters once the camera has read a code or the page was left.
      if (!done.current) Toast.fail(failureText(error));
    });
  });

  return (
    <View style={styles.page}>
      <BarColours top={themeVars.color_brand} rest={themeVars.color_text_black} />
      <CodeScanner
        style={StyleSheet.absoluteFill}
        onRead={barcodeReceived}
        onFail={() => setHint('无法使用相机。请在[设置]中打开相机权限，或点右上角从图片中识别')}
      />
      <View style={styles.finder} pointerEvents="none">
        <View style={styles.frame} />
        <Text style={styles.hint}>{hint}</Text>
      </View>
      <NavBar
        title="扫一扫"
        style={styles.bar}
        rightComponent={<IconButton icon="picture" label="从图片中识别" onPress={() => openPicture()} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_text_black },
  bar: { backgroundColor: 'transparent' },
  finder: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  frame: {
    width: 240,
    height: 240,
    borderWidth: 2,
    borderColor: themeVars.color_fill,
    borderRadius: themeVars.space_lg,
  },
  hint: {
    maxWidth: 280,
    marginTop: themeVars.space_xl,
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_sm,
    borderRadius: themeVars.radius_sm,
    textAlign: 'center',
    lineHeight: 22,
    color: themeVars.color_fill,
    backgroundColor: themeVars.color_on_picture,
  },
});
