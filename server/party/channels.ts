/*
 * Serves channels of articles, the headings of topics, a list of recommended courses and the texts
 * that explain the analyses. The table of groups decides which channels a code offers, and a
 * channel's number decides how long its list is. Rows are not stored: each request fills the list
 * from the shared articles, the channel's own first, and repeats them if there are too few. One
 * route cuts the rows into pages, another sends them whole.
 */
import type { CmsContentPage } from '../../src/container/campaign/disclosure/api';
import type { CmsChannel } from '../../src/container/information/news/api';
import type { CmsChannelView, CoursePage, MeasureList } from '../../src/container/party/stages/api';
import type { CmsContentRow } from '../../src/container/study/channels/api';
import { disclosed } from '../campaign/disclosure';
import { page, type Page } from '../core/paging';
import { randomOf } from '../core/random';
import { Refusal, type Routes } from '../core/routes';
import type { World } from '../core/world';
import { articles } from '../information/articles';
import { courses } from '../study/catalogue';

interface Channel {
  path: string;
  name: string;
  /**
   * A second name that is passed on beside `name`; many channels have none.
   */
  alias?: string;
  /** How many articles it holds; without a number it holds channels. */
  articles?: number;
}

/** Channels by the code of the one that they belong to. */
const groups: Record<string, Channel[]> = {
  bwcx: [
    { path: 'bwcx-lx', name: '理想信念', articles: 13 },
    { path: 'bwcx-by', name: '榜样的力量', alias: '身边榜样', articles: 1000 },
    { path: 'hsjy', name: '红色教育' },
    { path: 'bwcx-zj', name: '征集作品', articles: 0 },
  ],
  'bwcx-1': [
    { path: 'bwcx-1-a', name: '家书展读', articles: 20 },
    { path: 'bwcx-1-b', name: '读后有感', articles: 6 },
  ],
  'bwcx-2': [{ path: 'hsjy', name: '重走长征路' }],
  hsjy: [
    { path: 'hsjy-gs', name: '革命故事', articles: 24 },
    { path: 'hsjy-jng', name: '纪念场馆', articles: 2 },
  ],
  cxhx: [
    { path: 'cxhx-sc', name: '重温誓词', alias: '誓词诵读', articles: 9 },
    { path: 'cxhx-rd', name: '入党那一天', articles: 12 },
    { path: 'cxhx-zx', name: '先辈足迹', articles: 0 },
  ],
  jxjy: [
    { path: 'jxjy-al', name: '以案说纪', articles: 15 },
    { path: 'jxjy-tj', name: '条例图解', articles: 4 },
  ],
  cxljsm: [
    { path: 'cxljsm-dt', name: '主题教育动态', alias: '动态', articles: 12 },
    { path: 'hsjy', name: '红色教育' },
  ],
  cxkf: [
    { path: 'cxkf-cs', name: '整改措施', articles: 7 },
    { path: 'cxkf-zl', name: '学习资料', articles: 5 },
  ],
};
/**
 * The channel zwds belongs to no group but can still be asked for its rows. hsjy occurs more than
 * once, and a search takes the first, which makes no difference as no entry for it has a number.
 */
const all = [...Object.values(groups).flat(), { path: 'zwds', name: '回顾党史', articles: 32 }];
const idOf = (path: string) => `channel-${path}`;

/** A channel's own articles, then some of the others; in a long one they come again under further ids. */
function rowsOf(world: World, code: string): CmsContentRow[] {
  // Callers may send the path or the id, so `hsjy-gs` and `channel-hsjy-gs` find the same channel.
  // An unknown code, or a channel that holds channels, has a count of 0 and gives an empty list.
  const { path = '', articles: count = 0 } = all.find((one) => one.path === code || idOf(one.path) === code) ?? {};
  const known = articles(world).filter(({ withdrawn, title }) => !withdrawn && title);
  const own = known.filter(({ channelCode }) => channelCode === path);
  const others = known.filter(({ channelCode }) => channelCode !== path);
  // The draw is made from the path and not from the code, so both ways of naming a channel start
  // from the same value.
  const mixed = randomOf(path).some(others, count - own.length);
  // Only the borrowed articles are sorted, newest first; the channel's own keep their order at the
  // top.
  const order = [...own, ...mixed.toSorted((one, other) => other.releaseDate! - one.releaseDate!)];
  return Array.from({ length: count }, (_, place) => {
    // With 40 articles in `order`, place 95 is in round 2 and shows article 15 with `~2` after its
    // id. Round 0 keeps the plain id, and the suffix keeps ids distinct within a long list.
    const round = Math.floor(place / order.length);
    const article = order[place % order.length]!;
    // A cover may name several pictures parted by commas; a row shows the first.
    const picture = article.coverPicture?.split(',')[0] ?? '';
    return {
      id: round ? `${article.id}~${round}` : article.id,
      title: article.title,
      shortTxt: place % 3 ? '从一件件小事里，看见一名党员的坚持与担当。' : '',
      description: place % 4 === 1 ? '党史学习教育专栏' : '',
      coverPicture: place % 5 === 4 ? '' : picture,
      typeImg: place % 5 === 2 ? `/storage/picture/stage-${place}.jpg` : '',
      releaseDate: article.releaseDate,
    };
  });
}

