import { act, fireEvent, screen } from '@testing-library/react-native';
import type { RouteName, Routes } from '~/navigation/routes';
import { mediaPicker } from '~/platform/mediaPicker';
import { lostReply, openPage, type OpenPage, type Replies } from './openPage';

const press = (text: string) => act(async () => fireEvent.press(screen.getAllByText(text).at(-1)!));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const picture = { path: 'file:///tmp/1.jpg', name: '1.jpg', width: 4, height: 3, mime: 'image/jpeg', size: 9 };

interface Case<Name extends RouteName> {
  page: Name;
  params: Routes[Name];
  /** Where it is written to, and where it can be found again. */
  write: string;
  list: string;
  fill: (page: OpenPage) => unknown;
  button?: string;
  replies?: Replies;
  /** What its list says of it, where that isn't what was sent. */
  record?: (body: any) => object;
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
  },
  {
    page: 'PublishTimeLine',
    params: {},
    write: '/api/rsMessage/add',
    list: '/api/rsMessage/pageList',
    fill: () => fireEvent.changeText(screen.getByPlaceholderText(/^请输入/), '今天植了五十棵树'),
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
  },
];

test.each(cases)('$page: what has arrived is not sent again when only the reply was lost', async (one) => {
  const { write, list, fill, button = '发布', replies, record = (body) => body } = one;
  jest.spyOn(mediaPicker, 'open').mockResolvedValue([picture]);
  const records: object[] = [];
  const page = await openPage(one.page, one.params, {
    ...replies,
    [list]: () => ({ records, total: records.length }),
    [write]({ body }: { body: object }) {
      records.push({ ...record(body), id: 'new', userId: 'me', createdAt: Date.now() });
      return lostReply();
    },
  });
  await fill(page);
  const send = async () => {
    const [labelled] = screen.queryAllByLabelText(button);
    await act(async () => fireEvent.press(labelled ?? screen.getByText(button)));
    await act(() => new Promise((resolve) => setTimeout(resolve, 700)));
  };
  await send();
  expect(records).toHaveLength(1);
  screen.getByText(/网络/);
  await send();
  expect(records).toHaveLength(1);
  screen.getByText(/成功/);
});

test('what never arrived is sent again, though the same was written yesterday', async () => {
  const old = { id: 'old', userId: 'me', message: '早安', createdAt: Date.now() - 86_400_000 };
  const replies: Replies = {
    '/api/rsMessage/pageList': { records: [old], total: 1 },
    '/api/rsMessage/add': lostReply,
  };
  const page = await openPage('PublishTimeLine', {}, replies);
  fireEvent.changeText(screen.getByPlaceholderText(/^请输入/), '早安');
  const send = async () => {
    await act(async () => fireEvent.press(screen.getByLabelText('发布')));
    await act(() => new Promise((resolve) => setTimeout(resolve, 700)));
  };
  await send();
  replies['/api/rsMessage/add'] = null;
  await send();
  expect(page.calls.filter(({ url }) => url === '/api/rsMessage/add')).toHaveLength(2);
  screen.getByText('发布成功');
});
