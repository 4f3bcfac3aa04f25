/*
 * Queues answers for the mocked resource request, runs MenuManager.init and reads from the store
 * what it published. Further tests cover the names that customers give to functions and the lookup
 * of entries by their codes. The store and MenuManager's own variables live on from test to test,
 * so a test sets the customer, user or token that it depends on.
 */
import { failInfoRecord } from '~/component/LGWidget/Toast';
import { getConfig, setConfig } from '~/core/environment';
import { request } from '~/core/request/request';
import { ServerVersion } from '~/core/serverVersion';
import { settings } from '~/core/settings';
import { storage } from '~/platform/storage';
import { loadData, RM_TOKEN, SAVE_TOKEN } from '~/store/actions';
import { store } from '~/store/store';
import type { ServerResource } from './menu.types';
import { MenuManager } from './MenuManager';
import { PageRegistry } from './PageRegistry';

jest.mock('~/core/request/request', () => ({ request: jest.fn(), onLoginExpired: jest.fn() }));
const asked = jest.mocked(request);
/**
 * Each answer serves one request, in the order of queueing, so it has to be queued before the init
 * that is to use it sends its request.
 */
const offers = (data: ServerResource[]) => asked.mockResolvedValueOnce({ success: true, data });
const fails = () => asked.mockRejectedValueOnce(new Error('down'));

beforeEach(async () => {
  // The kept menus are compared by cid and userId, so both need known values before init runs.
  setConfig({ server: 'http://s/dj', im: '', updateServer: '', goldMaster: '', appName: '', cid: '1' });
  await storage.setItem('userId', 'li');
});

test('resources become entries, with the names that the customer chose', async () => {
  offers([
    { resPath: 'home', resName: '主页' },
    {
      resPath: 'group',
      children: [
        { resPath: 'g1', resName: '组织', children: [{ resPath: 'swgk', resName: '三公开', icon: '/a.png', id: '9' }] },
        { resPath: 'g2', resName: '空组' },
        { resPath: 'g3', resName: '未知', children: [{ resPath: 'nobody knows' }] },
      ],
    },
    { resPath: 'my', children: [{ resPath: 'myIntegral', resName: '' }] },
    {
      resPath: 'thirdAppCollections',
      resName: '外部',
      children: [
        { resPath: 'http://x/y', isThirdApp: true, id: 't1', resName: '网页' },
        { resPath: '{"scheme":"abc:"}', isThirdApp: true, id: 't2' },
      ],
    },
  ]);
  await MenuManager.init('2.1.0');
  const { groupMenus, myMenus, menus, menuAlias } = store.getState();
  expect(menus.map(({ resPath }) => resPath)).toEqual(['home', 'group', 'my', 'thirdAppCollections']);
  // An empty group like g2 is left out. g3 has a child and stays, though the menu table doesn't
  // know that child and the group ends up with no entries. The outside apps follow as a group of
  // their own.
  expect(groupMenus.map(({ title, children }) => [title, children.length])).toEqual([
    ['组织', 1],
    ['未知', 0],
    ['外部', 2],
  ]);
  expect(groupMenus[0]!.children[0]).toMatchObject({
    title: '三公开',
    link: 'ThreeService',
    icon: { uri: 'http://s/dj/a.png' },
    id: '9',
  });
  // A resPath that parses as a JSON object becomes the params itself; any other text is wrapped as
  // a url. Without a resName, t2 takes the title of the table's row.
  expect(groupMenus[2]!.children).toMatchObject([
    { title: '网页', menuKey: 't1', params: { url: 'http://x/y', domainId: 'true' } },
    { title: '第三方app', menuKey: 't2', params: { scheme: 'abc:' } },
  ]);
  expect(myMenus[0]!.title).toBe('我的积分');
  // Outside apps set no alias, and neither does the empty name of myIntegral, so one name remains.
  expect(menuAlias).toEqual({ APP_MENU_KEY_SWGK: '三公开' });
});

test('the kept menus serve their own user only', async () => {
  offers([{ resPath: 'learn', children: [{ resPath: 'learnTest', resName: '考试' }] }]);
  await MenuManager.init('2.1.0');
  // A request that fails and an answer that is no list both lead to the kept menus.
  for (const answer of [fails, () => offers({} as ServerResource[])]) {
    answer();
    await MenuManager.init('2.1.0');
    expect(store.getState().learnMenus).toMatchObject([{ title: '考试', link: 'StudyExam' }]);
  }

  await storage.setItem('userId', 'wang');
  jest.spyOn(ServerVersion, 'compatible_2_0_0').mockReturnValue(true);
  fails();
  await MenuManager.init('2.1.0');
  expect(store.getState().learnMenus).toEqual([]);
  expect(store.getState().menus.map(({ resPath }) => resPath)).toEqual([
    'home',
    'newsPage',
    'learn',
    'service',
    'group',
  ]);
  expect(failInfoRecord.at(-1)!.content).toBe('"获取资源失败，使用默认资源"');
});

