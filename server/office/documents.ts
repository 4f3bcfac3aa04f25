/*
 * Serves office documents that wait for a signature or an approval, and draws each as an SVG
 * picture. Each user gets his own copies on first use, and reading or deciding a document changes
 * the stored copy, so later lists show it. The detail route answers a picture path that carries
 * the document id and page count, and the drawing route works from that path alone, without the
 * user's copies. A decision also finishes the user's matching task.
 */
import type { RedFileDetail, RedFileRow } from '../../src/container/office/documents/api';
import { page, type Page } from '../core/paging';
import type { Person } from '../core/people';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, seed } from '../core/world';
import { finishTask } from '../information/tasks';

interface RedFile extends RedFileRow {
  pages: number;
  opinion?: string;
}

const names = [
  '关于报送年度工作总结的函',
  '关于开展冬季安全生产检查的通知',
  '关于做好元旦春节期间值班工作的通知',
  '关于召开党建工作座谈会的通知',
  '关于印发学习培训计划的通知',
  '关于表彰优秀志愿者的决定',
  '关于调整党费收缴标准的通知',
  '关于开展结对帮扶活动的实施方案',
];
/**
 * The first word is the status, the second the text for the user. The status alone doesn't show
 * whether a step is still open, as approve stands for both a waiting and a passed document; the
 * character 待 in the text tells them apart.
 */
const steps = [
  ['sign', '待签发'],
  ['approve', '待审批'],
  ['approve', '审批通过'],
  ['reject', '签发驳回'],
  ['sign', '已签发'],
] as const;

/** Each user has his own step in each document. */
const documentsOf = seed('documents', () => new Map<string, RedFile[]>());
function all(world: Parameters<typeof documentsOf>[0], user: Person): RedFile[] {
  // The copies are made at the first call for a user and kept by user id, so changes to a file
  // must be made on these objects to last.
  const known = documentsOf(world).get(user.id);
  if (known) return known;
  const files = Array.from({ length: 26 }, (_, place): RedFile => {
    // Steps repeat after five documents and names after eight. Document 9 (place 8) takes the
    // first name again with （2） added, and the fourth step.
    const [status, userStatus] = steps[place % steps.length]!;
    return {
      id: `post-${place + 1}`,
      name: names[place % names.length]! + (place < names.length ? '' : `（${Math.floor(place / names.length) + 1}）`),
      postType: place % 3 ? '通知' : '函件',
      applyDate: at(-place, '09:00'),
      isRead: place > 2,
      status,
      userStatus,
      pages: place === 1 ? 10 : 1,
      opinion: userStatus.includes('待') ? '' : '已阅，同意按程序办理。',
    };
  });
  documentsOf(world).set(user.id, files);
  return files;
}

const line = '各党支部要高度重视，明确专人负责，结合实际制定具体措施，按时间节点推进落实。';
/** A document as one high picture, page under page. */
function drawing(name: string, pages: number): string {
  // Sizes are in SVG units; each page takes 1414 of the height, of which 8 stay uncovered as a
  // grey gap before the next one.
  const [width, height] = [1000, 1414];
  const sheet = (_: unknown, place: number) => {
    // Lines stand 42 apart. The first page starts at 470 to leave room for the heading, later ones
    // at 160 below their own top, so page two begins at 1414 + 160 = 1574.
    const text = Array.from(
      { length: 22 },
      (_line, row) =>
        `<text x="110" y="${place * height + (place ? 160 : 470) + row * 42}" font-size="20">${place + 1}.${row + 1}　${line}</text>`,
    );
    const head = place
      ? ''
      : `<text x="500" y="190" font-size="64" fill="#d8201f" text-anchor="middle" letter-spacing="12">澄川集团党委文件</text>
<rect x="110" y="260" width="780" height="4" fill="#d8201f"/>
<text x="500" y="370" font-size="36" text-anchor="middle">${name}</text>`;
    // The first page keeps twenty lines: the last stands at 470 + 19 × 42 = 1268, clear of the
    // page number at 1354, which a twenty-second line at 1352 would run into.
    return `<rect y="${place * height}" width="${width}" height="${height - 8}" fill="#fff"/>${head}${text.slice(0, place ? 27 : 20).join('')}<text x="500" y="${(place + 1) * height - 60}" font-size="20" text-anchor="middle">— ${place + 1} —</text>`;
  };
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height * pages}" font-family="Noto Sans CJK SC, sans-serif" fill="#222"><rect width="100%" height="100%" fill="#ddd"/>${Array.from({ length: pages }, sheet).join('')}</svg>`;
}

export function documents({ get, put, open }: Routes): void {
  open.get('/storage/post/:id', ({ param, c }) => {
    // For example, post-2_10.svg splits into the id post-2 and 10 pages; without an underscore the
    // count is 1.
    const [id = '', pages = '1'] = param('id').replace('.svg', '').split('_');
    // The number is turned back into a position: post-2 and post-10 both give the second name. An
    // id without a usable number falls back to the first name.
    const name = names[(Number(id.replace('post-', '')) - 1) % names.length] ?? names[0]!;
    // A count that isn't a number becomes 1, and more than 20 pages are cut to 20, which bounds
    // the size of the drawing.
    return c.body(drawing(name, Math.min(20, Number(pages) || 1)), 200, { 'content-type': 'image/svg+xml' });
  });
  get<Page<RedFileRow>>('/api/postManageRedFile/list', (call) => {
    const files = all(call.world, call.user);
    // With the approve flag all documents are listed, otherwise every second one, starting with
    // the first.
    return page(call.query('flag') === 'approve' ? files : files.filter((_file, place) => place % 2 === 0), call);
  });
  get<RedFileDetail>('/api/postManageRedFile/getById', ({ world, user, query }) => {
    const file = find(all(world, user), query('id'), '文件');
    // Opening a document marks the stored copy, so the list shows it as read from then on.
    file.isRead = true;
    const { id, pages, userStatus, status, opinion: userOpinion } = file;
    return { image: `/storage/post/${id}_${pages}.svg`, userStatus, status, userOpinion };
  });
  for (const step of ['sign', 'approve'] as const) {
    put(`/api/postManageRedFile/${step}`, ({ world, user, body }) => {
      const { opinion = '' } = body;
      const { id, result } = need(body, 'id', 'result');
      const file = find(all(world, user), id, '文件');
      // The status must match the route and the user's text must still say waiting. After a
      // signature passes, the status is approve but the text is 已签发, so neither route accepts the
      // document again.
      if (file.status !== step || !file.userStatus?.includes('待')) throw new Refusal('该文件已处理');
      const word = step === 'sign' ? '签发' : '审批';
      Object.assign(file, {
        opinion,
        status: result === 'pass' ? 'approve' : 'reject',
        userStatus: result === 'pass' ? `已${word}` : `${word}驳回`,
      });
      finishTask(world, user.id, 'POSTMANAGE', id);
    });
  }
}
