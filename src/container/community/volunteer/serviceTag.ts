import { themeVars } from '~/theme/theme';
import { look } from '../look';

const tags: Record<string, readonly [text: string, color: string] | undefined> = {
  enroll_pending: ['报名未开始', look.open],
  enroll_ing: ['报名中', look.open],
  not_start: ['活动未开始', look.open],
  underway: ['进行中', look.running],
  finished: ['已结束', themeVars.color_text_light_grey],
  cancel: ['已取消', themeVars.color_brand],
};

/** How far a volunteer service is, as the tag over its picture says it. */
export const serviceTag = (status: string) => tags[status] ?? (['活动状态异常', themeVars.color_brand] as const);
