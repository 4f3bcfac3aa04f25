/*
 * Lists the comments a user has written, each joined with the item it was written on. Other areas
 * register a finder through knowSources, and the route asks these finders first and falls back to
 * the sample sources. The sample comments are not kept here but written into the shared comment
 * lists, which must happen before those lists are read. A comment whose item nobody knows is left
 * out of the answer.
 */
import type { MyCommentRecord } from '../../src/container/mine/content/api';
import { page, type Page } from '../core/paging';
import { account } from '../core/people';
import type { Routes } from '../core/routes';
import { at, seed, type World } from '../core/world';
import { commentsBy, commentsOf } from '../information/comments';

/** What a comment was written on, as the user's own list of comments shows it; its `contentUrl` is a path here. */
type Source = Omit<MyCommentRecord, 'userAvatar' | 'userName' | 'discussedAt' | 'content'>;

/**
 * Finders are asked about ids of other areas too, so one must answer undefined for an id it
 * doesn't know.
 */
type FindSource = (world: World, contentId: string) => Source | undefined;

/**
 * One finder is kept per area; registering an area again replaces the earlier one but keeps its
 * place in the order of asking.
 */
const commentSources = new Map<string, FindSource>();

/** An area whose items can be commented on says here how to find them. */
export const knowSources = (area: string, find: FindSource): void => void commentSources.set(area, find);

const picture = (name: string) => `/storage/picture/${name}.jpg`;

/** Comments of the member account: id and kind of the item, its title, days ago, the comment, and what else is known. */
const samples: [string, string, string, string, number, string, Partial<Source>?][] = [
  [
    'news-1',
    'ZX',
    '资讯',
    '扎根一线办实事：基层党支部服务群众的十个做法',
    -1,
    '“首问负责”这一条很管用，我们支部也在推行。',
    { sourcePicture: picture('news-1') },
  ],
  [
    'course-1',
    'COURSE',
    '微课',
    '怎样开好一次主题党日',
    -3,
    '案例讲得细，流程清单已经存下来了。',
    { sourcePicture: picture('course-1') },
  ],
  [
    'series-1-3',
    'SP',
    '学习视频',
    '党章学习十二讲（第三讲）',
    -6,
    '建议增加字幕，通勤路上看更方便。',
    { parentId: 'series-1' },
  ],
  [
    'vr-1',
    'VR',
    'VR展馆',
    '红色记忆数字展馆',
    -9,
    '第一次用手机看展，讲解很清楚。',
    { contentUrl: '/storage/agreement/service.html', sourcePicture: picture('vr-1') },
  ],
  [
    'bwcx-1',
    'BWCX',
    '不忘初心',
    '一封家书里的坚守与担当：老党员口述整理（含影像资料与手稿释读，供各支部组织生活会选用）',
    -14,
    '读完很受触动。作为青年党员，要把老一辈的精神落实到每天的工作里，从接好每一个电话、办好每一件小事做起，遇到困难多想办法、少讲理由，让身边的同事和群众切实感受到变化。',
  ],
  ['swgk-1', 'SWGK', '三务公开', '第三季度党费收支情况公示', -20, '公示清楚，支持。'],
  ['news-gone', 'ZX', '资讯', '国庆假期值班安排', -80, '收到。', { publishing: false }],
];

/**
 * Extra fields are spread last, so a sample can add to or override the basic ones. These entries
 * are used when no registered finder recognises the id.
 */
const sampleSources = new Map(
  samples.map(([contentId, type, typeName, sourceTitle, , , more]): [string, Source] => [
    contentId,
    { contentId, type, typeName, sourceTitle, ...more },
  ]),
);

/**
 * This seed is used for its side effect, and the value it returns carries no data. It relies on
 * running once for a world, since a second run would add the same comments again.
 */
const written = seed('my comments', (world) => {
  const { id: userId, userName } = account(world, 'member');
  samples.forEach(([contentId, , , , days, content], place) => {
    const list = commentsOf(world, contentId);
    const id = `comment-mine-${place + 1}`;
    const discussedAt = at(days, `12:1${place}`);
    list.push({ id, contentId, floorId: '', prevUserName: '', userId, userName, content, discussedAt });
    // The list may already hold comments by others, so it is sorted again in place to stay newest
    // first.
    list.sort((one, other) => other.discussedAt - one.discussedAt);
  });
  return true;
});

export function myComments({ get }: Routes): void {
  get<Page<MyCommentRecord>>('/api/cms/content1/discuss/my', (call) => {
    const { world, user, address } = call;
    // Without this call first, the sample comments would be missing from the lists read below.
    written(world);
    const rows = commentsBy(world, user).flatMap((comment): MyCommentRecord[] => {
      const { contentId, content, discussedAt, userName } = comment;
      // All finders are run, and the first result in order of registration wins.
      const known = [...commentSources.values()].map((find) => find(world, contentId)).find(Boolean);
      const source = known ?? sampleSources.get(contentId);
      // An empty array makes flatMap drop the comment instead of leaving a gap in the page.
      if (!source) return [];
      // Paths become full addresses for the caller; a missing or empty path stays as it is,
      // without the address in front.
      const contentUrl = source.contentUrl && address + source.contentUrl;
      return [{ ...source, contentUrl, content, discussedAt, userName, userAvatar: user.avatar }];
    });
    return page(rows, call);
  });
}
