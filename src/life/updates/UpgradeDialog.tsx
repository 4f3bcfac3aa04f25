import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { Touch } from '~/component/buttons/Touch';
import { Window, WindowLevel } from '~/component/LGWidget/Window';
import { host } from '~/platform/host';
import { themeText, themeVars } from '~/theme/theme';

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
  const upgrade = () => {
    close();
    host.DownloadApk.download(url, 98);
  };
  return (
    <View style={styles.screen}>
      <Image source={require('~/images/lib_update_app_top_bg.png')} style={styles.header} />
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

const width = '86%';

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_shade },
  header: { width, height: 'auto', aspectRatio: 450 / 204 },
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
