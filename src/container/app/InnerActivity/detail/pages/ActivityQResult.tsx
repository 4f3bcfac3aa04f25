/*
 * Takes the text of a scanned code, signs the user in to the activity it names and shows the
 * outcome. activityOfCode gets the id out of the text, and the effect then loads the activity and
 * signs in. Either signed or failure is set at the end, and these two choose picture, text and
 * button. Until then there is neither picture nor text.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { activityDetail, type ActivityRecord } from '~/container/app/InnerActivity/api';
import { openActivity } from '~/container/app/InnerActivity/states';
import { failureText } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { signInByCode } from '../api';

const unreadable = '扫码无效，请重新扫码';

/** The activity that a code names; nothing for any other text. */
export function activityOfCode(text?: string): string | undefined {
  try {
    // The text 'null' is valid JSON, and taking uuid from null would throw; the empty object
    // yields undefined instead.
    const { uuid } = JSON.parse(text ?? '') ?? {};
    // A number such as 7 becomes '7', while an empty string counts as no id.
    return typeof uuid === 'string' || typeof uuid === 'number' ? String(uuid) || undefined : undefined;
  } catch {
    return undefined;
  }
}

/** Signs in to the activity whose code was scanned. */
export default function ActivityQResult({ navigation, params }: PageProps<'ActivityQResult'>) {
  const { qrData, from } = params;
  const { height } = useWindowDimensions();
  const [signed, setSigned] = useState<Partial<ActivityRecord>>();
  const [failure, setFailure] = useState('');
  const fromActivity = from === 'Activity';
  useEffect(() => {
    const id = activityOfCode(qrData);
    if (!id) return setFailure(unreadable);
    const signIn = async () => {
      // Loaded before signing in: if the activity cannot be had, no sign-in is sent. A failure of
      // either step ends in the catch below.
      const activity = await activityDetail(id);
      await signInByCode(id);
      // The scanned id is written last and so wins over one in the record; show needs it to open
      // the activity.
      setSigned({ ...activity, id });
    };
    signIn().catch((error) => setFailure(failureText(error, '二维码不存在或已经失效')));
  }, [qrData]);

  const show = () => {
    // Whoever came from the activity finds it one page back; otherwise the detail page replaces
    // this one, so that going back does not return to the result.
    if (fromActivity) return navigation.goBack();
    // The button gets this handler only once signed is set, which is why the assertion holds.
    const { id = '', type } = signed!;
    openActivity(navigation, { id, type }, { how: 'replace', params: { title: '活动详情' } });
  };
  return (
    <View style={[styles.result, { height: height - 200 }]}>
      {(signed || !!failure) && (
        <Image
          source={signed ? require('~/images/common/resultSuccess.png') : require('~/images/common/resultFail.png')}
          style={styles.picture}
        />
      )}
      <Text style={styles.text}>{signed ? '您已成功扫码参加活动！' : failure}</Text>
      <Touch style={styles.button} onPress={signed ? show : () => navigation.replace('QRCode')}>
        <Text style={styles.action}>{signed ? '查看活动详情' : '重新扫码'}</Text>
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  result: { alignItems: 'center', justifyContent: 'center', gap: 30 },
  picture: { width: 150, height: 150 },
  text: { ...themeText.title, textAlign: 'center' },
  button: {
    width: 120,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: themeVars.color_brand,
  },
  action: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
});
