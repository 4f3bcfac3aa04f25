/*
 * Draws the bar at the top of an activity's page and the sheet of deeds behind its "more" button.
 * `offered` weighs the activity against the user's own attendance, and the header turns what comes
 * out true into rows. A tap on a row closes the sheet and shortly after runs the entry of `deeds`
 * with the same name. Cancelling goes through `cancel`, which notes the new state in the shared
 * activity before reading it again.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BackButton } from '~/component/bars/BackButton';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import { Popup } from '~/component/popups/Popup';
import { sent } from '~/component/sent';
import {
  currentActivity,
  noteActivity,
  refreshActivity,
  useActivity,
  useOwnAttendance,
} from '~/container/app/InnerActivity/useActivity';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { ActivityRecord, OwnAttendance } from '../api';
import { cancelActivity } from '../planning/api';

type Activity = Partial<ActivityRecord>;

async function cancel(id: string): Promise<void> {
  const send = async () => {
    await cancelActivity(id);
    // Noted as soon as the server has agreed: with these two values `offered` stops giving 取消活动
    // and 修改活动, even if the refresh below fails.
    noteActivity(id, { activityStatus: 2, progressStatus: 4 });
  };
  await sent('正在提交...', send, '活动取消成功！', { seconds: 1 });
  void refreshActivity(id, true); // refused, too: somebody else may have been faster
}

/** What the user can do with an activity, each with whether it is offered now. */
export function offered(activity: Activity, { status }: OwnAttendance) {
  // A missing `progressStatus` counts as 0, but a missing `activityStatus` leaves `valid` false,
  // so an activity that hasn't come offers no changes. For a manager with `activityStatus` 1 and
  // `progressStatus` 2, 修改活动 is offered and 取消活动 is not, as that needs exactly 1.
  const { id, activityStatus, progressStatus = 0, joinStatus, operation } = activity;
  const valid = activityStatus === 1;
  return {
    分享活动: !!id, // not before the activity has come
    我要请假: !!status && !['1', '2'].includes(status) && joinStatus !== '1' && progressStatus < 3 && valid,
    请假理由: !!status && status !== '0',
    修改活动: !!operation && valid,
    取消活动: !!operation && progressStatus === 1 && valid,
  };
}
/**
 * Taken from what `offered` returns, so a deed added there doesn't compile until `deeds` has an
 * entry for it.
 */
type Deed = keyof ReturnType<typeof offered>;

/** The top of an activity's page: back, its title, and the sheet of what can be done with the activity. */
export function ActivityDetailHeader({ hideTitle = false }: { hideTitle?: boolean }) {
  const navigation = usePageNavigation();
  const activity = useActivity();
  const own = useOwnAttendance();
  const [open, setOpen] = useState(false);
  const { id = '', subject = '', loginUserIsMember } = activity;

  const deeds: Record<Deed, () => unknown> = {
    分享活动: () => navigation.navigate('PublishTimeLine', { type: 'HD', data: { title: subject, source: id } }),
    我要请假: () => navigation.navigate('ActivityLeave', { id }),
    请假理由: () => ask('请假理由', own.remark, [{ text: '关闭' }]),
    修改活动: async () => {
      // Read anew before the form opens, since another manager may have changed the activity after
      // this page loaded it. Without a result nothing opens.
      const current = await currentActivity(id);
      if (!current) return;
      if (current.activityStatus !== 1) return Toast.info('活动已经取消'); // by somebody else
      const { categoryCode, progressStatus = 0 } = current;
      // From 3 on the activity has ended or was cancelled; the form still opens, but is told that
      // it is disabled.
      const disabled = progressStatus >= 3;
      navigation.navigate('AmendActivity', { type: categoryCode?.[0], title: '修改活动', disabled, amend: true, id });
    },
    取消活动: () =>
      ask('注意', '请确认取消活动！', [
        { text: '确定', onPress: () => cancel(id) },
        { text: '关闭', style: 'cancel' },
      ]),
  };
  const choose = (deed: Deed) => {
    // The row is grey for somebody who is no member, yet it can be tapped and gives the reason.
    // Returning here leaves the sheet open.
    if (deed === '我要请假' && !loginUserIsMember) return ask('您非活动成员，不可请假');
    setOpen(false);
    // the sheet is away before the next thing opens
    setTimeout(deeds[deed], 100);
  };
  // The rows stand in the order in which `offered` writes its keys, so reordering them there
  // reorders the sheet.
  const choices = Object.entries(offered(activity, own)).flatMap(([deed, now]) => (now ? [deed as Deed] : []));

  return (
    <View style={styles.bar}>
      <BackButton onPress={() => navigation.pop()} />
      <Text style={styles.title} numberOfLines={1} accessibilityRole="header">
        {hideTitle ? '' : '活动详情'}
      </Text>
      <IconButton icon="more" label="操作" onPress={() => setOpen(true)} />
      <Popup visible={open} onClose={() => setOpen(false)}>
        {choices.map((deed) => (
          <Touch key={deed} style={styles.choice} onPress={() => choose(deed)}>
            <Text style={[styles.text, deed === '我要请假' && !loginUserIsMember && styles.barred]}>{deed}</Text>
          </Touch>
        ))}
        <Touch style={[styles.choice, styles.cancel]} onPress={() => setOpen(false)}>
          <Text style={styles.text}>取消</Text>
        </Touch>
      </Popup>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 44, flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    textAlign: 'center',
    fontSize: themeVars.font_size_nav_heading,
    fontWeight: '500',
    color: themeVars.color_fill,
  },
  choice: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
  },
  cancel: { borderTopWidth: themeVars.space_md },
  text: { ...themeText.title },
  barred: { color: themeVars.color_text_grey },
});
