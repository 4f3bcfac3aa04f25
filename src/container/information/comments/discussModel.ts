import { millToString2 } from '~/core/timeUtils';
import type { DiscussRecord } from '~/service/comments/api';
import { discussDataToMadel as commonModel, type DiscussModel } from '~/service/comments/discussModel';

const week = 7 * 24 * 3_600_000;

/** The row of a comment that says from a week on when exactly it was written. */
export function discussDataToMadel(record: DiscussRecord, type: string): DiscussModel {
  const { discussedAt } = record;
  const age = Date.now() - discussedAt;
  // The clocks of phone and server differ: what seems to come from later has just been written.
  if (age < 0) return commonModel({ ...record, discussedAt: Date.now() }, type);
  const model = commonModel(record, type);
  return age < week ? model : { ...model, time: millToString2(discussedAt) ?? '' };
}
