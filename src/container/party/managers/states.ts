/*
 * Turns status codes into the words and colours that show them: three tables of tags and one of
 * plain words. The wording depends on the table, since OVER is 已体检 as a booking tag but 体检结束 in
 * detailLabels. Lookups are typed as possibly undefined, so the reader has to cope with a code
 * that has no entry.
 */
import type { State } from '~/component/status/State';
import { themeVars } from '~/theme/theme';
import { look } from '../look';

type States = Record<string, State | undefined>;

// Each page says it in words of its own.
export const bookingTags: States = {
  SUCCESS_APPOINTMENT: { text: '预约中', color: themeVars.color_tag_waiting },
  INSPECTING: { text: '体检中', color: look.running },
  OVER: { text: '已体检', color: look.over },
  ABSENT: { text: '已请假', color: look.refused },
  CANCEL: { text: '已取消', color: look.over },
};
export const detailLabels: Record<string, string | undefined> = {
  SUCCESS_APPOINTMENT: '预约成功',
  INSPECTING: '体检中',
  OVER: '体检结束',
  ABSENT: '已请假',
  CANCEL: '已取消',
};
/** Only these can be scored, or looked at. */
export const evaluationTags: States = {
  INSPECTING: { text: '综评中', color: look.running },
  OVER: { text: '已体检', color: look.over },
};
/**
 * Shares no key with the tables above: a booking status such as OVER finds nothing here.
 */
export const publicityTags: States = {
  APPROVALING: { text: '待审批', color: look.over },
  IN_PUBLIC: { text: '公示中', color: look.running },
  PUBLIC_OVER: { text: '公示完', color: look.over },
  REJECT: { text: '驳回', color: look.booked },
};
