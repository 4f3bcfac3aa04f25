/*
 * Checks what pages do when a write reaches the server but its reply is lost. `openPage` gives a
 * test its page and a server that answers by path from a `replies` object, which the test may
 * change between tries. Each request is noted before it is answered, so a lost one counts as
 * arrived too. The first tests fill in forms through `cases` and `written` and send them again;
 * the later ones watch pages that read a record or a list anew. The alert mock `question` is
 * shared and cleared before each test, and the last test alone runs on a fake clock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { publishBroadcast } from '~/container/app/Live/api';
import { deletePost } from '~/container/interaction/circle/api';
import { createMeeting } from '~/container/meeting/api';
import { saveLetter } from '~/container/members/letters/api';
import { reportProblem } from '~/container/mine/feedback/api';
import { handInPaper } from '~/container/study/exams/api';
import { beginChange } from '~/core/changes';
import type { RouteName, Routes } from '~/navigation/routes';
import { setTopPage } from '~/navigation/topPage';
import { mediaPicker } from '~/platform/mediaPicker';
import { lostReply, openPage, type OpenPage, type Replies } from './openPage';

/**
 * Takes the last of equal texts: popups are drawn after the page, so an option in a popup wins
 * over the same word on the page beneath.
 */
const press = (text: string) => act(async () => fireEvent.press(screen.getAllByText(text).at(-1)!));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const picture = { path: 'file:///tmp/1.jpg', name: '1.jpg', width: 4, height: 3, mime: 'image/jpeg', size: 9 };

/**
 * One form and how to fill it in. `Name` ties `params` to the page's own parameters; the lists
 * below use `any`, which gives that check up.
 */
interface Case<Name extends RouteName> {
  page: Name;
  params: Routes[Name];
  /** Where it is written to. */
  write: string;
  /** Answers one of the texts that it has typed. */
  fill: (page: OpenPage) => string | Promise<string>;
  /**
   * Label or text of the button that sends, `发布` when left out.
   */
  button?: string;
  /**
   * What filling in needs, such as the options of a choice. An entry of the test for the same path
   * takes precedence.
   */
  replies?: Replies;
  /** Milliseconds that it lets pass before it sends. */
  pause?: number;
}
/**
 * Forms that must ask before they send once more. Each `fill` has to satisfy the page's own
 * checks, since a form that refuses to send leaves `arrived` empty and the test fails.
 */
const cases: Case<any>[] = [
  {
    page: 'FeedBackAddPage',
    params: {},
    write: '/api/fbProblem/add',
    async fill() {
      type('问题名称', '打不开视频');
      await press('问题类型');
      await press('系统问题');
      type('问题描述', '点开后一直是黑屏');
      return '点开后一直是黑屏';
    },
    button: '提交',
  },
  {
    page: 'EditLetterPage',
    params: {},
    write: '/api/smMail/addOrUpdate',
    replies: { '/api/smMailType/list': [{ id: 't', name: '建议' }] },
    // `建议` can be chosen because the replies above offer it as a type.
    async fill() {
      type('主题', '路灯');
      type('信件内容', '河边的路灯坏了');
      await press('建议');
      return '河边的路灯坏了';
    },
    button: '发送',
  },
  {
    page: 'SurveyStudyDetail',
    params: {},
    write: '/api/survey/',
    fill() {
      type('调研主题', '停车');
      type('调研对象', '园区职工');
      type('调查研究', '多数满意');
      return '多数满意';
    },
  },
  {
    page: 'ExamineProblemsDetail',
    params: {},
    write: '/api/trouble/',
    replies: { '/api/trouble/sources': [], '/api/trouble/types': [] },
    fill() {
      type('问题标题', '通报不及时');
      type('调研概述', '会议结果两周后才公布');
      return '会议结果两周后才公布';
    },
  },
  {
    page: 'PublishTimeLine',
    params: {},
    write: '/api/rsMessage/add',
    fill() {
      fireEvent.changeText(screen.getByPlaceholderText(/^请输入/), '今天植了五十棵树');
      return '今天植了五十棵树';
    },
    pause: 500,
  },
  {
    page: 'HelpParirsAddPage',
    params: {},
    write: '/api/v2.0/minuteWish/publish',
    replies: { '/api/storage/record': { url: '/storage/1.jpg' } },
    async fill(page) {
      await press('党群服务中心');
      // The centre is picked on another page, which doesn't open here because `navigate` is a
      // mock. The callback meant for that page is taken from the params of the last navigation and
      // called by hand.
      const { onSelected } = page.navigation.navigate.mock.lastCall![1] as any;
      await act(async () => onSelected({ id: 'c', name: '青石巷中心' }));
      type('标题', '一台轮椅');
      type('受益人', '王秀英');
      await press('类型');
      await press('物品捐赠');
      // the cover's, which then offers no more, and the pictures'
      for (let count = 0; count < 2; count++) {
        await act(async () => fireEvent.press(screen.getAllByLabelText('添加图片')[0]!));
        // Lets the mocked picker's promise settle, so that the next round sees what the first
        // picture has changed.
        await page.settled();
      }
      return '一台轮椅';
    },
  },
  {
    page: 'PublishActivityPage',
    params: { type: 'ZTDR' },
    write: '/api/amActivity/add',
    replies: { '/api/amCategory/list': [{ id: 'ztdr', code: 'ZTDR', name: '主题党日' }] },
    async fill() {
      type('活动名称', '清洁园区');
      await press('活动类型');
      await press('普通活动');
      return '清洁园区';
    },
  },
  {
    page: 'V20TaskManagementDetail',
    params: { parentId: 'task-1' },
    write: '/api/task/v2/',
    fill() {
      type('任务名称', '整理图书角');
      // Sets the date through the field's handler instead of its dialog. The lookup throws unless
      // exactly one such field is on the page.
      act(() => screen.UNSAFE_getByType(DateTimePickerField).props.onChange(new Date()));
      return '整理图书角';
    },
    button: '保存',
  },
  {
    page: 'TaskTemplateDetail',
    params: {
      taskId: 'task-1',
      tableTemplate: [{ name: '走访对象', type: 'shortText' }],
      selfData: true,
      templateEditable: true,
    },
    write: '/api/task/v2/tab/',
    fill() {
      type('走访对象', '王师傅');
      return '王师傅';
    },
    button: '保存',
  },
  {
    page: 'CallMeetAddPage',
    params: {},
    write: '/api/dial',
    fill() {
      type('会议名称', '支部例会');
      return '支部例会';
    },
    button: '发布',
  },
  {
    page: 'PublishLive',
    params: {},
    write: '/api/live',
    async fill() {
      await press('链接');
      type('直播名称', '讲座');
      type('直播地点', '报告厅');
      type('请输入链接', 'https://video.test/a.flv');
      type('直播简介', '欢迎');
      return '讲座';
    },
  },
];

