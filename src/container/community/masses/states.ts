import type { State } from '~/component/status/State';
import { themeVars } from '~/theme/theme';
import { look } from '../look';
import type { DQHDRecord } from './api';

const colors: Record<string, string | undefined> = {
  报名中: look.running,
  未开始: look.open,
  进行中: look.running,
  已结束: themeVars.color_text_light_grey,
};
/** How far an activity is, in the server's word. */
export const activityState = (text?: string): State | undefined =>
  text ? { text, color: colors[text] ?? themeVars.color_brand } : undefined;

const notices: Record<string, [icon: string, color: string] | undefined> = {
  报名审批中: ['wait', look.asked],
  报名成功: ['selected', look.granted],
  已签到: ['selected', look.granted],
};
/** How the user stands with it; nothing for who has not enrolled. */
export const noticeOf = (userStatus?: string) =>
  userStatus && userStatus !== '未报名' ? (notices[userStatus] ?? ['close', look.refused]) : undefined;

/** For whom it is, and whether the user is one of them. */
export function audienceOf({ object, specificUsers }: Partial<DQHDRecord>, userId?: string): string {
  if (object === 'all') return '所有人';
  if (object === 'party') return '党员';
  if (object !== 'specific') return '--';
  return `指定对象(${specificUsers?.some((one) => one.userId === userId) ? '您可报名' : '您不可报名'})`;
}

export type ActivityAction = '立即报名' | '签到' | '已签到';
export function actionOf({ status, userStatus, enroll }: Partial<DQHDRecord>): ActivityAction | undefined {
  if (enroll || (status === '报名中' && userStatus === '未报名')) return '立即报名';
  if (status !== '进行中') return undefined;
  return userStatus === '报名成功' ? '签到' : userStatus === '已签到' ? '已签到' : undefined;
}
