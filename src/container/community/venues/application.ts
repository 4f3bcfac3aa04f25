import type { VenueDayEntry, VenueTimeSlot } from './api';

/** How a venue is booked. */
export const ways = ['单位', '个人'] as const;

export interface Reason {
  way: (typeof ways)[number];
  company: string;
  joinCount: string;
  sqyt: string;
}
/** The slot that was tapped last, with its day. */
export type LastSlot = VenueTimeSlot & Pick<VenueDayEntry, 'day'>;

/** What is missing or wrong, in the order in which it is told. */
export function problemOf({ way, company, joinCount, sqyt }: Reason): string | undefined {
  if (way === '单位' && !company) return '请输入单位名称';
  if (!joinCount) return '请输入参与人数';
  if (!/^[1-9]\d*$/.test(joinCount)) return '参与人数只能填写整数';
  return sqyt ? undefined : '请输入申请用途';
}
