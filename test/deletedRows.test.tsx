/*
 * Opens pages on prepared replies, removes an entry and checks what the screen shows by the time
 * the user is told. The tests change `replies` after the page has opened, which holds them between
 * the removal and the next reading of the list. The first table expects the outcome while that
 * reading is still unanswered; the second expects the page to wait for it. The last two do the
 * same for pictures, once with a deletion that succeeds and once with one whose reply is lost.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { refreshActivity } from '~/container/app/InnerActivity/useActivity';
import type { RouteName } from '~/navigation/routes';
import { store } from '~/store/store';
import { lostReply, openPage, type Replies } from './openPage';

/**
 * No dialog opens; the mock only records the call, and `agree` presses a button from the last
 * one's third argument.
 */
const question = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const agree = (text = '确定') =>
  act(async () => question.mock.lastCall![2]!.find((button) => button.text === text)!.onPress!());
/**
 * Takes the first match, so "删除", which stands at several rows, means the one of 甲.
 */
const press = (text: string) => act(async () => fireEvent.press(screen.getAllByText(text)[0]!));
const pressLabel = (label: string) => act(async () => fireEvent.press(screen.getByLabelText(label)));
/** Until a list has drawn all its rows, or a sheet has come. */
const pass = () => act(() => new Promise((resolve) => setTimeout(resolve, 200)));
/** Answers only once the test is over. */
const late = () => new Promise((resolve) => waiting.push(resolve));
const waiting: ((reply: null) => void)[] = [];
// `splice(0)` empties the list while answering, so no reply is answered again after a later test.
afterEach(() => act(async () => waiting.splice(0).forEach((answer) => answer(null))));
/**
 * Names what is on screen in a fixed order: "乙丙" once 甲 has gone. The pattern is tied to the end
 * only, so a text may have something before the name.
 */
const shown = () => ['甲', '乙', '丙'].filter((name) => screen.queryByText(new RegExp(`${name}$`))).join('');

/**
 * One shape serves all the pages, with the name under each field that one of them may show. The
 * ids are the indexes, so 甲 is "0", as in `/atta/0`.
 */
const rows = ['甲', '乙', '丙'].map((name, id) => ({
  id: String(id),
  userid: 'me',
  userId: 'me',
  content: name,
  serviceCenterName: name,
  name,
  url: `/storage/${id}.pdf`,
  selfData: true,
  shield: true,
}));
const people = rows.map(({ id, name }) => ({ userid: id, userName: name, sign: 'N' }));
const pageOf = (records: object[]) => ({ records, total: records.length });

interface Case {
  page: RouteName;
  list: string;
  replies?: Replies;
  /**
   * What the list holds if not `rows`.
   */
  held?: object[];
  /** Until the rows show. */
  begin?: () => Promise<unknown>;
  remove: () => Promise<unknown>;
  /** What the server is told. */
  sent?: string;
  /**
   * What `shown` must give while the list's next reading is unanswered.
   */
  left: string;
}
const signList = {
  page: 'VolunteerServiceSignList',
  list: '/api/volunteerService/joinPersonList',
  held: people,
  async remove() {
    await press('甲');
    await agree();
  },
} as const;

test.each<Case>([
  { ...signList, left: '甲乙丙' }, // before any other question: its rows are deaf after a "yes"
  {
    page: 'VolunteerServiceCommentList',
    list: '/api/volunteerService/commentList',
    remove: () => press('删除'),
    left: '乙丙',
  },
  {
    page: 'TaskManagementUploadFile',
    list: '/api/task/v2/atta/1',
    remove: () => pressLabel('删除甲'),
    sent: 'DELETE /api/task/v2/atta/0',
    left: '乙丙',
  },
  {
    page: 'ModalUploadFilePageV2',
    list: '/api/task/v2/atta/1',
    remove: () => pressLabel('删除甲'),
    sent: 'DELETE /api/task/v2/atta/0',
    left: '乙丙',
  },
  {
    ...signList,
    // Goes on to the full list and its "未签到" part. There 甲 drops out at once, while in the first
    // case all three stay.
    async begin() {
      await pressLabel('签到人员列表，全部');
      await screen.findByText('已请假');
      await press('未签到');
    },
    left: '乙丙',
  },
  {
    page: 'CourseDetail',
    list: '/api/cms/content1/1/discuss',
    replies: { '/api/course/1': { id: '1', canDiscuss: true } },
    begin: () => press('评论'),
    async remove() {
      await press('删除');
      // This question's button says "删除", not the usual "确定".
      await agree('删除');
    },
    left: '乙丙',
  },
])('$page: the user is told when $left are left, whenever the list is read again', async (one) => {
  const replies: Replies = { ...one.replies, [one.list]: pageOf(one.held ?? rows) };
  const { calls } = await openPage(one.page, { id: '1', taskId: '1', allowSign: true } as any, replies);
  await one.begin?.();
  await screen.findByText(/丙$/, undefined, { timeout: 5000 });
  await pass();
  // From here a new reading stays open until the test ends. A row that disappears was therefore
  // taken out by the page itself, not by a fresh list.
  replies[one.list] = late;
  await one.remove();
  // An assertion too: `getByText` throws unless exactly one such text is there already.
  screen.getByText(/成功/);
  expect(shown()).toBe(one.left);
  if (one.sent) expect(calls.map(({ method, url }) => `${method} ${url}`)).toContain(one.sent);
});

