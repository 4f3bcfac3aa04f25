import type { CmsChannel } from '../../src/container/information/news/api';
import type { ContentRow, CourseRow } from '../../src/container/study/cards';
import type { ContentKind, StudyRow, TopicChannel } from '../../src/container/study/feed/api';
import { page, type Page } from '../core/paging';
import type { Routes } from '../core/routes';
import type { World } from '../core/world';
import { knowSources } from '../mine/myComments';
import { books, courses, series, studyContents, vrItems, type Course, type StudyContent } from './catalogue';

/** In the order of the feed's rows; the names are the customer's own. */
const channels = (world: World): CmsChannel[] => {
  const rows = [
    ['wk', '微课', ''],
    ['yz', '原著', '电子书'],
    ['sp', '视频', '学习视频'],
    ['vr', 'VR', 'VR展馆'],
  ];
  if (!world.reaches('2.0.0')) rows.reverse();
  return rows.map(([path, name, alias]) => ({ id: `channel-${path}`, path: path!, name: name!, alias }));
};

const topics: TopicChannel[] = ['一封家书里的坚守', '重走长征路', '先锋人物'].map((title, place) => ({
  id: `bwcx-${place + 1}`,
  title,
  channelCode: `bwcx-${place + 1}`,
  coverPicture: `/storage/picture/topic-${place + 1}.jpg`,
}));

const courseRow = ({ parts: _parts, description: _description, likeCount: _likes, ...row }: Course): CourseRow => row;
const contentRow = ({ parts: _parts, files: _files, likeCount: _likes, ...row }: StudyContent): ContentRow => row;

/** Some of every kind. */
export function recommended(world: World): StudyRow[] {
  const [first, second, third, fourth] = [books(world), courses(world), series(world), vrItems(world)];
  return [first[1]!, second[1]!, first[6]!, third[0]!, fourth[0]!, second[20]!, first[26]!, third[8]!].map((item) =>
    'name' in item ? courseRow(item) : contentRow(item),
  );
}

function sourceOf(world: World, contentId: string) {
  const course = courses(world).find(({ id }) => id === contentId);
  if (course) {
    const about = { sourceTitle: course.name, sourcePicture: course.picture, publishing: !course.withdrawn };
    return { contentId, type: 'COURSE', typeName: '微课', ...about };
  }
  const content = studyContents(world).find(
    ({ id, parts }) => id === contentId || parts.some((part) => part.id === contentId),
  );
  if (!content) return undefined;
  const {
    id,
    channelCode,
    channelName,
    title: sourceTitle,
    coverPicture: sourcePicture,
    externalUrl,
    withdrawn,
  } = content;
  return {
    contentId,
    type: channelCode!.toUpperCase(),
    typeName: channelName!,
    sourceTitle,
    sourcePicture,
    parentId: id,
    contentUrl: externalUrl ?? undefined,
    publishing: !withdrawn,
  };
}

export function studyFeed({ get, open }: Routes): void {
  knowSources('study', sourceOf);

  get<CmsChannel[]>('/api/cms/channel/xx', ({ world }) => channels(world));
  get<TopicChannel[]>('/api/cms/channel/xx/bwcx', () => topics);
  get<Page<CourseRow>>('/api/course/list', (call) => page(courses(call.world).map(courseRow), call));

  const lists = { yz: books, vr: vrItems, sp: series };
  get<Page<ContentRow>>('/api/cms/content/:channel{yz|vr|sp}', (call) => {
    const { world, param } = call;
    const rows = lists[param('channel') as ContentKind](world).map(contentRow);
    return page(rows, call);
  });

  /** A place to look around in, by dragging. */
  open.get('/wap/panorama/:id', ({ world, param, address, c }) => {
    const title = vrItems(world).find(({ id }) => id === param('id'))?.title ?? 'VR';
    const views = [1, 2, 3].map(
      (place) => `<img src="${address}/storage/picture/${param('id')}-${place}.jpg" alt="" draggable="false">`,
    );
    return c.html(`<!doctype html><html lang="zh-CN"><meta charset="utf-8"><title>${title}</title>
<meta name="viewport" content="width=device-width"><style>body{margin:0;background:#000}main{display:flex;height:100vh;overflow-x:auto}
img{height:100%}p{position:fixed;bottom:16px;width:100%;margin:0;color:#fff;font:15px sans-serif;text-align:center}</style>
<main onpointermove="if(event.buttons&&event.pointerType==='mouse')scrollLeft-=event.movementX">${views.join('')}</main><p>左右拖动，环顾四周</p></html>`);
  });
}
