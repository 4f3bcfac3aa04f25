import { act, fireEvent, screen } from '@testing-library/react-native';
import type { RouteName, Routes } from '~/navigation/routes';
import { mediaPicker } from '~/platform/mediaPicker';
import { lostReply, openPage, type OpenPage, type Replies } from './openPage';

const press = (text: string) => act(async () => fireEvent.press(screen.getAllByText(text).at(-1)!));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const picture = { path: 'file:///tmp/1.jpg', name: '1.jpg', width: 4, height: 3, mime: 'image/jpeg', size: 9 };

/** The server's clock: this phone's is slow. */
const now = () => Date.now() + 3 * 3_600_000;
const clock = { '/api/sys/info': () => ({ ts: now() }) };
const yesterday = { createdAt: now() - 86_400_000 };

interface Case<Name extends RouteName> {
  page: Name;
  params: Routes[Name];
  /** Where it is written to, and where it can be found again. */
  write: string;
  list: string;
  fill: (page: OpenPage) => unknown;
  button?: string;
  replies?: Replies;
  /** Milliseconds that it lets pass before it sends. */
  pause?: number;
  /** What its list says of it, where that isn't what was sent. */
  record?: (body: any) => object;
  /** What tells another one from it that was written with the same words. */
  other: object;
}
const cases: Case<any>[] = [
  {
    page: 'FeedBackAddPage',
    params: {},
    write: '/api/fbProblem/add',
    list: '/api/fbProblem/list',
    async fill() {
      type('问题名称', '打不开视频');
      await press('问题类型');
      await press('系统问题');
      type('问题描述', '点开后一直是黑屏');
    },
    button: '提交',
    replies: { '/api/fbProblem/details': { problemContent: '点开后一直是黑屏' } },
    other: yesterday,
  },
  {
    page: 'EditLetterPage',
    params: {},
    write: '/api/smMail/addOrUpdate',
    list: '/api/smMail/list',
    replies: { '/api/smMailType/list': [{ id: 't', name: '建议' }] },
    async fill() {
      type('主题', '路灯');
      type('信件内容', '河边的路灯坏了');
      await press('建议');
    },
    button: '发送',
    other: yesterday,
  },
  {
    page: 'SurveyStudyDetail',
    params: {},
    write: '/api/survey/',
    list: '/api/survey/page',
    fill() {
      type('调研主题', '停车');
      type('调研对象', '园区职工');
      type('调查研究', '多数满意');
    },
    record: (body) => ({ ...body, state: 'RELEASE' }),
    other: { reporter: 'user-2' },
  },
  {
    page: 'ExamineProblemsDetail',
    params: {},
    write: '/api/trouble/',
    list: '/api/trouble/page',
    replies: { '/api/trouble/sources': [], '/api/trouble/types': [] },
    fill() {
      type('问题标题', '通报不及时');
      type('调研概述', '会议结果两周后才公布');
    },
    record: (body) => ({ ...body, state: 'RELEASE' }),
    other: { state: 'COMPLETE' },
  },
  {
    page: 'PublishTimeLine',
    params: {},
    write: '/api/rsMessage/add',
    list: '/api/rsMessage/pageList',
    fill: () => fireEvent.changeText(screen.getByPlaceholderText(/^请输入/), '今天植了五十棵树'),
    pause: 500,
    other: yesterday,
  },
  {
    page: 'HelpParirsAddPage',
    params: {},
    write: '/api/v2.0/minuteWish/publish',
    list: '/api/v2.0/minuteWish/my',
    replies: { '/api/storage/record': { url: '/storage/1.jpg' } },
    async fill(page) {
      await press('党群服务中心');
      const { onSelected } = page.navigation.navigate.mock.lastCall![1] as any;
      await act(async () => onSelected({ id: 'c', name: '青石巷中心' }));
      type('标题', '一台轮椅');
      type('受益人', '王秀英');
      await press('类型');
      await press('物品捐赠');
      // the cover's, which then offers no more, and the pictures'
      for (let count = 0; count < 2; count++) {
        await act(async () => fireEvent.press(screen.getAllByLabelText('添加图片')[0]!));
        await page.settled();
      }
    },
    record: (body) => ({ ...body, status: 'Pending' }),
    other: { status: 'Refuse' },
  },
  {
    page: 'VenueBookingReason',
    params: {
      id: 'v',
      selectedItem: { day: '2026-05-01' },
      selectedItemArr: [{ groupStartTime: '09:00', groupEndTime: '10:00' }],
    },
    write: '/api/service/space/applySpace',
    list: '/api/service/space/myAdvanceList',
    fill() {
      type('单位名称', '软件研发党支部');
      type('参与人数', '12');
      type('申请用途', '读书会');
    },
    button: '提交预约申请',
    record: ({ spaceId, advanceDateList }) => ({
      spaceId,
      advanceStatus: 'wait',
      dateList: [{ startAt: advanceDateList[0].startDate }],
    }),
    other: { status: 'cancel' },
  },
];

