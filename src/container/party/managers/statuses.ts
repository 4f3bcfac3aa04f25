/*
 * Pairs status codes with a label and a colour for tags, and with bare words for details. Entries
 * carry `label` where those of states.ts carry `text`, so neither set of tags fits a reader of the
 * other, and a wording held in both has to be changed in both.
 */
import { themeVars } from '~/theme/theme';
import { look } from '../look';

type Tags = Record<string, { label: string; color: string } | undefined>;

// Each page says it in words of its own.
export const bookingTags: Tags = {
  SUCCESS_APPOINTMENT: { label: '预约中', color: themeVars.color_tag_waiting },
  INSPECTING: { label: '体检中', color: look.running },
  OVER: { label: '已体检', color: look.over },
  ABSENT: { label: '已请假', color: look.refused },
  CANCEL: { label: '已取消', color: look.over },
};
export const detailLabels: Record<string, string | undefined> = {
  SUCCESS_APPOINTMENT: '预约成功',
  INSPECTING: '体检中',
  OVER: '体检结束',
  ABSENT: '已请假',
  CANCEL: '已取消',
};
/** Only these can be scored, or looked at. */
export const evaluationTags: Tags = {
  INSPECTING: { label: '综评中', color: look.running },
  OVER: { label: '已体检', color: look.over },
};
/**
 * Publicity has codes of its own; PUBLIC_OVER is the end here, not OVER.
 */
export const publicityTags: Tags = {
  APPROVALING: { label: '待审批', color: look.over },
  IN_PUBLIC: { label: '公示中', color: look.running },
  PUBLIC_OVER: { label: '公示完', color: look.over },
  REJECT: { label: '驳回', color: look.booked },
};
