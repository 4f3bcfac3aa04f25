/*
 * Draws a row with the title on the left and the logo on the right, both picked by comparing the
 * configured customer number with the one that has its own pictures. The logo also counts taps and
 * now and then answers with a toast of customer, app version, build and code push version.
 */
import { useRef } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { appName, codePushVersion, getConfig } from '~/core/environment';
import { settings } from '~/core/settings';
import { deviceInfo } from '~/platform/deviceInfo';
import { themeVars } from '~/theme/theme';

/** The app's name and logo; one customer has pictures of its own. Every eighth tap on the logo tells the versions. */
export function LoginHeader() {
  // A ref, since counting needs no new render; the count starts again when the header is mounted
  // anew.
  const taps = useRef(0);
  const { cid } = getConfig();
  // An empty setting must not count as a match, or a customer number that is empty as well would
  // bring up the brand pictures.
  const branded = !!settings.loginBrandCid && settings.loginBrandCid === cid;
  const tap = () => {
    taps.current += 1;
    // The remainder is 0 at 8, 16, 24 and so on; other taps end here.
    if (taps.current % 8) return;
    const { appVersion, buildNumber } = deviceInfo;
    Toast.info(`${cid}-${appVersion}.${buildNumber}-v${codePushVersion}`);
  };
  return (
    <View style={styles.row}>
      {branded ? (
        <Image source={require('~/images/login/brandTitle.png')} style={styles.brandTitle} />
      ) : (
        <Text style={styles.name} accessibilityRole="header">
          {appName()}
        </Text>
      )}
      <Touch accessibilityLabel="标志" accessibilityRole="image" onPress={tap}>
        <Image
          source={branded ? require('~/images/login/brandLogo.png') : require('~/images/logo.png')}
          style={styles.logo}
        />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 40 },
  name: {
    flex: 1,
    marginRight: themeVars.space_xl,
    fontSize: themeVars.font_size_display,
    fontWeight: 'bold',
    color: themeVars.color_text_base,
  },
  brandTitle: { width: 160, height: 36 },
  logo: { width: 68, height: 68 },
});
