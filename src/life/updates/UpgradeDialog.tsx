/*
 * Shows an offer of a newer app package as a window over the pages and starts the download when
 * the user accepts. The offer comes in as props; size and change log are left out when they are
 * missing, and the close button when the offer is mandatory. Both ways out go through the same
 * close function, which removes whatever stands at the GUIDE level, so the dialog has to be opened
 * at that level.
 */
import { Image, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { Touch } from '~/component/buttons/Touch';
import { Window, WindowLevel } from '~/component/LGWidget/Window';
import { host } from '~/platform/host';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';

export interface UpgradeOffer {
  version: string;
  /** No way around it. */
  must?: boolean;
  url: string;
  changeLog?: string;
  /** Bytes of the package. */
  size?: number;
}

const close = () => Window.removeWindow(WindowLevel.GUIDE);

export function UpgradeDialog({ version, must, url, changeLog, size }: UpgradeOffer) {
  const window = useWindowDimensions();
  // The last argument is the width left free beside the panel, about 56 in a window 400 wide. The
  // constant share stands further down; that works because this body runs only after the whole
  // module has been evaluated.
  const height = coverHeight(window, 450 / 204, (1 - share) * window.width);
  const upgrade = () => {
    // The dialog goes before the download starts, a mandatory one too: must hides the close button
    // but does not keep the window open after this press.
    close();
    host.DownloadApk.download(url, 98);
  };
  return (
    <View style={styles.screen}>
      <Image source={require('~/images/lib_update_app_top_bg.png')} style={[styles.header, { height }]} />
      <View style={styles.panel}>
        <Text style={styles.title}>是否升级到{version}版本？</Text>
        {!!size && <Text style={styles.size}>新版本大小：{(size / 1024 / 1024).toFixed(2)}M</Text>}
        {!!changeLog && (
          <ScrollView style={styles.changes}>
            <Text style={styles.change}>{changeLog}</Text>
          </ScrollView>
        )}
        <BigButton title="升级" onPress={upgrade} />
      </View>
      {!must && (
        <>
          <View style={styles.line} />
          <Touch accessibilityLabel="关闭" onPress={close}>
            <Image source={require('~/images/close-3.png')} style={styles.close} />
          </Touch>
        </>
      )}
    </View>
  );
}

/** How much of the window's width it takes. */
const share = 0.86;
/**
 * Has to stand above the styles, which read it while the module loads. It yields 86%, and the
 * const assertion keeps the type a percentage pattern, which a plain string would not satisfy as a
 * style width.
 */
const width = `${share * 100}%` as const;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_shade },
  header: { width },
  panel: {
    width,
    flexShrink: 1,
    backgroundColor: themeVars.color_fill,
    borderBottomLeftRadius: themeVars.space_md,
    borderBottomRightRadius: themeVars.space_md,
  },
  title: { ...themeText.title, paddingHorizontal: themeVars.space_xl, fontWeight: '500' },
  size: { ...themeText.secondary, paddingHorizontal: themeVars.space_xl, marginTop: themeVars.space_md },
  changes: { flexGrow: 0, maxHeight: 200, marginTop: themeVars.space_md, paddingHorizontal: themeVars.space_xl },
  change: { ...themeText.secondary, lineHeight: 22 },
  line: { width: 1, height: 32, backgroundColor: themeVars.color_fill },
  close: { width: 32, height: 32 },
});