test('a try that fails late leaves what another one has brought meanwhile', async () => {
  let fail = (_error: Error) => {};
  // This first request stays open until the test fails it, after the second init has published.
  asked.mockReturnValueOnce(new Promise((_resolve, reject) => (fail = reject)));
  const late = MenuManager.init('1.8.0');
  offers([{ resPath: 'learn', children: [{ resPath: 'learnTest', resName: '考试' }] }]);
  await MenuManager.init('2.1.0');
  fail(new Error('down'));
  await late;
  expect(store.getState().learnMenus).toMatchObject([{ title: '考试' }]);
});

test('what one customer calls its functions is kept for that customer alone', async () => {
  const aMoment = () => new Promise((resolve) => setTimeout(resolve, 20));
  // Signs in anew as a customer and answers the names known then. The token must differ from the
  // last one, since getAlias reads the phone again when the token has changed. That read ends
  // later, hence the second call after a wait.
  const namesAt = async (cid: string, token: string) => {
    await aMoment(); // what was named last has been written
    void store.dispatch(loadData(RM_TOKEN));
    setConfig({ ...getConfig(), cid });
    void store.dispatch(loadData(SAVE_TOKEN, token));
    MenuManager.getAlias(); // begins to read what the phone has kept
    await aMoment();
    return MenuManager.getAlias();
  };
  await namesAt('1001', 'first');
  MenuManager.setAliasForPath('swgk', '三公开');
  expect(await namesAt('1008', 'second')).toEqual({});
  expect(store.getState().menuAlias).toEqual({});
  MenuManager.setAliasForPath('swgk', '村务公开');
  expect(await namesAt('1008', 'third')).toEqual({ APP_MENU_KEY_SWGK: '村务公开' });
  MenuManager.setAliasForPath('swgk', '村务公开'); // pages read the names in the store, also one that the phone knew
  // setAliasForPath compares with the store and not with getAlias. Otherwise a name already read
  // from the phone would count as set and never reach the store.
  expect(store.getState().menuAlias).toEqual({ APP_MENU_KEY_SWGK: '村务公开' });
  // Neither the name given by 1008 nor the earlier 三公开 of 1001 itself is expected once 1008's
  // names have been kept.
  expect(await namesAt('1001', 'fourth')).toEqual({});
});

test('one customer goes without the organisation check-up, whoever signed in first', () => {
  const isOffered = (cid: string) => {
    setConfig({ ...getConfig(), cid });
    return !!MenuManager.getMenuByPath('orgConsultation');
  };
  settings.hideOrgConsultationCid = '1001';
  // 1001 is asked before and after 1008, so an answer fixed by whichever customer came first would
  // show.
  expect(['1001', '1008', '1001'].map(isOffered)).toEqual([false, true, false]);
  expect(MenuManager.getMenuByPath('TOPIC_CODE_ZZHZ')).toBeDefined();
  // The settings are shared with the tests that follow, so the value is put back.
  settings.hideOrgConsultationCid = '';
});

test('codes find the first row that carries them', () => {
  // Several rows carry this code, and getMenusByPath gives them in the order of the table.
  expect(MenuManager.getMenusByPath('createActivity').map(({ params }) => params!.type)).toEqual([
    'DYDH',
    'ZBWYH',
    'DXZH',
    'JDK',
    'ZZSHH',
    'MZSHH',
    'ZTDR',
    'OTHER',
  ]);
  // An unknown code gives an empty key, by which setAliasForPath knows to store nothing.
  expect(MenuManager.getMenuKeyByPath('nothing')).toBe('');
  // The same code leads to different pages: MenuManager finds the list of letters, PageRegistry
  // the page for writing one.
  expect(MenuManager.getMenuByPath('secretaryMail')!.link).toBe('SecretaryLetterListPage');
  expect(PageRegistry.getPageByPath('secretaryMail')!.link).toBe('EditLetterPage');
  expect(PageRegistry.getPageByPath('gridHandle')!.link).toBe('PushText');
  expect(PageRegistry.getPagesByPath('nothing')).toEqual([]);
});