/** Fills in a page, and answers what was typed, how it is sent, and what has arrived. */
async function written(one: Case<any>, replies: Replies) {
  const { fill, button = '发布', pause = 0 } = one;
  jest.spyOn(mediaPicker, 'open').mockResolvedValue([picture]);
  // Merges into the caller's own object, not into a copy: the server keeps reading from it, so a
  // test can change an answer after this call. The test's entries are spread last and win, so its
  // `lostReply` for `/api/storage/record` replaces the picture address of the case.
  const page = await openPage(one.page, one.params, Object.assign(replies, { ...one.replies, ...replies }));
  const typed = await fill(page);
  // Waits in real time, for pages that delay their sending: a pause of 500 makes it 600 ms.
  const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, pause + 100)));
  const send = async () => {
    // Some buttons are found by a label, others by their text; the label is tried first.
    const [labelled] = screen.queryAllByLabelText(button);
    await act(async () => fireEvent.press(labelled ?? screen.getByText(button)));
    await settled();
  };
  // Goes by method and by path without the query, so a read of the same path doesn't count.
  const arrived = () => page.calls.filter(({ method, url }) => method === 'POST' && url.split('?')[0] === one.write);
  return { typed, send, settled, arrived };
}

/**
 * Shows nothing and answers nothing, so a page stays at its question until `answer` calls the
 * handler of a button.
 */
const question = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
beforeEach(() => question.mockClear());
/**
 * Searches the buttons of the latest question, and throws when none was asked.
 */
const answer = (text: string) =>
  act(async () => question.mock.lastCall![2]!.find((button) => button.text === text)!.onPress!());

// Three presses, two arrivals: the first loses its reply, the second asks and is cancelled, the
// third asks again and is confirmed. A lost reply leaves open whether the server has stored the
// form, hence the question.
test.each(cases)('$page: after a try without an answer the user says whether it is sent again', async (one) => {
  const replies: Replies = { [one.write]: lostReply };
  const { typed, send, settled, arrived } = await written(one, replies);
  await send();
  screen.getByText(/网络/);
  expect(question).not.toHaveBeenCalled();

  // From here on the server accepts: a plain text is wrapped as the data of a success.
  replies[one.write] = 'new';
  await send();
  expect(question.mock.calls.map(([title]) => title)).toEqual(['是否再次提交？']);
  await answer('取消');
  await settled();
  expect(arrived()).toHaveLength(1);
  // Cancelling must keep the input. The lookup also demands that just one field holds this text.
  screen.getByDisplayValue(typed);

  await send();
  await answer('再次提交');
  await settled();
  expect(question).toHaveBeenCalledTimes(2);
  const [first, second, ...more] = arrived();
  // The repeat has the same method, address and body as the first try.
  expect(second).toEqual(first);
  expect(more).toEqual([]);
  screen.getByText(/成功/);
});

