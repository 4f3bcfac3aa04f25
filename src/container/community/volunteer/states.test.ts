/*
 * Pins down what users are told and offered at each stage. A table drives `getStatus` through
 * pairs of stage and standing, with the sign flag. The helpers for mass activities, which take
 * Chinese words instead of codes, and the reading of an id from a scanned code follow.
 */
import { uuidOf } from '../gatherings/pages/ScanResult';
import { actionOf, audienceOf, noticeOf } from '../masses/states';
import { getStatus } from './states';

// 'gone' is in no table of `states.ts`: before the start it gives the line for an odd state, but
// while enrolment is pending it gives none, since only invitations are told then.
test.each([
  // stage, user, signed, line, button, leave in the bar
  ['enroll_ing', 'not_apply', 'N', undefined, '立即报名', false],
  ['enroll_ing', 'approval_pending', 'N', ['等待审核', 2], '取消报名', false],
  ['not_start', 'approval_pending', 'N', ['等待审核', 2], undefined, false],
  ['not_start', 'askLeave_reject', 'N', ['请假被驳回', 0], '我要请假', false],
  ['enroll_ing', 'invited', 'N', ['您已被邀请', 1], undefined, false],
  ['enroll_pending', 'invited', 'N', ['您已被邀请', 1], undefined, false],
  ['enroll_pending', 'gone', 'N', undefined, undefined, false],
  ['underway', 'passed', 'N', ['报名成功', 1], '签到', true],
  ['underway', 'passed', 'Y', ['您已签到', 1], undefined, false],
  ['underway', 'askLeave_pass', 'N', ['请假已通过', 1], '签到', false],
  ['underway', 'leave', 'N', ['已经请假', 1], '签到', false],
  ['underway', 'leave', 'Y', ['您已签到', 1], undefined, false],
  ['underway', 'cancel', 'Y', ['您已取消报名', 3], undefined, false],
  ['finished', 'passed', 'N', ['报名成功，未签到', 0], undefined, false],
  ['finished', 'invited', 'Y', ['已参加该活动', 1], undefined, false],
  ['finished', 'leave', 'Y', ['已经请假', 1], undefined, false],
  ['finished', 'not_invite', 'N', undefined, undefined, false],
  ['cancel', 'passed', 'N', undefined, undefined, false],
  ['not_start', 'gone', 'N', ['用户状态异常', 0], undefined, false],
  ['', 'passed', 'N', undefined, undefined, false],
])(
  'a service that is %s, for somebody who is %s (signed %s)',
  (status, userStatus, sign, line, action, mayAskLeave) => {
    // An expected `undefined` is compared too, so a row without a button fails as soon as one
    // turns up.
    expect(getStatus({ status, userStatus, sign })).toMatchObject({ line, action, mayAskLeave });
  },
);

// The table has the same stage and standing without `isCreated`, and there the invitation is told.
test('who leads a service is not told that he was invited', () => {
  expect(getStatus({ status: 'enroll_pending', userStatus: 'invited', isCreated: true }).line).toBeUndefined();
});

test('an activity of a service centre goes by its words', () => {
  expect(actionOf({ status: '报名中', userStatus: '报名成功' })).toBeUndefined();
  expect(actionOf({ status: '报名中', userStatus: '报名成功', enroll: true })).toBe('立即报名');
  expect(actionOf({ status: '进行中', userStatus: '报名审批中' })).toBeUndefined();
  expect(noticeOf('未报名')).toBeUndefined();
  expect(noticeOf('报名成功')?.[0]).toBe('selected');
  const chosen = { object: 'specific', specificUsers: [{ userId: 'u1' }] };
  expect([audienceOf(chosen, 'u1'), audienceOf(chosen, 'u2')]).toEqual(['指定对象(您可报名)', '指定对象(您不可报名)']);
});

// Text that isn't JSON, a JSON null and no text at all must give `undefined` instead of throwing.
test.each([
  ['{"uuid":1024,"type":"VOLUNTEERSERVICE"}', 1024],
  ['{"type":"VOLUNTEERSERVICE"}', undefined],
  ['望江路', undefined],
  ['null', undefined],
  [undefined, undefined],
])('the code %s names %s', (text, uuid) => expect(uuidOf(text)).toBe(uuid));
