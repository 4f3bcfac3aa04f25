import { useRef } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { Touch } from '~/component/buttons/Touch';
import { appName, codePushVersion, getConfig } from '~/core/environment';
import { ServerVersion } from '~/core/serverVersion';
import { settings } from '~/core/settings';
import { updateApp } from '~/life/updates';
import type { PageProps } from '~/navigation/navigation.types';
import { deviceInfo } from '~/platform/deviceInfo';
import { themeText, themeVars } from '~/theme/theme';

const strips = [1, 2, 3];

/** Three strips, one above the other, that nobody sees or hears of. */
export const DebugTapPad = ({ onTap }: { onTap: (strip: number) => void }) => (
  <View style={styles.pad} importantForAccessibility="no-hide-descendants" aria-hidden>
    {strips.map((strip) => (
      <Touch
        quiet
        key={strip}
        testID={`strip-${strip}`}
        style={styles.pad}
        focusable={false}
        onPress={() => onTap(strip)}
      />
    ))}
  </View>
);

export default function VersionInformation({ navigation }: PageProps<'VersionInformation'>) {
  const taps = useRef('');
  const onTap = (strip: number) => {
    taps.current += strip;
    if (taps.current !== settings.diagnosticsCode.replace(/\D/g, '')) return;
    taps.current = '';
    navigation.navigate('AppDebugInfo');
  };
  const { appVersion, buildNumber } = deviceInfo;
  return (
    <View style={styles.page}>
      <Image source={require('~/images/mine/versionBackground.png')} style={styles.background} />
      <Image source={require('~/images/logo.png')} style={styles.logo} />
      <Text style={styles.name}>{`${appName()}(${getConfig().cid})`}</Text>
      <DebugTapPad onTap={onTap} />
      <BigButton title="检查更新" onPress={() => updateApp()} />
      <Text style={styles.version}>服务端版本：{ServerVersion.serverCurrentVersion()}</Text>
      <Text style={[styles.version, styles.last]}>
        {`APP版本：${appVersion}.${buildNumber}   资源版本：v${codePushVersion}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: themeVars.color_fill },
  background: { position: 'absolute', bottom: 0, left: 0, width: '100%', height: 'auto', aspectRatio: 375 / 352 },
  logo: { width: 80, height: 80, marginTop: 48 },
  name: {
    ...themeText.title,
    marginTop: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    textAlign: 'center',
  },
  pad: { flex: 1, alignSelf: 'stretch' },
  version: { ...themeText.fact, paddingHorizontal: themeVars.space_xl, textAlign: 'center', lineHeight: 20 },
  last: { marginBottom: themeVars.space_xl },
});