const caseOf = (name: RouteName) => cases.find(({ page }) => page === name)!;

// In both rows it is known that nothing was stored, so a repeat can't make a second record. The
// last number counts the writes that arrive: 2 where the server refused the first, 1 where the
// failed upload kept the first try from writing at all.
test.each([
  ["the server's own no", caseOf('CallMeetAddPage'), '/api/dial', new Error('会议室已满'), 2],
  ['a picture that could not be uploaded', caseOf('HelpParirsAddPage'), '/api/storage/record', lostReply, 1],
])('after %s it is sent again without a question', async (_what, one, path, failure, times) => {
  const replies: Replies = { [path]: failure };
  const { send, arrived } = await written(one, replies);
  await send();
  // The address of the picture for the upload; for `/api/dial` merely some data of a success.
  replies[path] = { url: '/storage/1.jpg' };
  await send();
  expect(question).not.toHaveBeenCalled();
  expect(arrived()).toHaveLength(times);
  screen.getByText(/成功/);
});

const booking = { spaceId: 'v', advanceStatus: 'wait' };
/**
 * Months count from 0, so 4 is May: 09:00 on 2026-05-01 in local time, the start of the slot
 * chosen below. Adding 3,600,000 ms makes it 10:00.
 */
const startAt = new Date(2026, 4, 1, 9).getTime();
// The first try may itself have taken the slot, so the refusal of the second is held against the
// user's own bookings. One for that hour that isn't cancelled means success; otherwise the
// server's refusal is shown.
test.each([
  ['is the success', { ...booking, dateList: [{ startAt }] }, '提交成功'],
  ["of another hour doesn't count", { ...booking, dateList: [{ startAt: startAt + 3_600_000 }] }, '该时段已被预约'],
  ["that was cancelled doesn't count", { ...booking, status: 'cancel', dateList: [{ startAt }] }, '该时段已被预约'],
])('where a slot is taken after a lost reply, a booking of the same user %s', async (_which, record, told) => {
  const write = '/api/service/space/applySpace';
  const replies: Replies = { [write]: lostReply, '/api/service/space/myAdvanceList': { records: [record], total: 1 } };
  const slot = { groupStartTime: '09:00', groupEndTime: '10:00' };
  const venue: Case<any> = {
    page: 'VenueBookingReason',
    params: { id: 'v', selectedItem: { day: '2026-05-01' }, selectedItemArr: [slot] },
    write,
    fill() {
      type('单位名称', '软件研发党支部');
      type('参与人数', '12');
      type('申请用途', '读书会');
      return '读书会';
    },
    button: '提交预约申请',
  };
  const { send, arrived } = await written(venue, replies);
  await send();
  replies[write] = new Error('该时段已被预约');
  await send();
  screen.getByText(told);
  expect(question).not.toHaveBeenCalled();
  expect(arrived()).toHaveLength(2);
});

/**
 * Holds the fields of letters and of problems at once, so that one record serves all rows.
 */
const text = { title: '路灯', content: '河边的路灯坏了', typeList: [{ id: 't', name: '建议' }], description: '很暗' };
test.each([
  {
    name: 'EditLetterPage' as const,
    button: '发送',
    write: 'POST /api/smMail/addOrUpdate',
    read: '/api/smMail/details/1',
    draft: { ...text, status: 'draft' },
    out: { ...text, status: 'release' },
  },
  {
    name: 'ExamineProblemsDetail' as const,
    button: '发布',
    write: 'PUT /api/trouble/1',
    read: '/api/trouble/1',
    draft: { ...text, state: 'NEW' },
    out: { ...text, state: 'RELEASE' },
  },
  {
    name: 'ExamineProblemsDetail' as const,
    button: '保存',
    write: 'PUT /api/trouble/1/progress',
    read: '/api/trouble/1',
    draft: { ...text, state: 'PROCESSING' },
    out: { ...text, state: 'PROCESSED' },
  },
])('$name, $button: what is done although its reply was lost shows so', async (one) => {
  // Writes that have arrived. At 0 the server still gives the draft; from the first one on it
  // gives the new state, although that reply is lost.
  let times = 0;
  // Tells reads from writes by method as well as path. Write 1 is lost, write 2 is refused. In
  // this test the name hides the helper that presses a button of the question.
  const answer = ({ method, url }: { method: string; url: string }) => {
    if (`${method} ${url.replace(/\?.*$/, '')}` !== one.write) return times ? one.out : one.draft;
    return ++times > 1 ? new Error('不能修改') : lostReply();
  };
  // Replies are looked up by path alone, so the method is cut off: `PUT /api/trouble/1` becomes
  // `/api/trouble/1`, here the same key as the read.
  const page = await openPage(one.name, { id: '1' }, { [one.read]: answer, [one.write.replace(/^\w+ /, '')]: answer });
  for (let tries = 0; tries < 2; tries++) {
    await press(one.button);
    await page.settled();
  }
  screen.getByText('不能修改');
  expect(screen.queryByText(one.button)).toBeNull();
});

