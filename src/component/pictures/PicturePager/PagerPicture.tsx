import { useState } from 'react';
import { ActivityIndicator, Animated, Image, StyleSheet, Text, View, type ImageLoadEvent } from 'react-native';
import { usePictureFile } from '~/component/CachedImages/usePictureFile';
import { pictureSize } from '~/platform/pictureSize';
import { themeVars } from '~/theme/theme';
import type { MovablePicture } from './motion';
import { findPicture, isToBeFound } from './pictureFile';

interface PagerPictureProps {
  url: string;
  motion: MovablePicture;
}

/** One from the camera would fill the memory. At twice the screen's size it is still sharp when enlarged. */
const sparing = { resizeMethod: 'resize', resizeMultiplier: 2 } as const;

/** One picture of the pager, with what is shown in its place until it has come. */
export function PagerPicture({ url, motion }: PagerPictureProps) {
  const { file, waiting } = usePictureFile(isToBeFound(url) ? url : undefined, findPicture);
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [isLong, setLong] = useState(false);
  const source = { uri: file ?? url };
  const fail = () => setState('failed');
  const show = (event: ImageLoadEvent) => {
    pictureSize(event, source.uri).then((size) => {
      motion.measure({ size });
      setLong(size.height > 3 * size.width);
      setState('shown');
    }, fail);
  };
  const { x, y, scale } = motion;
  return (
    <View style={styles.page}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }] },
        ]}
      >
        {!waiting && (
          <Image
            source={source}
            style={styles.picture}
            resizeMode="contain"
            {...sparing}
            onLoad={show}
            onError={fail}
          />
        )}
        {/* That leaves a long column of text too few dots to be read. */}
        {isLong && <Image source={source} style={styles.picture} resizeMode="contain" resizeMethod="scale" />}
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

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: themeVars.font_size_base, color: themeVars.color_text_light_grey },
});
