/*
 * Takes photos at a steady pace, lets the variant prepare them and asks the face service who is on
 * them; a recognised person is signed in and the page closes. One effect owns the run: the timer,
 * `sent`, `over` and `signing` live in its closure, so a new `id`, `navigation` or `variant`
 * starts again from zero. The timer doesn't wait for recognitions, which may overlap, so late
 * answers have to check whether the run is over.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { CameraView } from '~/platform/camera';
import type { Camera } from '~/platform/camera.types';
import { themeText, themeVars } from '~/theme/theme';
import { recognise, signInWithFace } from '../api';
import { frame } from '../faceBox';
import type { FaceVariant } from '../variants';

const pace = 5000;
const tries = 5;

interface FaceSignInProps extends Pick<PageProps<'FaceShot'>, 'navigation' | 'params'> {
  variant: FaceVariant;
}

/** Photographs the user every few seconds, until they are recognised and signed in or it gives up. */
export function FaceSignIn({ navigation, params: { id = '' }, variant }: FaceSignInProps) {
  const screen = useWindowDimensions();
  const camera = useRef<Camera>(null);
  const [ready, setReady] = useState(false);
  // Lets the running timer see the newest screen and readiness; as dependencies of the effect they
  // would restart the count.
  const latest = useRef({ screen, ready });
  useEffect(() => {
    latest.current = { screen, ready };
  });

  useEffect(() => {
    let sent = 0;
    let over = false;
    let signing = false;
    const end = () => {
      over = true;
      clearInterval(timer);
    };
    const finish = () => {
      end();
      navigation.goBack();
    };
    const signIn = async (uuid: string) => {
      if (signing) return; // recognised in two photos
      // Set before the request goes out: it blocks a second sign-in and stops further photos until
      // this one is answered.
      signing = true;
      try {
        await signInWithFace(id, uuid);
      } catch (error) {
        // A failed sign-in frees the way for the next tick, which photographs again or, after five
        // sent photos, gives up.
        signing = false;
        if (!over) Toast.fail(`签到失败！${failureText(error)}`);
        return;
      }
      if (over) return;
      Toast.success('签到成功');
      finish();
    };
    const photograph = async () => {
      try {
        return await camera.current!.takePicture(0.1);
      } catch (error) {
        if (!over && (error as Error).message === 'Camera is not running') Toast.info('请在[设置]中打开对应权限');
        // Thrown on so that `look` stops before anything is sent.
        throw error;
      }
    };
    const look = async () => {
      const { uri } = await photograph();
      const { path, box } = await variant.prepare(uri, latest.current.screen);
      if (over) return;
      // Counted just before sending, so a photo that couldn't be taken or prepared uses up no try,
      // while a failed recognition does.
      sent++;
      try {
        const uuid = await recognise(path, box, variant.from);
        if (over) return;
        if (uuid) await signIn(uuid);
        else Toast.info('没有识别到哦，请再试试');
      } catch (error) {
        if (!over) Toast.fail(failureText(error));
      }
    };
    // With the camera ready and quick photos, the first goes out at 5 s and the fifth at 25 s; the
    // tick at 30 s finds `sent` at 5 and gives up.
    const timer = setInterval(() => {
      if (signing) return;
      if (sent >= tries) {
        Toast.info('抱歉，没有认出你来', 1);
        finish();
      } else if (latest.current.ready) look().catch(() => {}); // without a photo the try doesn't count
    }, pace);
    // On leaving, `over` silences answers still under way, which clearing the timer alone wouldn't
    // do.
    return end;
  }, [id, navigation, variant]);

  const preview = (
    <CameraView
      ref={camera}
      front
      permissionTitle="使用相机"
      permissionMessage="人脸签到需要使用您的相机"
      onReady={() => setReady(true)}
      style={variant.small ? styles.small : StyleSheet.absoluteFill}
    />
  );
  const hint = <Text style={[themeText.body, !variant.small && styles.hint]}>请将脸部对准中央位置</Text>;
  if (variant.small) {
    return (
      <View style={styles.page}>
        <View>
          {preview}
          <View style={[StyleSheet.absoluteFill, styles.ring]} pointerEvents="none" />
        </View>
        {hint}
      </View>
    );
  }
  return (
    <View style={styles.full}>
      {preview}
      <View style={styles.mask} />
      <View style={styles.middle}>
        <View style={styles.mask} />
        <View style={[styles.clear, styles.ring]} />
        <View style={styles.mask} />
      </View>
      <View style={styles.mask} />
      {hint}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 30, paddingTop: 40, backgroundColor: themeVars.color_fill },
  small: { width: 200, height: 200 },
  full: { flex: 1, alignItems: 'center' },
  mask: { flex: 1, alignSelf: 'stretch', backgroundColor: themeVars.color_fill },
  middle: { alignSelf: 'stretch', flexDirection: 'row' },
  clear: { width: frame, height: frame },
  ring: { borderWidth: 2, borderColor: themeVars.color_brand, borderRadius: themeVars.space_lg },
  hint: { position: 'absolute', bottom: 130 },
});
