/*
 * Turns the status of a booking into what is shown of it: a tag with its fill and text colour, and
 * a notice with a colour and an icon. One table holds the known statuses, and a lookup with a
 * fallback reads it.
 */
import { themeVars } from '~/theme/theme';
import { look } from '../look';

interface BookingLook {
  tag: string;
  fill: string;
  color: string;
  notice: string;
  noticeColor: string;
  icon: string;
  /** The notice goes on with the approver's opinion. */
  isDecided?: boolean;
}

const white = themeVars.color_fill;
/**
 * Spread first in the entries below, so that each can replace single fields: past keeps only the
 * notice colour and the icon.
 */
const refused = { fill: look.refused, color: white, noticeColor: look.refused, icon: 'close' };

/** How far a booking is. */
const looks: Record<string, BookingLook | undefined> = {
  wait: {
    tag: '待审批',
    fill: look.asked,
    color: white,
    notice: '等待审批',
    noticeColor: look.asked,
    icon: 'wait',
  },
  pass: {
    tag: '已通过',
    fill: look.granted,
    color: white,
    notice: '审批通过',
    noticeColor: look.granted,
    icon: 'selected',
    isDecided: true,
  },
  reject: { ...refused, tag: '被驳回', notice: '审批未通过', isDecided: true },
  past: { ...refused, tag: '已过期', fill: look.past[0], color: look.past[1], notice: '预约已过期' },
  cancel: { ...refused, tag: '已取消', notice: '已取消预约' },
};
/**
 * A status that the table lacks gets an empty tag on a transparent fill and the notice of an
 * error.
 */
export const bookingLook = (status = ''): BookingLook =>
  looks[status] ?? { ...refused, tag: '', fill: 'transparent', notice: '错误' };