/** Fills in a page whose list says `records`, and answers how it is sent. */
async function written(one: Case<any>, records: object[] | Error, write: (record: object) => unknown) {
  const { fill, button = '发布', pause = 0, record = (body) => body } = one;
  jest.spyOn(mediaPicker, 'open').mockResolvedValue([picture]);
  const page = await openPage(one.page, one.params, {
    ...clock,
    ...one.replies,
    [one.list]: () => (records instanceof Error ? records : { records, total: records.length }),
    [one.write]: ({ body }: { body: object }) => write({ id: 'new', userId: 'me', createdAt: now(), ...record(body) }),
  });
  await fill(page);
  return async () => {
    const [labelled] = screen.queryAllByLabelText(button);
    await act(async () => fireEvent.press(labelled ?? screen.getByText(button)));
    await act(() => new Promise((resolve) => setTimeout(resolve, pause + 100)));
  };
}

test.each(cases)('$page: what has arrived is not sent again when only the reply was lost', async (one) => {
  const records: object[] = [];
  const send = await written(one, records, (record) => {
    records.push(record);
    return lostReply();
  });
  await send();
  expect(records).toHaveLength(1);
  screen.getByText(/网络/);
  await send();
  expect(records).toHaveLength(1);
  screen.getByText(/成功/);
});

test.each(cases)('$page: what never arrived is sent again, though another one says the same', async (one) => {
  const records: object[] = [];
  let times = 0;
  const send = await written(one, records, (record) => {
    if (++times > 1) return null;
    records.push({ ...record, ...one.other });
    return lostReply();
  });
  await send();
  await send();
  expect(times).toBe(2);
  screen.getByText(/成功/);
});

const caseOf = (name: RouteName) => cases.find(({ page }) => page === name)!;
const circle = caseOf('PublishTimeLine');

test.each([
  { ...circle, field: () => screen.getByPlaceholderText(/^请输入/) },
  { ...caseOf('EditLetterPage'), field: () => screen.getByLabelText('信件内容') },
])('$page: what was changed after a lost reply, and lost its own, is not sent again either', async (one) => {
  const records: object[] = [];
  const send = await written(one, records, (record) => {
    records.unshift(record);
    return lostReply();
  });
  await send();
  fireEvent.changeText(one.field(), '今天植了六十棵树');
  await send();
  await send();
  expect(records).toHaveLength(2);
  screen.getByText(/成功/);
});

test('who may not see the list can still send again', async () => {
  let times = 0;
  const send = await written(circle, new Error('没有权限'), () => (++times > 1 ? null : lostReply()));
  await send();
  await send();
  expect(times).toBe(2);
});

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
])('$name: a draft that is out although its reply was lost shows so', async (one) => {
  let times = 0;
  const answer = ({ method, url }: { method: string; url: string }) => {
    if (`${method} ${url.replace(/\?.*$/, '')}` !== one.write) return times ? one.out : one.draft;
    return ++times > 1 ? new Error('不能修改') : lostReply();
  };
  const page = await openPage(one.name, { id: '1' }, { [one.read]: answer, [one.write.replace(/^\w+ /, '')]: answer });
  for (let tries = 0; tries < 2; tries++) {
    await press(one.button);
    await page.settled();
  }
  screen.getByText('不能修改');
  expect(screen.queryByText(one.button)).toBeNull();
});
