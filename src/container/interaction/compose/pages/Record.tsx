/*
 * Shows the camera and turns touches on the shutter into a photo or a film. The touch area calls
 * `press` and `release` of `useShutter`, which decides between the two by time and passes the
 * result to `onRecord`. The page lends that hook the camera ref and the `ready` flag, and draws
 * the button and the ring from the `filmed` length it gets back. Two timers bring in the camera
 * view shortly after opening and take away the hint later.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { BarColours } from '~/component/frame/BarColours';
import { quietly } from '~/core/quietly';
import type { PageProps } from '~/navigation/navigation.types';
import { CameraView } from '~/platform/camera';
import type { Camera } from '~/platform/camera.types';
import { host } from '~/platform/host';
import { themeVars } from '~/theme/theme';
import { FilmRing } from '../components/FilmRing';
import { longestFilm, useShutter } from '../useShutter';

const checkPermission = quietly(() => host.PermissionModule.checkPermission('android.permission.CAMERA', 100));

/** Whether so many milliseconds have passed since the page opened. */
function usePassed(milliseconds: number): boolean {
  // Goes from false to true once and never back, even if `milliseconds` changes and starts a new
  // timer.
  const [passed, setPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setPassed(true), milliseconds);
    // Keeps the timer from setting state after the page has gone.
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return passed;
}

/** Takes a photo or a short film for a post. */
export default function Record({ navigation, params: { type, onRecord } }: PageProps<'Record'>) {
  // Any other value, or none at all, allows films too; `useMedia` passes "any" while the post
  // holds nothing.
  const photosOnly = type === 'photo';
  // Null until the camera view mounts. `useShutter` reads it without a check when it takes a photo
  // or starts a film, which holds because `press` does nothing before `ready`.
  const camera = useRef<Camera>(null);
  const [front, setFront] = useState(false);
  const [ready, setReady] = useState(false);
  // The camera view mounts only after this delay, so the page itself is drawn first.
  const shown = usePassed(300);
  const hinted = usePassed(2000);
  const { filmed, press, release } = useShutter({ camera, ready, photosOnly, onResult: onRecord });
  // A film begins at length 0, so this has to test for undefined; a plain truth test would miss
  // its first moment. At 7,500 ms of the 15,000 allowed the ring is half full.
  const filming = filmed !== undefined;
  useEffect(() => checkPermission(), []);

  return (
    <View style={styles.page}>
      <BarColours top={themeVars.color_text_black} rest={themeVars.color_text_black} />
      {shown && (
        <CameraView
          ref={camera}
          front={front}
          permissionTitle="相机许可"
          permissionMessage="人脸采集需要使用您的相机"
          onReady={() => setReady(true)}
          style={StyleSheet.absoluteFill}
        />
      )}
      {!filming && (
        <IconButton
          icon="turnCamera"
          label="切换摄像头"
          size={32}
          style={styles.turn}
          onPress={() => {
            // Presses are ignored until the view calls `onReady` again, so no shot is asked of a
            // camera that is still changing over.
            setReady(false);
            setFront(!front);
          }}
        />
      )}
      {!hinted && <Text style={styles.hint}>{photosOnly ? '轻触拍照' : '轻触拍照，按住录像'}</Text>}
      <View style={styles.bar}>
        <IconButton icon="down" label="关闭" size={36} style={styles.close} onPress={() => navigation.goBack()} />
        <View style={[styles.disc, filming && styles.wide]}>
          {filming && <FilmRing part={Math.min(1, filmed / longestFilm)} />}
          <View style={[styles.dot, filming && styles.small]} />
        </View>
        <Touch
          accessibilityLabel={photosOnly ? '拍照' : '拍照，按住录像'}
          // what a screen reader calls a tap has no length
          accessibilityActions={[{ name: 'activate' }]}
          onAccessibilityAction={() => {
            // Called back to back, `press` starts the 200 ms timer for a film and `release` clears
            // it, so this takes a photo. Before the camera is ready both do nothing.
            press();
            release();
          }}
          // a finger that slips off goes on filming
          pressRetentionOffset={400}
          // without it browsers drop the shortest taps
          onPress={() => {}}
          onPressIn={press}
          onPressOut={release}
          style={styles.shutter}
        />
      </View>
    </View>
  );
}

/**
 * The sizes depend on each other. The bar ends 48 + 84 = 132 above the bottom, which leaves 20
 * below the hint at 152. The disc grows from 48 to 84 while filming; its radius of 42 is half the
 * larger size and keeps both round. The touch area is 84 from the start, so it doesn't change
 * under the finger.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_text_black },
  turn: { position: 'absolute', top: themeVars.space_xl, right: themeVars.space_xl },
  hint: {
    position: 'absolute',
    bottom: 152,
    alignSelf: 'center',
    fontSize: themeVars.font_size_caption_sm,
    color: themeVars.color_fill,
  },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 48,
    height: 84,
    alignItems: 'center',
    justifyContent: 'center',
  },
  close: { position: 'absolute', left: 28, top: 20 },
  disc: {
    width: 48,
    height: 48,
    borderRadius: 42,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: themeVars.color_off,
  },
  wide: { width: 84, height: 84 },
  dot: { width: 32, height: 32, borderRadius: 16, backgroundColor: themeVars.color_fill },
  small: { width: 28, height: 28 },
  shutter: { position: 'absolute', width: 84, height: 84 },
});
