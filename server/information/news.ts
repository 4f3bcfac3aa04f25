/*
 * Serves articles to readers: lists by channel, the single article, credit for reading, likes, and
 * a web page for those without the app. Opening an article starts a reading whose id goes out as
 * `pollCreditUuid`; the credit route is then asked with it until the reading time is over and
 * points are earned. Opening, liking and sharing look among the study contents first and among the
 * articles after, except that courses and circle messages are liked on paths of their own.
 */
import type { BannerRecord } from '../../src/container/information/home/api';
import type { CmsChannel, NewsRecord } from '../../src/container/information/news/api';
import type { ContentRecord } from '../../src/container/information/reader/api';
import { page, type Page } from '../core/paging';
import { find, need, Refusal, type Call, type Routes } from '../core/routes';
import { seed, type World } from '../core/world';
import { praisePost } from '../interaction/circle';
import { earn } from '../mine/credit';
import { knowSources } from '../mine/myComments';
import { courses, studyContents } from '../study/catalogue';
import { articles, channelGroups, toChannel } from './articles';
import { commentsOf } from './comments';
import { banners } from './home';
import { likeKey, likes } from './likes';

/** Long channels list an article again as `id~1`, `id~2`, ... */
const articleOf = (world: World, id: string) => find(articles(world), id.split('~')[0], '该资讯');
/**
 * Gives undefined for an unknown id, which lets the callers go on to the articles.
 */
const studyContentOf = (world: World, id: string) => studyContents(world).find((content) => content.id === id);

/**
 * Describes the article behind a comment for the module that lists a person's comments. The suffix
 * is cut for the lookup alone: `news-1~2` finds `news-1`, but the answer keeps the id it was asked
 * for. Of several pictures parted by commas the first is taken.
 */
function sourceOf(world: World, contentId: string) {
  const article = articles(world).find(({ id }) => id === contentId.split('~')[0]);
  if (!article) return undefined;
  const { title: sourceTitle, coverPicture, withdrawn } = article;
  const sourcePicture = coverPicture?.split(',')[0];
  return { contentId, type: 'ZX', typeName: '资讯', sourceTitle, sourcePicture, publishing: !withdrawn };
}

const discussCount = (world: World, id: string) => commentsOf(world, id).filter(({ floorId }) => !floorId).length;

function list(call: Call) {
  const { world, query } = call;
  const [channelCode, label] = [query('channelCode'), query('labelId')];
  const rows = articles(world).filter(
    (article) => article.channelCode === channelCode && (!label || article.labelId === label),
  );
  // Paging comes before the counting, so comments are made and counted just for the rows that go
  // out.
  const paged = page(rows, call);
  const records = paged.records.map(({ txt: _txt, ...article }): NewsRecord => ({
    ...article,
    discussCount: discussCount(world, article.id),
  }));
  return { ...paged, records };
}

/** Readings under way, by their ids. */
const readings = seed('readings', () => new Map<string, { userId: string; began: number; points?: number }>());
/** A user has read an article once it was open for so long. */
const readingTime = 2000;

