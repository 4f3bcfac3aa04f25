import type { State } from '~/component/status/State';
import { themeVars } from '~/theme/theme';
import { look } from '../look';

const stages: Record<string, State | undefined> = {
  enroll_pending: { text: '报名未开始', color: look.open },
  enroll_ing: { text: '报名中', color: look.open },
  not_start: { text: '活动未开始', color: look.open },
  underway: { text: '进行中', color: look.running },
  finished: { text: '已结束', color: themeVars.color_text_light_grey },
  cancel: { text: '已取消', color: themeVars.color_brand },
};

/** How far a volunteer service is, as the tag over its picture says it. */
export const serviceState = (stage = ''): State =>
  stages[stage] ?? { text: '活动状态异常', color: themeVars.color_brand };

/** How far a service is. */
export const status = {
  enroll_pending: 'enroll_pending',
  enroll_ing: 'enroll_ing',
  not_start: 'not_start',
  underway: 'underway',
  finished: 'finished',
  cancel: 'cancel',
} as const;

/** How the user stands with it. */
export const userJoinStatus = {
  not_apply: 'not_apply',
  approval_pending: 'approval_pending',
  reject: 'reject',
  passed: 'passed',
  cancel: 'cancel',
  leave: 'leave',
  leave_approve: 'askLeave_not_approve',
  leave_pass: 'askLeave_pass',
  leave_reject: 'askLeave_reject',
  not_invite: 'not_invite',
  invite: 'invited',
} as const;

/** Looks of the line that tells it: refused, well, waiting, not concerned. */
export type LineStyle = 0 | 1 | 2 | 3;
type Line = readonly [text: string, style: LineStyle];

/** Below it stands why. */
export const leaveRefused: Line = ['请假被驳回', 0];
const lines: Record<string, Line | undefined> = {
  invited: ['您已被邀请', 1],
  not_invite: ['该活动为邀请制，您未被邀请', 3],
  reject: ['审核未通过', 0],
  passed: ['报名成功', 1],
  askLeave_not_approve: ['请假待审批', 2],
  askLeave_pass: ['请假已通过', 1],
  askLeave_reject: leaveRefused,
  approval_pending: ['等待审核', 2],
  cancel: ['您已取消报名', 3],
  leave: ['已经请假', 1],
};
const unknown: Line = ['用户状态异常', 0];

/** Those who belong to it. */
const belongs = ['invited', 'passed', 'askLeave_not_approve', 'askLeave_pass', 'askLeave_reject'];
/** Who comes after all can sign in, too. */
const canSign = [...belongs, 'leave'];

export type ServiceAction = '立即报名' | '取消报名' | '我要请假' | '签到';

const actions: Record<string, Record<string, ServiceAction | undefined>> = {
  enroll_ing: { not_apply: '立即报名', approval_pending: '取消报名', passed: '我要请假', askLeave_reject: '我要请假' },
  not_start: { invited: '我要请假', passed: '我要请假', askLeave_reject: '我要请假' },
  underway: Object.fromEntries(canSign.map((one) => [one, '签到'])),
};

interface Standing {
  status?: string;
  userStatus?: string;
  sign?: string;
  isCreated?: boolean;
}

function lineOf({ status: stage = '', userStatus = '', sign, isCreated }: Standing): Line | undefined {
  const usual = userStatus === 'not_apply' ? undefined : (lines[userStatus] ?? unknown);
  const isSigned = sign === 'Y';
  switch (stage) {
    case status.enroll_pending:
      return !isCreated && ['invited', 'not_invite'].includes(userStatus) ? usual : undefined;
    case status.enroll_ing:
    case status.not_start:
      return usual;
    case status.underway:
      return isSigned && canSign.includes(userStatus) ? ['您已签到', 1] : usual;
    case status.finished:
      if (userStatus === 'not_invite') return undefined;
      if (isSigned && belongs.includes(userStatus)) return ['已参加该活动', 1];
      if (userStatus === 'invited') return ['未签到', 0];
      return userStatus === 'passed' ? ['报名成功，未签到', 0] : usual;
    default:
      return undefined;
  }
}

/** What a service's page tells its user, and offers. */
export function getStatus(service: Standing) {
  const { status: stage = '', userStatus = '', sign } = service;
  const isMissing = stage === status.underway && sign !== 'Y';
  return {
    line: lineOf(service),
    action: stage === status.underway && !isMissing ? undefined : actions[stage]?.[userStatus],
    /** While it goes on, leave is asked for from the bar: the button signs in. */
    mayAskLeave: isMissing && ['passed', 'invited', 'askLeave_reject'].includes(userStatus),
  };
}
