/*
 * Tests the rules of an evaluation in two ways. The pure functions from states and problemOf are
 * checked with tables of input and result. The pages are rendered with a mocked request, a fake
 * navigation and fake timers, then pressed like a user would, and judged by the requests that went
 * out and by what is ticked. The grading tests share a small server in memory, which keeps grades,
 * answers late and can refuse.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Alert } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { request, RequestError } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { onHostEvent } from '~/platform/hostEvents';
import type { ThemeParticipation } from './api';
import DemocratiEvaluatePage from './pages/DemocratiEvaluatePage';
import PublicityInstructionsPage from './pages/PublicityInstructionsPage';
import { problemOf } from './problemOf';
import { getStatusBackColor, getStatusStr, progressOf, publicityOf, rightsOf } from './states';

// Only request itself is replaced; RequestError stays real, so that the server below can throw it.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
// Each call returns a function that does nothing, for a page that unsubscribes. The tests take the
// page's listener from the recorded calls and play the host themselves.
jest.mock('~/platform/hostEvents', () => ({ onHostEvent: jest.fn(() => () => {}) }));
const asked = jest.mocked(request);
const fail = jest.spyOn(Toast, 'fail');
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const navigation = {
  state: {},
  isOpen: () => true,
  isFocused: () => true,
  navigate: jest.fn(),
  goBack: jest.fn(),
  addListener: () => () => {},
} as unknown as jest.Mocked<PageNavigation<any>>;
const open = async (page: ReactElement) => {
  render(<PageContext.Provider value={navigation}>{page}</PageContext.Provider>);
  // An empty act lets the promises of the first load settle before a test goes on.
  await act(async () => {});
};
/**
 * Steps and submit are buttons and have 题 or 评 in their names, as in 下一题 or 进入总评. The four grades
 * have neither and are found as radios.
 */
const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole(/题|评/.test(name) ? 'button' : 'radio', { name })));
/**
 * What was posted, in the order of the calls; loading with GET leaves no trace here.
 */
const bodies = () => asked.mock.calls.flatMap(([, { method, body }]) => (method === 'POST' ? [body as any] : []));

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets the calls but not the implementations, so Alert stays silent through all tests.
  jest.clearAllMocks();
});

// Object.values makes the order of the keys in rightsOf part of this test. The second row has a
// branch but not the path to lead it; the third has the path, but its first organisation is no
// branch.
test.each([
  [undefined, [false, false, false]],
  [{ paths: ['attd.approve.operate'], orgs: [{ branch: true }] }, [false, true, false]],
  [{ paths: ['attd.theme.operate'], orgs: [{ branch: false }, { branch: true }] }, [true, false, false]],
  [{ paths: ['attd.theme.operate'], orgs: [{ branch: true }] }, [true, false, true]],
])('a user with %j organises, approves and leads a branch: %j', (profile, rights) =>
  expect(Object.values(rightsOf((profile ?? {}) as any))).toEqual(rights),
);

// The type of list comes as a text or as a number, and both forms must work.
test('states that the app does not know: a phase shows its code, an approval an empty tag', () => {
  expect([getStatusStr('ST9', '1'), getStatusStr('ST9', '3'), getStatusStr('WAIT', 2)]).toEqual(['ST9', '', '待审批']);
  expect(getStatusBackColor('ST4_END', 3)).toBe(getStatusBackColor('ST9', 0));
});

// The times have no zone and are read as local, so the days hold on any machine. A start of 0
// counts as none: 1 March from createdAt plus 7 days gives 8 March.
test('results are public for a week from the start, or else from when the record was made', () => {
  const createdAt = new Date('2026-03-01T09:00').getTime();
  const startedAt = new Date('2026-03-05T09:00').getTime();
  expect(publicityOf({ createdAt, startedAt: 0 })).toBe('公示期:2026-03-01 至 2026-03-08');
  expect(publicityOf({ createdAt, startedAt })).toBe('公示期:2026-03-05 至 2026-03-12');
});

