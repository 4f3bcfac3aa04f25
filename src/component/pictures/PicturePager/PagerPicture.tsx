/*
 * Finds, measures and draws one picture, with a spinner or a failure text in its place meanwhile.
 * An address that is to be found goes through the file lookup first; then its size is asked for,
 * and only with a size is it drawn. Inline pictures skip both the measuring and the sized drawing
 * and are fitted into the page.
 */
import { useLayoutEffect, useState } from 'react';
import { ActivityIndicator, Animated, Image, StyleSheet, Text, View } from 'react-native';
import { usePictureFile } from '~/component/CachedImages/usePictureFile';
import { ReadablePicture } from '~/platform/ReadablePicture';
import { themeVars } from '~/theme/theme';
import { usePictureSize } from '../usePictureSize';
import type { MovablePicture } from './motion';
import { findPicture, isToBeFound } from './pictureFile';

interface PagerPictureProps {
  url: string;
  motion: MovablePicture;
}

/** Stands in its own address, as pictures do that were pasted into a text. The phone measures files alone. */
const isInline = (url: string) => /^data:/i.test(url);

/** One picture of the pager, with what is shown in its place until it has come. */
export function PagerPicture({ url, motion }: PagerPictureProps) {
  const { file, waiting } = usePictureFile(isToBeFound(url) ? url : undefined, findPicture);
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const uri = file ?? url;
  // Measuring can fail before anything is drawn, so it shares the failure report with the pictures
  // below.
  const reports = { onLoad: () => setState('shown'), onError: () => setState('failed') };
  const size = usePictureSize(waiting || isInline(url) ? undefined : uri, reports.onError);
  // Done before painting, so that the picture is not first seen in an old place. An undefined size
  // leaves the one measured earlier.
  useLayoutEffect(() => motion.measure({ size }), [motion, size]);
  // Moved before scaled, so x and y stay points of the page: -80 at scale 2 shifts by 80, not 160.
  const { x, y, scale } = motion;
  return (
    <View style={styles.page}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          styles.middle,
          { transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }] },
        ]}
      >
        {size && <ReadablePicture uri={uri} size={size} style={motion.drawnAt(size)} {...reports} />}
        {isInline(url) && <Image source={{ uri }} style={StyleSheet.absoluteFill} resizeMode="contain" {...reports} />}
      </Animated.View>
      {state !== 'shown' && (
        <View style={styles.notice}>
          {state === 'failed' ? (
            <Text style={styles.text}>图片加载失败</Text>
          ) : (
            <ActivityIndicator size="large" color={themeVars.color_fill} accessibilityLabel="加载中" />
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The moving layer is absolute and takes no room, so the notice has the whole page to be centred
 * in.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: themeVars.font_size_base, color: themeVars.color_text_light_grey },
});
