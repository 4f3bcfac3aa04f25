import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import { prepared } from '~/component/prepared';
import { getBaseConfig } from '~/core/environment';
import { failureText } from '~/core/request/failure';
import { serverTime } from '~/core/serverTime';
import { settings } from '~/core/settings';
import type { PageNavigation } from '~/navigation/navigation.types';
import { connectionType } from '~/platform/connection';
import { host } from '~/platform/host';
import { store } from '~/store/store';
import type { ActivityRecord } from '../api';
import { videoProvider } from '../planning/api';
import { hasFace, mayJoinMeeting } from './api';

type Activity = Partial<ActivityRecord>;

/** What the host's call screen writes over the pictures. */
export interface Watermark {
  showActivityWaterMark: boolean;
  IDSuffix: string;
}

const minute = 60_000;
export const opensBefore = 15 * minute;

/** Whether an activity is near enough to be joined; by the phone's clock. */
export const beginsSoon = ({ startDate = 0 }: Activity, now = Date.now()): boolean => startDate - now <= opensBefore;

/** Whole seconds until the start, without full hours; 0 once it has passed. */
export function countDown(startDate: number, now: number): number {
  const rest = (startDate - now) % (60 * minute);
  const minutes = Math.floor(rest / minute);
  const seconds = Math.round((rest % minute) / 1000);
  return minutes < 0 || seconds < 0 ? 0 : minutes * 60 + seconds;
}

/** Opens the host's sign-in by face; somebody whose face is not known yet is led to where it is taken. */
export async function signInByFace(navigation: PageNavigation, activity: Activity, hint?: string): Promise<void> {
  if (!navigation.isFocused()) return; // gone on while the sheet closed that it was chosen in
  /** Who has left has taken the mask along: the one that stands now is another's. */
  const isHere = () => {
    if (navigation.isOpen()) Toast.leave();
    return navigation.isFocused();
  };
  Toast.loading('', 5);
  try {
    const known = await hasFace();
    if (!isHere()) return;
    if (known) {
      if (hint) Toast.info(hint);
      host.RTModule.RNOpenFaceSignVC(JSON.stringify({ data: activity }));
    } else {
      Toast.info('请先采集人脸!');
      navigation.navigate('FaceCollect', {});
    }
  } catch (error) {
    if (isHere()) Toast.info(failureText(error));
  }
}

const askForMobileData = () =>
  new Promise<boolean>((resolve) => {
    ask('友情提示', '您当前处于非WI-FI状态，是否继续？', [
      { text: '取消', style: 'cancel', onPress: () => resolve(false) },
      { text: '进入', onPress: () => resolve(true) },
    ]);
  });

async function mayConnect(): Promise<boolean> {
  const connection = await connectionType();
  if (connection === 'none') Toast.fail('您已断网！');
  return connection === 'mobile' ? askForMobileData() : connection !== 'none';
}

/** Lets the user into an activity's meeting or broadcast. Nothing opens any more once the page has gone. */
export async function joinActivity(navigation: PageNavigation, activity: Activity, mark?: Watermark): Promise<void> {
  const { myMes, token } = store.getState();
  const isGuest = !!mark && myMes.type !== 'MEMBER';
  if (!isGuest && activity.joinStatus !== '1') return signInByFace(navigation, activity, '请先签到!');
  if (activity.type === 'LIVE' && activity.createdBy !== myMes.id) {
    const { flvUrl: url, subject: title } = activity;
    return host.RTModule.RNOpenLiveVideo(JSON.stringify({ url, title }));
  }
  if (!(await mayConnect())) return;
  const now = await prepared('开启中', async () => {
    if ((await videoProvider()) === 'xylink') await mayJoinMeeting(activity.meetingId);
    return serverTime();
  });
  if (now === undefined) return;
  const call = {
    ...activity,
    ...mark,
    displayName: myMes.userName,
    userId: myMes.id,
    callNumber: activity.meetingId,
    domain: getBaseConfig(),
    token,
    countDownTime: countDown(activity.startDate ?? 0, now),
  };
  host.Jump.jump(settings.callScreen, JSON.stringify(call));
}