test.each([
  {
    page: 'DQHDDetail' as const,
    list: '/api/service/activity/activityCommentList',
    answer: pageOf,
    remove: () => press('删除'),
  },
  {
    page: 'RedMessageDetail' as const,
    list: '/api/rsMessage/get',
    answer: (discussList: object[]) => ({ id: '1', discussList }),
    async remove() {
      // The delete entry comes only with a long press, and `pass` gives its sheet time to appear.
      fireEvent(screen.getByText(/甲/), 'longPress');
      await pass();
      await press('删除');
      await agree('删除');
    },
  },
  {
    page: 'HPFollowSetListPage' as const,
    list: '/api/serviceCenter/myFollows',
    answer: (held: object[]) => held,
    remove: () => press('删除'),
  },
])('$page: who deletes waits until what is left has been read', async ({ page, list, answer, remove }) => {
  const replies: Replies = { [list]: answer(rows), '/api/service/activity/getById': { id: '1' } };
  await openPage(page, { id: '1' } as any, replies);
  await screen.findByText(/丙$/, undefined, { timeout: 5000 });
  await pass();
  let arrive!: (reply: unknown) => void;
  // The next reading hangs on this promise until `arrive` is called, so the state in between can
  // be checked.
  replies[list] = new Promise((resolve) => {
    arrive = resolve;
  });
  await remove();
  // The deletion is through but the list isn't read: the page still waits and shows all three
  // rows.
  expect([Toast.isWaiting(), shown()]).toEqual([true, '甲乙丙']);
  await act(async () => arrive(answer(rows.slice(1))));
  await waitFor(() => expect([Toast.isWaiting(), shown()]).toEqual([false, '乙丙']));
});

test.each([
  ['VolunteerServicePhoto', '/api/volunteerService/photoList'],
  ['ActivityPhotosPage', '/api/amPhoto/list'],
] as const)('%s: a deleted picture is shown no longer, neither small nor whole', async (page, list) => {
  // `url` and `origin` both end in the id, so the check below holds whichever of them a page
  // opens.
  const photos = [1, 2, 3].map((id) => ({
    id: String(id),
    url: `/${id}`,
    origin: `/${id}`,
    thumbnails: '',
    thumbnail: '',
  }));
  const replies: Replies = { [list]: photos, '/api/amActivity/detail/1': { id: '1', operation: true } };
  const { navigation } = await openPage(page, { id: '1', editable: true }, replies);
  if (page === 'ActivityPhotosPage') await act(() => refreshActivity('1'));
  await press('编辑');
  replies[list] = late;
  await pressLabel('删除照片1');
  await agree();
  screen.getByText('删除成功！');
  expect(screen.getAllByLabelText(/^照片/)).toHaveLength(2);
  // Labels count positions, not ids. After the first picture has gone, "照片2" is the one with id 3,
  // hence index 1 among the images 2 and 3.
  await pressLabel('照片2');
  // A page may hand the pictures to `navigate` or put them into the store; the default covers a
  // call without a second argument.
  const [, opened = store.getState().imageViewerData] = navigation.navigate.mock.lastCall! as any[];
  expect(opened).toMatchObject({ index: 1, images: [2, 3].map((id) => ({ url: expect.stringMatching(`/${id}$`) })) });
});

test.each([
  ['VolunteerServicePhoto', '/api/volunteerService/photoList', '/api/volunteerService/delPhoto'],
  ['ActivityPhotosPage', '/api/amPhoto/list', '/api/amPhoto/delete'],
] as const)(
  '%s: a picture whose deletion got no reply has gone before the user is told',
  async (page, list, remove) => {
    const photos = ['1', '2', '3'].map((id) => ({ id, url: `/${id}`, thumbnails: '', thumbnail: '', origin: '' }));
    const replies: Replies = {
      [list]: photos,
      [remove]: lostReply,
      '/api/amActivity/detail/1': { id: '1', operation: true },
    };
    await openPage(page, { id: '1', editable: true }, replies);
    if (page === 'ActivityPhotosPage') await act(() => refreshActivity('1'));
    await press('编辑');
    let arrive!: (reply: unknown) => void;
    replies[list] = new Promise((resolve) => {
      arrive = resolve;
    });
    await pressLabel('删除照片1');
    await agree();
    // Without a reply the page can't know whether the picture is gone, so it reads the list again
    // and waits, still showing three.
    expect([Toast.isWaiting(), screen.getAllByLabelText(/^照片/).length]).toEqual([true, 3]);
    // The new list lacks picture 1: the server did delete it, though its answer was lost.
    await act(async () => arrive(photos.slice(1)));
    // The failure is still told, but by then two pictures are left.
    await screen.findByText('网络连接失败!');
    expect(screen.getAllByLabelText(/^照片/)).toHaveLength(2);
  },
);
