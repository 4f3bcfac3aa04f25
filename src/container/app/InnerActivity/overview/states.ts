/*
 * Turns a start and an end in milliseconds into what a card shows: a coloured state and a short
 * text.
 */
import type { State } from '~/component/status/State';
import { millToString2 } from '~/core/timeUtils';
import { themeVars } from '~/theme/theme';

interface Times {
  startTime: number;
  endTime: number;
}

/**
 * The end is checked first, and both limits belong to the running time: with 100 to 200, now = 200
 * is still running and 201 is over.
 */
export function ribbonOf({ startTime, endTime }: Times, now = Date.now()): State {
  if (endTime < now) return { text: '已结束', color: themeVars.color_text_light_grey };
  return startTime > now
    ? { text: '未开始', color: themeVars.color_tag_waiting }
    : { text: '进行中', color: themeVars.color_tag_done };
}

/** From when until when; the end says only what the start hasn't said. */
export function span(startTime: number, endTime: number): string {
  // If the strings read "2030-05-01 09:00" and "2030-05-01 11:00", the first 11 characters agree
  // and the result is "2030-05-01 09:00 ~ 11:00". When only the year agrees, 5 characters are
  // dropped.
  const start = millToString2(startTime) ?? '';
  const end = millToString2(endTime) ?? '';
  const said = [start.slice(0, 11), start.slice(0, 5)].find((part) => part && end.startsWith(part)) ?? '';
  return `${start} ~ ${end.slice(said.length)}`;
}
