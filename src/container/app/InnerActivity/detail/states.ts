import type { State } from '~/component/status/State';
import { themeVars } from '~/theme/theme';
import type { ActivityRecord } from '../api';
import type { ParticipantRecord } from './api';
import { beginsSoon } from './joining';

/** By the numbers that the server knows them by; 3 stands for everybody. */
export const signStates = [
  { text: '未签到', status: 0, color: themeVars.color_text_light_grey },
  { text: '已签到', status: 1, color: themeVars.color_tag_done },
  { text: '已请假', status: 2, color: themeVars.color_tag_waiting },
  { text: '全部', status: -1, color: '' },
  { text: '代签到', status: 4, color: themeVars.color_tag_done },
] as const;
export const everybody = 3;

/** How the user's own leave stands; that it was refused stands in a frame, with why. */
export const ownLeaveStates: Record<string, State | undefined> = {
  '1': { text: '请假审批中', color: themeVars.color_status_yellow },
  '2': { text: '请假已通过', color: themeVars.color_status_green },
};

export function stateOf({ signin, status, signinType }: ParticipantRecord): 0 | 1 | 2 | 4 {
  if (signinType) return 4;
  if (signin === '1') return 1;
  return status === '2' ? 2 : 0;
}

/** Whether somebody can be signed in by somebody else. */
export function maySignInFor(activity: Partial<ActivityRecord>, state: number): boolean {
  const { progressStatus } = activity;
  if (state === 4 || progressStatus === 4) return false;
  return progressStatus !== 1 || beginsSoon(activity);
}