test.each<[RouteName, string, string]>([
  ['VolunteerServiceCommentList', '/api/volunteerService/addComment', '/api/volunteerService/commentList'],
  ['CommentList', '/api/cms/content1/1/discuss', '/api/cms/content1/1/discuss'],
])('%s shows a comment that has arrived although its reply was lost', async (name, write, read) => {
  // The server's list. A POST stores the comment before its reply is lost, so the comment can
  // reach the page through the next GET but not through the reply.
  let said: object[] = [];
  const answer = ({ method }: { method: string }) => {
    if (method === 'GET') return { records: said, total: said.length };
    said = [{ id: '1', content: '说得对', userName: '陈思远' }];
    return lostReply();
  };
  await openPage(name, { id: '1' } as any, { [write]: answer, [read]: answer });
  await screen.findByText('暂无内容');
  await press('写评论');
  fireEvent.changeText(screen.getByPlaceholderText('写评论'), '说得对');
  await press('评论');
  await screen.findByText('说得对', undefined, { timeout: 5000 });
});

test.each<[RouteName, string, () => Promise<unknown>]>([
  ['SecretaryLetterListPage', '/api/smMail/list', () => saveLetter('', {} as any)],
  ['FeedBackList', '/api/fbProblem/list', () => reportProblem({} as any)],
  ['CallMeetListPage', '/api/dial/page/user', () => createMeeting({} as any)],
  ['LiveList', '/api/live/page/user', () => publishBroadcast({} as any)],
  ['StudyExam', '/api/es/user/list', () => handInPaper([], '1')],
  ['RedCircle', '/api/rsMessage/pageList', () => deletePost('1')],
])('%s shows what arrives only after the page that has sent it was left', async (name, list, send) => {
  const { navigation, calls } = await openPage(name, {} as any);
  // Compares the beginning, as the address of a list can carry a query.
  const asked = () => calls.filter(({ url }) => url.startsWith(list)).length;
  const pass = () => act(() => new Promise((resolve) => setTimeout(resolve, 200))); // a list waits a moment at first
  await pass();
  const before = asked();
  expect(before).toBeGreaterThan(0);
  // The order matters: another page is on top while the request starts, and the list is on top
  // again before the reply is awaited. The list thus can't rely on its return alone to learn of
  // the change.
  setTopPage({ state: { key: 'form' } } as any);
  const arrival = send();
  setTopPage(navigation);
  await act(() => arrival);
  await pass();
  expect(asked()).toBe(before + 1);
});

test.each([
  {
    name: 'V20TaskManagementDetail' as const,
    changed: 'task' as const,
    path: '/api/task/v2/sub/1',
    replies: { '/api/task/v2/1': { status: 'handling', allowPatch: true } },
    now: [{ taskId: '2', name: '整理书目' }],
    shown: '整理书目',
  },
  {
    name: 'LeaveList' as const,
    changed: 'activity' as const,
    path: '/api/amLeave/list',
    now: { records: [{ id: '1', userName: '林晓雨', status: 'AGREE' }], total: 1 },
    shown: '通过',
  },
])('$name shows what was changed above it, though the first reply is lost', async (one) => {
  // With `advanceTimers` the fake clock also runs along with real time, so the timeout inside
  // `openPage` still ends. `pass` skips 2.5 seconds at once.
  jest.useFakeTimers({ advanceTimers: true });
  const pass = () => act(() => jest.advanceTimersByTimeAsync(2500));
  const replies: Replies = { ...one.replies, [one.path]: [] };
  const page = await openPage(one.name, { id: '1' }, replies);
  await pass();
  await page.tell('blur');
  // Both calls, `beginChange` and the function it gives back, happen while the page is blurred,
  // before it gets the focus again.
  beginChange(one.changed)();
  let asked = 0;
  // `asked++` gives the old count: 0 for the first read after the change, which is lost, then 1
  // and more. The new content shows only if the page asks again by itself.
  replies[one.path] = () => (asked++ ? one.now : lostReply());
  await page.tell('focus');
  await pass();
  screen.getByText(one.shown);
  jest.useRealTimers();
});
