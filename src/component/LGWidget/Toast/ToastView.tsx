/*
 * Draws a toast's box in the middle of a view that fills the screen, with a picture, a spinner or
 * neither above the text, depending on the type. The mask decides whether that view takes touches
 * or lets them through to what lies below. It holds no state and no timer; how long it stays is up
 * to whoever shows it.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, Image, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { themeVars } from '~/theme/theme';
import type { ToastType } from '.';

// by ToastType: a failure and a success carry their picture, a loading toast its spinner
const pictures: (ImageSourcePropType | undefined)[] = [require('./images/fail.png'), require('./images/success.png')];
/**
 * These must equal INFO and LOADING of `ToastType`, which is imported here as a type only, so its
 * values don't exist at run time.
 */
const info = 2;
const loading = 3;

export function ToastView({ type, content, mask }: { type: ToastType; content?: ReactNode; mask: boolean }) {
  // Types 2 and 3 lie past the end of the list and give undefined, hence no picture.
  const picture = pictures[type];
  const text = content === 'Network request failed' ? '网络连接失败！' : content;
  return (
    <View style={styles.screen} pointerEvents={mask ? 'auto' : 'none'}>
      <View style={[styles.box, type === info && styles.tight]} accessibilityLiveRegion="polite" testID="toast">
        {picture !== undefined && <Image source={picture} style={styles.picture} />}
        {type === loading && <ActivityIndicator size="large" color={themeVars.color_fill} />}
        {!!text && <Text style={[styles.text, type !== info && styles.below]}>{text}</Text>}
      </View>
    </View>
  );
}

/**
 * `tight` comes after `box` in the style list, so a short info text may be narrower than 104.
 */
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: {
    maxWidth: '60%',
    minWidth: 104,
    alignItems: 'center',
    padding: themeVars.space_xl,
    borderRadius: themeVars.space_md,
    backgroundColor: 'rgba(0,0,0,0.75)',
  },
  tight: { minWidth: 0, paddingVertical: themeVars.space_md, paddingHorizontal: themeVars.space_lg },
  picture: { width: 32, height: 32 },
  text: { color: themeVars.color_fill, fontSize: themeVars.font_size_base, lineHeight: 20, textAlign: 'center' },
  below: { marginTop: themeVars.space_md },
});
