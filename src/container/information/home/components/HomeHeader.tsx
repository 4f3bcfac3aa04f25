/*
 * Draws the red bar with avatar and logo on the left, and the scanner and the bell on the right.
 * `logo` has three states: undefined while nothing is known, null when there is none, and
 * otherwise a path. Only null brings up the title in the middle.
 */
import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { IconButton } from '~/component/buttons/IconButton';
import { CachedImage } from '~/component/CachedImages';
import { HeaderAvatar } from '~/component/pictures/HeaderAvatar';
import { MessageBell } from '~/container/information/components/MessageBell';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';

/** Unseen until it is there: a grey place would stand out of the red bar. */
function Logo({ path }: { path: string }) {
  // The picture has to be mounted to load at all, so it is made transparent rather than left out,
  // and keeps its 130 by 28 from the start. If it never loads, it stays unseen.
  const [loaded, setLoaded] = useState(false);
  return (
    <CachedImage
      source={{ uri: getBaseConfig() + path }}
      resizeMode="contain"
      accessibilityLabel="首页"
      style={[styles.logo, !loaded && styles.unseen]}
      onLoad={() => setLoaded(true)}
    />
  );
}

/** The top bar of both home pages; `logo` is the server path of the customer's own, null when it has none. */
export const HomeHeader = memo(function HomeHeader({ logo }: { logo?: string | null }) {
  const navigation = usePageNavigation();
  // The title is compared with null strictly. A looser test would show it while the answer is
  // still on its way, and then swap it for the logo.
  return (
    <View>
      <NavBar
        showBackButton={false}
        leftComponent={
          <>
            <HeaderAvatar />
            {!!logo && <Logo path={logo} />}
          </>
        }
        rightComponent={
          <>
            <IconButton icon="scan" label="扫一扫" onPress={() => navigation.navigate('QRCode')} />
            <MessageBell />
          </>
        }
      />
      {logo === null && (
        <View style={styles.middle} pointerEvents="none">
          <Text style={styles.title} accessibilityRole="header">
            首页
          </Text>
        </View>
      )}
    </View>
  );
});

/**
 * `middle` covers the lowest 44 of the header across its full width, buttons included; it relies
 * on pointerEvents="none" where it is used, or the buttons couldn't be pressed.
 */
const styles = StyleSheet.create({
  logo: { width: 130, height: 28, marginLeft: themeVars.space_md },
  unseen: { opacity: 0 },
  middle: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { fontSize: themeVars.font_size_nav_heading, fontWeight: '500', color: themeVars.color_fill },
});
