/*
 * Gives a meeting's state as text and colour.
 */
import type { State } from '~/component/status/State';
import { themeVars } from '~/theme/theme';
import type { DialRecord } from './api';

const over = themeVars.color_text_light_grey;
/** By the server's words. */
const colours: Record<string, string | undefined> = {
  未开始: themeVars.color_tag_waiting,
  进行中: themeVars.color_tag_done,
};

/**
 * Any status but "normal" reads as cancelled, whatever the label. An unlisted label is grey;
 * without one there is no state.
 */
export function meetingState({ status, currentStatusLabel: text }: DialRecord): State | undefined {
  if (status !== 'normal') return { text: '已取消', color: over };
  return text ? { text, color: colours[text] ?? over } : undefined;
}
