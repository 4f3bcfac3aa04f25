/*
 * Builds a fixed list of sample articles which between them show the shapes an article can take:
 * plain text, a table, attached files, a film, a link elsewhere, two hundred pictures, a JSON
 * text, a withdrawn entry and foreign markup that tries to run scripts. The texts are put together
 * by two small HTML helpers when the module loads, so importers share one array and its objects,
 * and a change to an entry shows everywhere. The plan of daily tasks refers to news-1, news-2 and
 * news-3, so a renamed id must change there too.
 */
import type { NewsRecord } from '../../src/container/information/news/api';
import type { ContentRecord } from '../../src/container/information/reader/api';

/**
 * Makes every field of both records optional and then demands id and title again, so a sample
 * states just what its kind needs. A field that both records have must satisfy both of their
 * types.
 */
export type ArticleSample = Partial<NewsRecord & ContentRecord> & {
  id: string;
  title: string;
  /** Taken back after it was listed. */
  withdrawn?: boolean;
};

/**
 * Stands in contentType of the sample whose film lies in files and which has no txt. It differs
 * from linkType in two characters, so compare by the constants and don't retype the values.
 */
export const videoType = '1e8571bf8366cd7b18537307bb07de0';
/**
 * The sample with this contentType has externalUrl in place of txt and files.
 */
export const linkType = '1e8571bf8366cd7b18637307bb07dc0';

/**
 * The name goes into the path unencoded: cover('season-3') gives /storage/picture/season-3.jpg.
 * Several covers are joined by commas in coverPicture, so a name must not contain one.
 */
export const cover = (name: string): string => `/storage/picture/${name}.jpg`;

/**
 * The text is inserted as markup without escaping, so a literal "<" or "&" has to be written as an
 * entity by the caller.
 */
const paragraph = (text: string) => `<p>${text}</p>`;
/**
 * Takes its address from cover, so a picture in the text and a cover of the same name are one
 * file.
 */
const picture = (name: string) => `<p><img src="${cover(name)}" alt=""></p>`;