/**
 * Keyed by the same codes as the groups; a code without an entry here is refused by the view
 * route.
 */
const headers: Record<string, CmsChannelView> = {
  'bwcx-1': {
    channelName: '一封家书里的坚守',
    remark:
      '烽火岁月里，他们把牵挂写进家书，把信仰留给后来人。本专题收录了二十封书信和它们背后的故事，邀请每位党员读一封信、写一段话，在字里行间重温入党时的初心，也把自己的故事讲给年轻同志听。',
    channelCover: '/storage/picture/topic-1.jpg',
  },
  'bwcx-2': { channelName: '重走长征路', remark: '跟着地图走一遍，每一站都有一个故事。' },
};

export function channels({ get }: Routes): void {
  for (const [code, group] of Object.entries(groups)) {
    // A count of 0 still allows content: bwcx-zj is empty but gets `canAddContent` true, while
    // hsjy, without a number, gets false.
    get<CmsChannel[]>(`/api/cms/channel/${code}`, () =>
      group.map(({ path, name, alias, articles: count }) => ({
        id: idOf(path),
        path,
        name,
        alias,
        canAddContent: count !== undefined,
      })),
    );
  }
  get<CmsChannelView>('/api/cms/channel/view/:id', ({ param }) => {
    const found = headers[param('id')];
    if (!found) throw new Refusal('栏目不存在');
    return found;
  });
  // `||` and not `??`, so that an empty `channelCode` also falls back to `channelId`.
  get<Page<CmsContentRow>>('/api/cms/content/bwcx', (call) =>
    page(rowsOf(call.world, call.query('channelCode') || call.query('channelId')), call),
  );
  get<MeasureList | CmsContentPage>('/api/cms/content', (call) => {
    const { world, query } = call;
    // This path is shared with the disclosure lists, which are asked first; only when they have no
    // answer is the request taken as one for a channel.
    const found = disclosed(call);
    if (found) return found;
    const body = rowsOf(world, query('channelCode') || query('channelId'));
    return { body, totalCount: body.length };
  });
  // The cut to 25 comes before paging, so no page reaches beyond the first 25 courses that are not
  // withdrawn.
  get<CoursePage>('/api/course/rehabilitation/recommend/list', (call) =>
    page(
      courses(call.world)
        .filter(({ withdrawn }) => !withdrawn)
        .slice(0, 25)
        .map(({ id, name, picture }) => ({ id, name, picture })),
      call,
    ),
  );
  // The pattern admits just these two words, and both get the same texts. The table stands further
  // down, which works because it is read on a request, after the module has loaded.
  get<Record<string, string>>('/api/ai/desc/:of{appointment|image}', () => explanations);
}

/**
 * In the last text a semicolon with a line break parts the traits, while a bare semicolon parts
 * name, high and low score within one. Keep the two apart when adding a trait.
 */
const explanations = {
  党建分析:
    '党建指数由道德、理论、作风、法纪、宗旨、政治六项修养组成，满分均为一百分。实线是您的得分，虚线是本组织党员的平均水平，两条线离得越近，说明越接近平均水平。',
  风格分析:
    '横轴表示您获取信息的方式，纵轴表示您处理信息的方式。点落在哪个区域，说明您在工作中更习惯那种方式；四种风格没有高低之分。',
  性格分析: [
    '乐群性;高分：外向热情，乐于与人相处;低分：冷静内敛，喜欢独立工作',
    '稳定性;高分：情绪稳定，能沉着面对问题;低分：情绪容易起伏，易受环境影响',
    '有恒性;高分：有始有终，责任心强;低分：做事灵活，不拘小节',
    '自律性;高分：言行一致，能约束自己;低分：不太在意规范，随性而为',
  ].join(';\n'),
};