// Counts alone do not open the second task: without his own grade, 3 of 5 still asks for that
// first. More finished than there are in total gives no text.
test.each<[string, Partial<ThemeParticipation>, string]>([
  ['自我评价', {}, '暂无自我评价，请进行自我评价。'],
  ['互相评价', { finishCount: 3, totalCount: 5 }, '请先完成自我评价'],
  ['互相评价', { myselfResult: 'PERFECT', finishCount: 3, totalCount: 5 }, '已评价：3人   待评价：2人'],
  ['互相评价', { myselfResult: 'PERFECT', finishCount: 5, totalCount: 5 }, '已完成   共评价：5人'],
  ['互相评价', { myselfResult: 'PERFECT', finishCount: 6, totalCount: 5 }, ''],
])('%s with %j says "%s"', (title, participation, text) => expect(progressOf(title, participation).text).toBe(text));

test('a new evaluation is sent only when it can be one; the first fault is told', () => {
  const now = new Date();
  const whole = {
    name: '评议',
    start: now,
    end: now,
    templateId: '1',
    templateName: '',
    org: { id: '1' },
    chosen: [{ id: '1' }, { id: '2' }],
  };
  // Each entry spoils the valid form in its own way. The second lacks both name and template and
  // must name the title, which fixes the order. An end 1 ms before the start is refused, while the
  // last entry, with both equal, passes.
  const faults = [
    { name: '评'.repeat(33) },
    { name: '', templateId: '' },
    { templateId: '' },
    { org: undefined, chosen: [] },
    { chosen: [] },
    { chosen: [{ id: '1' }] },
    { end: new Date(now.getTime() - 1) },
    {},
  ];
  expect(faults.map((fault) => problemOf({ ...whole, ...fault }))).toEqual([
    '标题不能超过32个文字',
    '请输入民主评议标题',
    '请选择评议模板',
    '请选择党组织',
    '请选择人员',
    '至少选择两位人员',
    '结束时间不能早于开始时间',
    undefined,
  ]);
});

