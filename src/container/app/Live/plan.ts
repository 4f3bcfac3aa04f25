/*
 * Holds the draft of a broadcast and the steps from it to a request: `newLive` fills in the
 * defaults, `liveBody` converts the draft, and `missingIn` checks the converted body.
 */
import type { PickedPerson } from '~/component/pickers/api';
import type { LiveBody } from './api';

export interface LivePlan {
  name: string;
  startDate: Date;
  endDate: Date;
  address: string;
  /** The stream comes from elsewhere, not from somebody in the app. */
  isLink: boolean;
  user?: PickedPerson;
  record: boolean;
  link: string;
  info: string;
}

const hour = 3_600_000;

/** From the next full hour on, two hours long. */
export function newLive(now = Date.now()): LivePlan {
  // At 5,400,000 ms (01:30 UTC) this gives 7,200,000 (02:00), and the end becomes 14,400,000
  // (04:00). Exactly on an hour it still moves on to the next one.
  const start = Math.floor(now / hour) * hour + hour;
  return {
    name: '',
    address: '',
    link: '',
    info: '',
    startDate: new Date(start),
    endDate: new Date(start + 2 * hour),
    isLink: false,
    record: true,
  };
}

/**
 * A missing host becomes an empty `sourceContent`, which `missingIn` then reports.
 */
export const liveBody = ({ isLink, user, record, startDate, endDate, ...texts }: LivePlan): LiveBody => ({
  subject: texts.name.trim(),
  startDate: startDate.getTime(),
  endDate: endDate.getTime(),
  location: texts.address.trim(),
  sourceType: isLink ? 'url' : 'user',
  sourceContent: isLink ? texts.link.trim() : (user?.id ?? ''),
  isRecord: record ? 'yes' : 'no',
  brief: texts.info.trim(),
});

/** The first thing that is missing. */
export function missingIn({ subject, location, sourceType, sourceContent, brief }: LiveBody): string | undefined {
  // Checked from the top of the form downwards, so the first gap is named first.
  if (!subject) return '名称不能为空';
  if (!location) return '地点不能为空';
  if (!sourceContent) return sourceType === 'url' ? '链接不能为空' : '请选择主播';
  return brief ? undefined : '简介不能为空';
}
