/*
 * Translates the status of a broadcast into what is shown: a tag for lists, and the content of the
 * player's place.
 */
import type { State } from '~/component/status/State';
import { themeVars } from '~/theme/theme';
import type { LiveRecord } from './api';

const over = themeVars.color_text_light_grey;
const tags: Record<string, State | undefined> = {
  not_started: { text: '未开始', color: themeVars.color_tag_waiting },
  in_progress: { text: '进行中', color: themeVars.color_tag_done },
  finished: { text: '已结束', color: over },
  canceled: { text: '已取消', color: over },
};

/**
 * A missing or unlisted status gets the grey tag for an unknown state.
 */
export const liveTag = ({ currentStatus = '' }: LiveRecord): State =>
  tags[currentStatus] ?? { text: '未知状态', color: over };

/**
 * A `url` source is its own stream address; any other source takes `flvUrl`, or an empty string
 * without one.
 */
export const streamOf = ({ sourceType, sourceContent, liveXylinkInfoVO }: Partial<LiveRecord>): string =>
  (sourceType === 'url' ? sourceContent : liveXylinkInfoVO?.flvUrl) ?? '';

/** What stands in the place of the player: a text, the way to begin, or the player itself. */
export function stageOf(live: Partial<LiveRecord>, ownId?: string): { text?: string; begin?: true; url?: string } {
  // The order decides. A cancelled broadcast without a stream address gives 暂不支持, not 直播已取消. With
  // an address, `ownId` '42', `sourceContent` '42' and status `not_started`, the result is `begin`
  // and not 直播未开始.
  const { currentStatus, sourceContent } = live;
  const url = streamOf(live);
  if (!currentStatus) return {};
  if (!url) return { text: '暂不支持' };
  if (currentStatus === 'canceled') return { text: '直播已取消' };
  if (currentStatus === 'finished') return { text: '直播已结束' };
  if (ownId && sourceContent === String(ownId)) return { begin: true };
  if (currentStatus === 'in_progress') return { url };
  return currentStatus === 'not_started' ? { text: '直播未开始' } : {};
}