export function news({ get, post, del, open }: Routes): void {
  knowSources('news', sourceOf);

  get<CmsChannel[]>('/api/cms/channel/:code', ({ param }) => (channelGroups[param('code')] ?? []).map(toChannel));

  get<Page<BannerRecord> | Page<NewsRecord>>('/api/cms/content1', (call) =>
    call.query('channelCode') === 'lbt' ? page(banners(call.world), call) : list(call),
  );
  get<Page<NewsRecord>>('/api/cms/content/:channel{zzbgz}', list);

  get<ContentRecord>('/api/cms/content1/:id', ({ world, user, param }) => {
    const studied = studyContentOf(world, param('id'));
    if (studied) {
      // Withdrawn content is refused before the view is counted. Study contents start no reading,
      // so their answer has no `pollCreditUuid`.
      if (studied.withdrawn) throw new Refusal('找不到该内容或已下架');
      studied.viewCount = (studied.viewCount ?? 0) + 1;
      return { ...studied, alreadyLike: likes(world).has(likeKey(user, studied.id)) };
    }
    const article = articleOf(world, param('id'));
    if (article.withdrawn) throw new Refusal('该资讯已下架');
    article.views = (article.views ?? 0) + 1;
    // No reading is removed here, so the size plus one is a fresh number: with two kept, opening
    // `news-4` gives `news-4-3`.
    const pollCreditUuid = `${article.id}-${readings(world).size + 1}`;
    readings(world).set(pollCreditUuid, { userId: user.id, began: Date.now() });
    return { ...article, pollCreditUuid, alreadyLike: likes(world).has(likeKey(user, article.id)) };
  });

  get<number>('/api/credit/poll/:uuid', ({ world, user, param }) => {
    const reading = readings(world).get(param('uuid'));
    // An unknown id yields undefined, which differs from the user's id too, so one test covers
    // both a missing reading and somebody else's.
    if (reading?.userId !== user.id) throw new Refusal('阅读记录不存在');
    // Too early, say 1500 ms after opening with 2000 needed: -1 says that the reading is not done
    // yet.
    if (Date.now() - reading.began < readingTime) return -1;
    // Points are earned on the first late enough request and kept, so asking again returns the
    // same number. A kept 0 counts as well, since `??=` replaces just null and undefined.
    return (reading.points ??= earn(world, user, 'read'));
  });

  const like = (wanted: boolean) => (call: Call) => {
    const { world, user, param, query } = call;
    need({ type: query('type') }, 'type');
    if (query('type') === 'RS_MESSAGE') return praisePost(call, wanted);
    const id = param('id');
    const article =
      query('type') === 'COURSE'
        ? find(courses(world), id, '课程')
        : (studyContentOf(world, id) ?? articleOf(world, id));
    // Built from the id of the item found, not from the address, so `news-1` and `news-1~1` share
    // one like.
    const key = likeKey(user, article.id);
    // Without this, a repeated like or unlike would move the count again while the set stayed as
    // it was.
    if (likes(world).has(key) === wanted) return;
    if (wanted) likes(world).add(key);
    else likes(world).delete(key);
    article.likeCount = (article.likeCount ?? 0) + (wanted ? 1 : -1);
  };
  post('/api/isPraise/like/:id', like(true));
  del('/api/isPraise/unLike/:id', like(false));
  post('/api/cms/content1/:id/share', ({ world, param }) => {
    // No share is recorded; the lookup just tests that the item exists.
    if (!studyContentOf(world, param('id'))) articleOf(world, param('id'));
  });

  post<string>('/oapi/v1/auth/ticket', ({ user, query }) => {
    need({ domainId: query('domainId') }, 'domainId');
    return `DT-${user.loginName}-${Date.now().toString(36)}`;
  });

  /** What people see whom an article was sent to. */
  open.get('/wap/content/information/detail/:id', ({ world, param, address, c }) => {
    const { title, txt } = articleOf(world, param('id'));
    // Pictures with a path from the root get the full address in front, so that they load from
    // this server. The match needs a blank before `src` and double quotes.
    const text = (txt ?? '').replaceAll(' src="/', ` src="${address}/`);
    c.header('content-security-policy', "script-src 'none'");
    return c.html(`<!doctype html><html lang="zh-CN"><meta charset="utf-8"><title>${title}</title>
<meta name="viewport" content="width=device-width"><style>body{margin:0;padding:16px;font:17px/1.8 sans-serif;color:#333}
img{max-width:100%}header{margin:-16px -16px 16px;padding:12px 16px;color:#fff;background:#2457a6}</style>
<header>${world.customer.name} · 网页版</header><h2>${title}</h2>${text}
<p><a href="${address}/wap/content/information/detail/zx-jk-1">相关阅读：久坐一小时，站起来做这四个动作</a></p></html>`);
  });
}
