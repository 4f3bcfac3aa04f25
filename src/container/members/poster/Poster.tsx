/*
 * Lays out the poster: heading, greeting, figure, small chart with its caption, and a QR code in
 * the corner. `posterPictures` picks the two pictures by type, gender and membership, and the
 * window gives the sizes. The outer view carries `posterId`, by which it is captured;
 * `collapsable={false}` keeps Android from flattening that view away.
 */
import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { QRCode } from '~/component/pictures/QRCode';
import { themeText, themeVars } from '~/theme/theme';
import { look } from '../look';
import type { SoPictureRecord } from './api';
import { PortraitMiniChart } from './PortraitMiniChart';
import { posterPictures } from './posterPictures';

/** By this name the phone draws it into a picture. */
export const posterId = 'portrait-poster';

/** Free on both sides of the figure. */
function marginOf(width: number, height: number): number {
  // A window of 375 by 667 gets 65 on each side, in proportion to its width; very tall and very
  // short ones get a fixed margin.
  const margin = height > 800 ? 28 : height < 600 ? 70 : (13 / 75) * width;
  // Comes on top of the choice above: over 800 it makes 38, which leaves a figure 299 wide in a
  // window of 375.
  return height > 700 ? margin + 10 : margin;
}

/** A member on the party's day. Its sizes follow the window, so that all of it fits; its letters don't grow. */
export function Poster({ data, downLoadUrl }: { data: SoPictureRecord; downLoadUrl: string }) {
  const { width, height } = useWindowDimensions();
  // A missing value counts as a party member, the same default as in `posterPictures`.
  const member = data.member ?? 0;
  const [heading, figure] = posterPictures(data.type, data.gender, member);
  // Activists get no count of days, the character chart in place of the party one, and the caption
  // that belongs to it.
  const isActivist = member === 2;
  // The height of the figure is derived from this by the ratio 612 to 592, so a width of 299 gives
  // about 309 without distortion.
  const figureWidth = width - 2 * marginOf(width, height);
  // Exactly 667 is not tall yet, which agrees with the limit in `PortraitMiniChart`.
  const isTall = height > 667;
  return (
    <View nativeID={posterId} collapsable={false} style={styles.poster}>
      <Image source={require('~/images/DJPortrait/hx_bg_icon.png')} resizeMode="stretch" style={styles.ground} />
      <Image source={heading} resizeMode="contain" style={[styles.heading, { marginTop: (35 / 603) * height }]} />
      {!isActivist && (
        <Text style={styles.greeting} allowFontScaling={false}>
          {`今天是我加入共产党的第${data.day ?? 0}天,祝党98周年生日快乐`}
        </Text>
      )}
      <Image
        source={figure}
        style={{ width: figureWidth, height: (figureWidth * 612) / 592, marginTop: isTall ? 15 : 10 }}
      />
      <PortraitMiniChart type={isActivist ? 1 : 0} orgCharacter={data} orgKte={data.kte} />
      <Text style={[styles.caption, isTall && styles.apart]} allowFontScaling={false}>
        {isActivist ? '我的性格指数' : '我的党建指数'}
      </Text>
      <View style={styles.corner}>
        <QRCode text={downLoadUrl} size={54} />
        <View style={styles.invitation}>
          <Text style={styles.small} allowFontScaling={false}>
            下载PavonaAPP
          </Text>
          <Text style={styles.small} allowFontScaling={false}>
            获取我的七一画像
          </Text>
        </View>
      </View>
    </View>
  );
}

/**
 * `ground` and `corner` are absolute and so take no room in the column; `overflow` cuts off what
 * would stick out of the poster.
 */
const styles = StyleSheet.create({
  poster: { flex: 1, alignItems: 'center', overflow: 'hidden' },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  heading: { width: '100%', height: 40 },
  greeting: { ...themeText.fact, marginTop: 10, fontWeight: 'bold', color: themeVars.color_text_base },
  caption: { ...themeText.body, fontWeight: 'bold' },
  apart: { marginTop: 10 },
  corner: { position: 'absolute', right: 12, bottom: 8, width: 74, alignItems: 'center', gap: 5 },
  invitation: { alignItems: 'center' },
  small: { fontSize: look.posterLetters, lineHeight: 15, color: themeVars.color_text_base },
});
