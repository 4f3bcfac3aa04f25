/*
 * Offers the sign-in bar at the foot of the activity and starts the chosen way of signing in. The
 * activity's record decides whether the bar can be pressed, the user's type and paths whether they
 * count as a guest, and a server setting whether faces are offered beside the code. A press opens
 * an action sheet, whose choice leads to the scanner page or to signInByFace.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { Action } from '~/component/popups/Action';
import { useActivity } from '~/container/app/InnerActivity/useActivity';
import { getServerSetting } from '~/core/request/serverSetting';
import { usePageNavigation } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { signInByFace } from '../joining';

/** Signs the user in, by a code or by their face. */
export function ActivitySignInBar() {
  const navigation = usePageNavigation();
  const activity = useActivity();
  const { paths, type } = useStoreState(({ myMes }) => myMes);
  const [byFace, setByFace] = useState(true);
  useEffect(() => {
    // An empty answer leaves faces on offer like a failure does, but an answer without userFace
    // takes them off.
    getServerSetting<{ userFace?: unknown }>('activity.signin.config').then(
      (value) => value && setByFace(!!value.userFace),
      () => {}, // faces stay on offer
    );
  }, []);
  const { joinStatus, progressStatus = 0 } = activity;
  const signedIn = joinStatus === '1';
  // Only progressStatus 1 and 2 leave the bar open to a user who has not signed in; a missing
  // value counts as 0 and disables it.
  const disabled = signedIn || !progressStatus || progressStatus > 2;
  const isGuest = type === 'MASSES' && !!paths?.includes('am.activity');
  const choose = () => {
    // A guest's bar is pale but not disabled, so that the press still gets here and is answered
    // with the reason.
    if (isGuest) return Toast.info('非活动成员不需要进行签到');
    const options = byFace ? ['扫码签到', '人脸签到'] : ['扫码签到'];
    return Action.showActionSheetWithOptions({ options }, (choice) => {
      if (choice === 0) setTimeout(() => navigation.navigate('QRCode', { name: '', from: 'Activity' }), 300);
      if (choice === 1) setTimeout(() => void signInByFace(navigation, activity), 800);
    });
  };
  return (
    <Touch disabled={disabled} style={[styles.bar, (disabled || isGuest) && styles.pale]} onPress={choose}>
      <Text style={styles.text}>{signedIn ? '已签到' : '签到'}</Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  bar: { height: 48, alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_brand },
  pale: { opacity: 0.5 },
  text: { fontSize: themeVars.font_size_heading, color: themeVars.color_fill },
});
