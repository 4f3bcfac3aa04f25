/*
 * Puts the user's own picture into a bar as a button to the page 'Mine'. The store keeps a path,
 * which becomes an address only behind the base address; while there is none, the bundled picture
 * is the source.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { getBaseConfig } from '~/core/environment';
import { ServerVersion } from '~/core/serverVersion';
import { usePageNavigation } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';

const head = require('~/images/mine/myHead.png');

/** The way to one's own page, in the top bars of the tab pages. Older servers have a tab for it. */
export function HeaderAvatar({ style }: { style?: StyleProp<ViewStyle> }) {
  const navigation = usePageNavigation();
  const avatar = useStoreState((state) => state.myMes.avatar);
  // Asked only after both hooks, since React needs them in the same order in each render, whatever
  // the version says.
  if (!ServerVersion.compatible_2_0_0()) return null;
  return (
    <Touch
      accessibilityLabel="我的"
      style={[styles.button, style]}
      onPress={() => navigation.navigate('Mine', { showNav: true })}
    >
      <CachedImage
        source={avatar ? { uri: getBaseConfig() + avatar } : head}
        fallbackSource={head}
        style={styles.picture}
      />
    </Touch>
  );
}

/**
 * Half of 30 is 15, so the picture is a circle inside the 44-point button.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, marginLeft: themeVars.space_md, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 30, height: 30, borderRadius: 15, backgroundColor: themeVars.color_fill_base },
});
