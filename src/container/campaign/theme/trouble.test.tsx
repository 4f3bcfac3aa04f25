/*
 * Drives the problem page against a mocked `request` that plays the server: a URL ending in /t
 * gets the problem, other reads get the lists of codes, and a PUT is recorded, stored or refused.
 * The tests press what the page shows and stand in for the editor of a measure by calling the
 * `detailChanged` that was passed to `navigate`. Most of them look at how measures written here
 * meet those the server holds by the time of saving.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { gone } from '~/core/request/failure';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import ExamineProblemsDetail from './pages/ExamineProblemsDetail';

jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
const asked = jest.mocked(request);
const navigation = { addListener: () => () => {}, isOpen: () => true, navigate: jest.fn() };
/**
 * The empty async `act` lets the answers to the first load arrive, so the record is on the page
 * before a test presses anything.
 */
const open = async () => {
  render(
    <PageContext value={navigation as unknown as PageNavigation}>
      <ExamineProblemsDetail navigation={navigation as any} params={{ id: 't' }} />
    </PageContext>,
  );
  await act(async () => {});
};
const save = () => act(async () => fireEvent.press(screen.getByText('保存')));

test('once they are saved, measures go on as the server holds them', async () => {
  const sent: unknown[] = [];
  // Indexed by the number of PUTs so far: the first load gets the measure without an id, and reads
  // after the first save get it with id 7. The second save must send that id, which a page that
  // went on with its own copy would lack.
  const answers = [[{ title: '清点' }], [{ id: 7, title: '清点' }], [{ id: 7, title: '清点' }]];
  asked.mockImplementation(async (url, { method, body }) => {
    if (method === 'PUT') sent.push((body as any).measures);
    else if (sent.length) expect(Toast.isWaiting()).toBe(true); // what is changed now would be lost
    const trouble = { id: 't', title: '药品', state: 'PROCESSING', progress: 40, rectifies: answers[sent.length] };
    return { data: url.endsWith('/t') ? trouble : [] } as any;
  });
  await open();
  await save();
  await save();
  expect(sent).toEqual(answers.slice(0, 2));
});

test('what others have done to the measures holds, and what arrived though its reply was lost is there once', async () => {
  const measure = (title: string) => ({ title, description: '内容', ts: 1_700_000_000_000 });
  let trouble = { title: '药品', state: 'PROCESSING', progress: 40, rectifies: ['清点', '采购', '登记'].map(measure) };
  // While this is set, a PUT stores its body and then throws, as if only the reply had been lost.
  let isLost = true;
  asked.mockImplementation(async (url, { method, body }) => {
    if (method !== 'PUT') return { data: url.endsWith('/t') ? trouble : [] } as any;
    // The round trip through JSON leaves what would go over the wire: dates become strings and
    // undefined fields vanish, so an undefined id can't override the index given below.
    const { progress, measures } = JSON.parse(JSON.stringify(body));
    trouble = { ...trouble, progress, rectifies: measures.map((one: object, id: number) => ({ id, ...one })) };
    if (isLost) throw new Error('网络连接失败!');
    return {} as any;
  });
  const write = async (row: string, title: string) => {
    await act(async () => fireEvent.press(screen.getByText(row)));
    const { detailChanged } = navigation.navigate.mock.lastCall![1];
    await act(async () => detailChanged({ title, content: '内容', files: [], time: new Date() }));
  };
  const titles = () => trouble.rectifies.map(({ title }) => title);
  await open();
  await write('清点', '每月清点');
  await write('添加', '张贴清单');
  await act(async () => fireEvent.press(screen.getByLabelText('删除登记')));
  // Others have dropped 采购, added 专人检查 and raised the progress to 80, while the page has renamed
  // 清点, added 张贴清单 and deleted 登记. Both sides' changes must hold, so three measures remain.
  trouble = { ...trouble, progress: 80, rectifies: ['清点', '登记', '专人检查'].map(measure) };
  await save();
  expect(titles()).toEqual(['每月清点', '张贴清单', '专人检查']);
  // The failed save did reach the server, which now holds 张贴清单. Renaming it must replace that row,
  // not add a second one.
  await write('张贴清单', '公示清单');
  isLost = false;
  await save();
  expect(titles()).toEqual(['每月清点', '公示清单', '专人检查']);
  expect(trouble.progress).toBe(80);
});

test.each([
  ['stays', '公示清单', true],
  ['is shown as the server has it, where that is all there,', '清点', false],
])('what was written for a problem that others have finished meanwhile %s', async (_how, title, stays) => {
  const measure = { title: '清点', description: '内容', ts: 1_700_000_000_000 };
  let trouble = { title: '药品', state: 'PROCESSING', progress: 40, rectifies: [] as object[] };
  asked.mockImplementation(async (url, { method }) => {
    if (method === 'PUT') throw gone('该问题不在整改中');
    return { data: url.endsWith('/t') ? trouble : [] } as any;
  });
  await open();
  await act(async () => fireEvent.press(screen.getByText('添加')));
  const { detailChanged } = navigation.navigate.mock.lastCall![1];
  // The time is that of `measure`, so in the second case title, content and time all equal what
  // the server has; in the first the title differs.
  await act(async () => detailChanged({ title, content: '内容', files: [], time: new Date(measure.ts) }));
  trouble = { ...trouble, state: 'PROCESSED', progress: 100, rectifies: [measure] };
  await save();
  screen.getByText(title);
  // The save button shows whether the page still holds something unsaved: it stays for 公示清单, which
  // the server lacks, and goes for 清点.
  expect(!!screen.queryByText('保存')).toBe(stays);
});

test('a kind of problems without a name is left out', async () => {
  const kinds = [{ codeId: '1', codeName: '学习方面' }, { codeId: '2' }];
  const trouble = { id: 't', title: '药品', state: 'PROCESSING', types: ['1', '2'] };
  asked.mockImplementation(async (url) => ({ data: url.endsWith('/t') ? trouble : kinds }) as any);
  await open();
  // Anchored at both ends, so a trailing "undefined" or a separator other than white space would
  // fail.
  screen.getByText(/^问题类别：学习方面\s*$/);
});