/** Articles of one kind each, for looking at them and for the tests. */
export const specialArticles: ArticleSample[] = [
  {
    id: 'news-1',
    title: '扎根一线办实事：基层党支部服务群众的十个做法',
    pictureType: 'BIG_1',
    origin: '澄川党建',
    txt:
      paragraph(
        '办实事，先要把事情弄清楚。澄川集团各支部用半年时间走访职工和居民两千四百多户，把听到的问题分成十类，逐条列出办法。',
      ) +
      picture('news-1') +
      '<h3>一、首问负责</h3>' +
      paragraph('谁先接待，谁跟到底。办不了的，陪着找到能办的人。') +
      '<h3>二、错时服务</h3>' +
      paragraph('窗口开放到晚上七点，让上班的人也能办成事。') +
      '<h3>三、上门代办</h3>' +
      paragraph('行动不便的老人和病人，由志愿者登门收取材料，办结后送回家中。') +
      `<p>参考阅读：<a href="/wap/content/information/detail/zx-sq-2">服务窗口延长到晚上七点</a>。咨询电话：<a href="tel:02500000000">025-0000 0000</a>。</p>`,
  },
  {
    id: 'news-2',
    title: '“共建清洁园区”主题党日活动本周五举行',
    pictureType: 'SINGLE',
    origin: '志愿服务队',
    txt:
      paragraph('本周五下午两点，在园区南门集合。请着便装，自带水杯，工具由工会统一准备。') +
      '<table><tr><th>时间</th><th>内容</th><th>地点</th></tr><tr><td>14:00</td><td>集合、领取工具</td><td>园区南门</td></tr><tr><td>14:20</td><td>分组清洁</td><td>河道两岸</td></tr><tr><td>16:00</td><td>交流与合影</td><td>党群服务中心</td></tr></table>',
    files: [{ origin: '/storage/document/活动分组名单.pdf' }, { origin: cover('news-2-map') }],
  },
  {
    id: 'news-pictures',
    title: '“我身边的四季”职工摄影作品二百幅',
    pictureType: 'NORMAL_3',
    coverPicture: [1, 2, 3].map((number) => cover(`season-${number}`)).join(','),
    origin: '工会摄影小组',
    txt:
      paragraph('二百幅作品来自六十一位职工，按拍摄时间排列。点开图片可以查看大图。') +
      Array.from({ length: 200 }, (_, place) => `${picture(`season-${place + 1}`)}<p>作品${place + 1}</p>`).join(''),
  },
  {
    id: 'news-3',
    title: '基层党建工作经验选编（三）',
    pictureType: '',
    author: '澄川集团党委组织部编写组',
    txt: paragraph('本期选编六个支部的做法，按照“遇到什么问题、怎样想办法、效果如何”的顺序编排，便于对照使用。'),
    files: [{ origin: '/storage/document/基层党建工作经验选编（三）.doc' }],
  },
  {
    id: 'news-4',
    title: '支部书记谈：怎样把组织生活开得有内容、有质量',
    pictureType: 'SINGLE',
    origin: '澄川党建',
    txt: paragraph('会前多听，会上多问，会后多跑。内容从哪里来？从大家最近的难处里来。') + picture('news-4'),
  },
  {
    id: 'news-5',
    title: '澄江市举办基层党务工作者技能交流会，二十四个支部展示工作案例',
    pictureType: 'BIG_1',
    origin: '澄川党建',
    txt:
      picture('news-5') +
      paragraph('交流会设案例讲述、现场答疑和实操演练三个环节，参会人员可以把案例资料带回支部参考。'),
  },
  {
    id: 'news-6',
    title: '青年党员走进车间：一堂在机床边上的微党课',
    pictureType: 'NORMAL_3',
    coverPicture: [cover('news-6'), cover('news-6-b'), cover('news-6-c')].join(','),
    origin: '员工投稿',
    txt: paragraph('没有讲台，也没有话筒，一台停机检修的机床就是教具。') + picture('news-6') + picture('news-6-b'),
  },
  {
    id: 'news-video',
    title: '园区一分钟：从日出到夜班',
    pictureType: 'VIDEO_THUMBNAIL',
    contentType: videoType,
    files: [{ origin: '/storage/video/sample.webm', duration: 10, filePicture: cover('news-video') }],
    origin: '员工投稿',
  },
  {
    id: 'news-link',
    title: '网上办事大厅使用说明（外部网页）',
    pictureType: 'SINGLE',
    contentType: linkType,
    externalUrl: '/wap/content/information/detail/zx-sq-2',
    origin: '社区工作站',
  },
  {
    id: 'news-table',
    title: '第三季度志愿服务时长统计表',
    pictureType: '',
    origin: '志愿服务队',
    txt: JSON.stringify({ 第一支部: '64人次，192小时', 第二支部: '51人次，147小时', 合计: '115人次，339小时' }),
  },
  {
    id: 'news-withdrawn',
    title: '国庆假期便民服务点开放时间（已更新）',
    pictureType: '',
    origin: '社区工作站',
    withdrawn: true,
  },
  {
    id: 'news-quiet',
    title: '关于调整阅览室座位预约办法的说明',
    pictureType: '',
    author: '工会图书室',
    canDiscuss: false,
    share: false,
    txt: paragraph('自下周一起，每人每天可预约一个座位，签到后保留三小时。'),
  },
  {
    id: 'news-unsafe',
    title: '转载文章排版检查：<b>外来内容</b>只显示文字',
    pictureType: '',
    origin: '<i>外部</i>',
    // Whatever of this runs leaves a mark.
    txt: `<p onclick="parent.postMessage('ran','*')">第一段文字。</p><script>parent.postMessage('ran','*')</script>
<img src="x" onerror="parent.postMessage('ran','*')"><iframe src="/wap/content/information/detail/news-1"></iframe>
<svg onload="parent.postMessage('ran','*')"></svg><a href="javascript:parent.postMessage('ran','*')">第二段文字</a>
<form action="/api"><button formaction="javascript:parent.postMessage('ran','*')">第三段文字</button></form>`,
  },
];
