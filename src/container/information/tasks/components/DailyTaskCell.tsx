/*
 * Draws one task as a row: a tap on the row opens the page of the task, and a separate button pins
 * or unpins it. The row keeps no pinned state of its own but shows `top` as it was given, so after
 * a pin the owner has to fetch the list again, which `refresh` tells it to do. Both the daily
 * tasks and the to-do list use it, through the common model `DailyTask`.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { isHeldBack } from '~/component/isHeldBack';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import { TagText } from '~/component/text/TagText';
import { look } from '~/container/information/look';
import type { RequestError } from '~/core/request/request';
import { ServerVersion } from '~/core/serverVersion';
import { noteSent } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { pinTask } from '../api';
import { RUNNING, type DailyTask } from '../dailyTask';

interface DailyTaskCellProps {
  data: DailyTask;
  /** Called once the task was pinned or unpinned, or may have been. */
  refresh?: () => void;
}

/** Why a learning summary can't be written just now. */
const closed: Record<string, string> = {
  未开始: '任务尚未开始',
  未完成: '任务已经结束',
  已完成: '任务已完成',
};

function PinButton({ data: { id, top, date }, refresh }: DailyTaskCellProps) {
  // The button starts with `force` false. The function has a name so that the dialog below can
  // call it again with true.
  const send = useSingleRun(async function sendPin(force: boolean): Promise<void> {
    if (isHeldBack()) return; // the pinned row has moved, and another one lies here
    try {
      // A row without a `date` stands for today, so the present time is sent. `noteSent` runs
      // after a failure as well as after a success.
      await pinTask(!top, { taskId: id, time: Number(date ?? Date.now()), force }).finally(noteSent);
      refresh?.();
    } catch (error) {
      const { message, res } = error as RequestError;
      // A lost connection has no `res` and lands here too. The server may have pinned the task all
      // the same, or the row may be out of date, hence the refresh after a failure.
      if (res?.errorCode !== 'max_limit_error') {
        Toast.fail(message);
        refresh?.();
        return;
      }
      Toast.hide();
      // Nothing was pinned yet, so there is no refresh before the user agrees. Going on sends the
      // same task and day with `force` true; cancelling leaves all as it was.
      ask('是否继续？', message, [
        { text: '取消', style: 'cancel' },
        { text: '继续', onPress: () => void sendPin(true) },
      ]);
    }
  });
  return (
    <IconButton
      icon={top ? 'pinFilled' : 'pin'}
      color={top ? themeVars.color_brand : themeVars.color_text_light_grey}
      label={top ? '取消置顶' : '置顶'}
      style={styles.pin}
      onPress={() => send(false)}
    />
  );
}

/** One task; a tap opens what it is about. */
export const DailyTaskCell = memo(function DailyTaskCell({ data, refresh }: DailyTaskCellProps) {
  const navigation = usePageNavigation();
  const { top, timeStr, flag, flagColor, name, smallIcon, title, address, link, pageKey, params, refId } = data;
  // Older servers get no pin button, and the row then needs no room for one.
  const canPin = ServerVersion.compatible_2_0_0();

  const open = () => {
    // A learning summary opens only while its task is running. With the flag "已完成" the tap says
    // "任务已完成"; a flag that `closed` doesn't list, such as the empty one, brings neither page nor
    // message.
    if (pageKey === 'APP_MENU_KEY_LEARN_SUMMARY' && flag !== RUNNING) {
      if (closed[flag]) Toast.info(closed[flag]);
    } else if (link) {
      // `id` stands after the spread, so that the record's own id wins over one in `params`. It is
      // `refId`, not the id of the task, which serves for pinning.
      navigation.navigate(link, { ...params, id: refId, title: name, showLike: true, showWatermark: true });
    }
  };

  // The time is cut after "至", which stays with the first half: "08:00至10:00" becomes "08:00至" and
  // "10:00", so a narrow row breaks between them. A text without "至" stays whole.
  return (
    <View style={styles.row}>
      <Touch style={[styles.content, canPin && styles.besidePin]} onPress={open}>
        <View style={styles.line}>
          {!!top && <TagText style={styles.top}>置顶</TagText>}
          <View style={styles.times}>
            {timeStr.split(/(?<=至)/).map((time, place) => (
              <Text key={place} style={styles.time}>
                {time}
              </Text>
            ))}
          </View>
          <TagText color={flagColor ?? themeVars.color_text_dark_gray} style={styles.flag}>
            {flag}
          </TagText>
        </View>
        <Text style={styles.name} numberOfLines={2}>
          {name}
        </Text>
        {!!title && (
          <View style={styles.line}>
            {smallIcon !== undefined && <Image source={smallIcon} style={styles.icon} />}
            <Text style={styles.light}>{title}</Text>
          </View>
        )}
        {!!address && (
          <Text style={styles.light} numberOfLines={1}>
            {address}
          </Text>
        )}
      </Touch>
      {canPin && <PinButton data={data} refresh={refresh} />}
    </View>
  );
});

/**
 * The pin lies over the row's lower right corner, outside the layout. `light` keeps its distance
 * on the right so that title and address don't run into it, and `besidePin` keeps short rows high
 * enough.
 */
const styles = StyleSheet.create({
  row: {
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  content: { gap: themeVars.space_md, paddingHorizontal: themeVars.space_xl, paddingVertical: themeVars.space_lg },
  besidePin: { minHeight: 96 },
  line: { flexDirection: 'row', alignItems: 'center' },
  top: {
    marginRight: themeVars.space_sm,
    paddingHorizontal: themeVars.space_xs,
    borderRadius: themeVars.radius_xs,
    overflow: 'hidden',
    fontSize: themeVars.font_size_badge,
    lineHeight: 18,
    backgroundColor: themeVars.color_brand,
  },
  times: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' }, // large letters need a line for each
  time: { ...themeText.body, fontWeight: 'bold' },
  flag: { marginLeft: themeVars.space_md, fontSize: themeVars.font_size_base },
  name: { ...themeText.title, lineHeight: 23, fontWeight: 'bold' },
  icon: { width: 18, height: 18, marginRight: themeVars.space_sm },
  light: { ...themeText.fact, flexShrink: 1, marginRight: 44, color: look.aside },
  pin: { position: 'absolute', right: themeVars.space_sm, bottom: themeVars.space_xs },
});
