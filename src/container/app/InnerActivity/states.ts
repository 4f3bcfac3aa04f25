/*
 * Turns fields of an activity into a labelled state and a line of tags, and picks the page on
 * which it opens. These are plain functions that keep no state; only the choice of page also looks
 * at the server's version.
 */
import type { State } from '~/component/status/State';
import { ServerVersion } from '~/core/serverVersion';
import type { PageNavigation } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import type { ActivityRecord, ActivityType } from './api';

const grey = themeVars.color_text_light_grey;
export const calledOff: State = { text: '已取消', color: grey };
const byProgress: Record<number, State> = {
  1: { text: '未开始', color: themeVars.color_tag_waiting },
  2: { text: '进行中', color: themeVars.color_tag_done },
  3: { text: '已结束', color: grey },
  4: calledOff,
};

/**
 * An activityStatus other than 1 outweighs the progress: 2 with progress 2 reads entry 4, called
 * off, while 1 with progress 2 gives 进行中.
 */
type Progress = Pick<ActivityRecord, 'activityStatus' | 'progressStatus'>;

/** How an activity stands; nothing for a progress that the app doesn't know. */
export const activityState = ({ activityStatus, progressStatus }: Progress): State | undefined =>
  byProgress[activityStatus === 1 ? progressStatus : 4];

/**
 * Two tags named a and b give "#a #b"; a missing list gives an empty string.
 */
export const tagText = ({ amTagList }: Pick<Partial<ActivityRecord>, 'amTagList'>): string =>
  (amTagList ?? []).map(({ name }) => `#${name ?? ''}`).join(' ');

interface Target {
  id: string;
  type?: ActivityType;
}

/** Opens the page that this server's release and the activity's type call for. */
export function openActivity(
  navigation: Pick<PageNavigation, 'navigate' | 'replace'>,
  { id, type }: Target,
  { params = {}, how = 'navigate' }: { params?: { title?: string; type?: string }; how?: 'navigate' | 'replace' } = {},
): void {
  // The type counts only on older servers, where anything but 'COMMON', a missing type included,
  // goes to MeetingDetail.
  if (ServerVersion.compatible_2_0_0()) navigation[how]('V20ActivityDetail', { id, ...params });
  else navigation[how](type === 'COMMON' ? 'ActivityDetailPage' : 'MeetingDetail', { id, ...params });
}
