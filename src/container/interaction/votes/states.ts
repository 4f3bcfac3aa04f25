/*
 * Maps the status of a vote, a word or a number by server, to the text and colour of its tag.
 */
import type { State } from '~/component/status/State';
import { themeVars } from '~/theme/theme';

const notYet: State = { text: '未开始', color: themeVars.color_tag_waiting };
const running: State = { text: '进行中', color: themeVars.color_tag_done };
const over: State = { text: '已结束', color: themeVars.color_text_light_grey };

/**
 * A word that isn't listed here counts as not begun, both for `hasBegun` and for `pollState`.
 */
const polls: Record<string, State | undefined> = { RELEASE: running, OVER: over };
export const hasBegun = (status: string): boolean => !!polls[status];
export const pollState = (status: string): State => polls[status] ?? notYet;
/** Older servers count the states. */
export const questionnaireState = (status: number): State | undefined => [notYet, running, over][status];