describe('grading', () => {
  /** What the server keeps, and how its next answers come. */
  let kept: Record<string, string>;
  // Gets the number of the POST within the test, counted from 1, and tells whether to refuse it.
  let refuses: (count: number) => boolean;
  beforeEach(() => {
    kept = {};
    refuses = () => false;
    let count = 0;
    asked.mockImplementation(async (url, { method, body }) => {
      if (method === 'GET') {
        const data = ['s1', 's2'].map((subjectId) => ({
          subjectId,
          subjectText: subjectId,
          themeId: 't',
          userId: 'u',
          result: kept[subjectId],
        }));
        return { success: true, data } as any;
      }
      // The number is taken on arrival and not when the answer is due, so it shows the order in
      // which requests were sent.
      const isRefused = refuses(++count);
      // Later requests are answered sooner: the first takes 1900 ms, the second 1800. Grades of
      // one subject sent side by side would therefore be kept in the wrong order.
      await new Promise((resolve) => setTimeout(resolve, 2000 - count * 100));
      if (isRefused) throw new RequestError('服务繁忙');
      // The last part of the path is the key: the id of a subject, or finish for the grade on the
      // whole.
      kept[url.split('/').at(-1)!] = (body as any).result;
      return { success: true } as any;
    });
  });
  // The async form lets promises run between timers, which chains of request and answer need.
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const ticked = () => screen.getAllByRole('radio', { checked: true }).map(({ props }) => props.accessibilityLabel);

  test('quick taps reach the server in their order, each at its own subject, and the page shows what it took', async () => {
    // Each subject has its own queue. The first tap on s1 is POST 1, and its other two wait; the
    // tap on s2 goes out at once as POST 2. Then 不合格 follows as 3 and 合格 as 4, which is refused,
    // so s1 keeps 不合格.
    refuses = (count) => count === 4;
    await open(<DemocratiEvaluatePage navigation={navigation} params={{ id: 't', pageType: 'self' }} />);
    await press('优秀');
    await press('不合格');
    await press('合格');
    await press('下一题');
    await press('基本合格');
    // The tap on s2 is still on its way, and a tick appears only once the server has taken the
    // grade.
    expect(screen.queryAllByRole('radio', { checked: true })).toEqual([]);
    await wait(10_000);
    expect(fail).toHaveBeenCalledWith('服务繁忙'); // the last of the first subject
    expect(kept).toEqual({ s1: 'UNQUALIFIED', s2: 'GENERAL' });
    expect(ticked()).toEqual(['基本合格']);
    await press('上一题');
    expect(ticked()).toEqual(['不合格']);
  });

  test('who leaves at once and comes back sees what was still on its way', async () => {
    const page = <DemocratiEvaluatePage navigation={navigation} params={{ id: 't', pageType: 'self' }} />;
    await open(page);
    await press('优秀');
    // The answer takes 1900 ms, so the page is gone before the server has kept the grade.
    screen.unmount();
    await open(page);
    await wait(3000);
    expect(ticked()).toEqual(['优秀']);
  });

  test('the whole is sent once, after all subjects; without one that was refused only if the user wants it so', async () => {
    refuses = (count) => count === 1;
    await open(
      <DemocratiEvaluatePage
        navigation={navigation}
        params={{ id: 't', pageType: 'other', userId: 'u', myselfResult: 'GENERAL' }}
      />,
    );
    await press('下一题');
    await press('优秀');
    await press('进入总评');
    // The whole starts with the grade from params, GENERAL, without a tap.
    expect(ticked()).toEqual(['基本合格']);
    await press('提交本次评价');
    await wait(3000);
    expect(alert).toHaveBeenCalledWith('以下评价未能保存', 's2', expect.anything(), expect.anything());
    expect(kept).toEqual({});
    await press('提交本次评价');
    await wait(1000);
    // The third argument of Alert holds the buttons, and the first of them submits in spite of the
    // refused subject.
    await act(async () => alert.mock.lastCall![2]![0]!.onPress!());
    await press('提交本次评价');
    await wait(4000);
    expect(kept).toEqual({ finish: 'GENERAL' });
    // One is the refused grade of s2, the other the whole. The press while the whole was on its
    // way added none.
    expect(bodies()).toHaveLength(2);
    expect(navigation.goBack).toHaveBeenCalledTimes(1);
  });

  test('an evaluation that has ended takes nothing more', async () => {
    await open(<DemocratiEvaluatePage navigation={navigation} params={{ id: 't', status: 'ST4_END' }} />);
    await press('优秀');
    expect(fail).toHaveBeenCalledWith('该民主评议不在进行状态', 1);
    expect(bodies()).toEqual([]);
  });
});

test('of two decisions that come almost at once only the first goes out', async () => {
  asked.mockResolvedValue({ success: true, data: { id: 'a', lastTaskId: 'b', approve: 1 } } as any);
  await open(<PublicityInstructionsPage navigation={navigation} params={{ pageType: 3, isBranch: true }} />);
  await act(async () => fireEvent.press(screen.getByText('同意公示')));
  // The host answers with JSON text; its index has to match the question that the page asked, here
  // 1.
  const reason = JSON.stringify({ index: 1, content: '理由' });
  await act(async () => jest.mocked(onHostEvent).mock.calls[0]![1](reason));
  expect(bodies()).toEqual([{ content: '通过', status: 'APPROVED' }]);
});

test('a typed reason keeps the results private; an empty one, or one for another question, does nothing', async () => {
  asked.mockResolvedValue({ success: true, data: { id: 'a', lastTaskId: 'b', approve: 1, status: 'REJECT' } } as any);
  await open(<PublicityInstructionsPage navigation={navigation} params={{ pageType: 3, isBranch: true }} />);
  screen.getByText('驳回理由：');
  const answer = (record: object) =>
    act(async () => jest.mocked(onHostEvent).mock.calls[0]![1](JSON.stringify(record)));
  await answer({ index: 1, content: '' });
  await answer({ index: 7, content: '理由' });
  expect(bodies()).toEqual([]);
  // The spaces around the reason are sent as typed.
  await answer({ index: 1, content: ' 理由 ' });
  expect(asked.mock.lastCall).toEqual([
    '/api/attd/approve/a/handle/b',
    { method: 'POST', body: { content: ' 理由 ', status: 'PRIVATE_APPROVED' }, changes: 'evaluation' },
  ]);
});
