/*
 * Checks where commentTargets leads for each kind of comment, in two tables: one for content that
 * can still be opened and one for content that is gone. Small builders supply a complete record
 * and the expected steps, so a row states only what matters to it.
 */
import type { MyCommentRecord } from './api';
import { commentTargets, type Target } from './commentTargets';

/**
 * The defaults describe content that still exists; more is spread last and can therefore blank a
 * field, even with undefined.
 */
const comment = (type: string, more: Partial<MyCommentRecord> = {}): MyCommentRecord => ({
  type,
  contentId: '7',
  discussedAt: 0,
  sourceTitle: '标题',
  ...more,
});
const thread = (title: string): Target => ({ name: 'CommentList', params: { title, id: '7', type: 'cms' } });
const news = (params: object): Target => ({ name: 'News', params });
const course: Target = { name: 'CMSDiscussPage', params: { title: '评论', id: '7', type: 'course' } };
const series: Target = { name: 'LearnVideos', params: { id: '9', title: '标题' } };

// Columns are name, record, expected thread and expected source; undefined means that a tap does
// nothing.
test.each([
  ['a course', comment('COURSE'), course, { name: 'CourseDetail', params: { id: '7' } }],
  ['news', comment('ZX'), thread('评论列表'), news({ id: '7', title: '标题', showWatermark: true })],
  [
    'an article without title',
    comment('BWCX', { sourceTitle: undefined }),
    thread('评论列表'),
    news({ id: '7', title: '' }),
  ],
  ['a VR item', comment('VR', { contentUrl: 'https://vr' }), thread('评论列表'), news({ url: 'https://vr' })],
  ['a VR item without page', comment('VR', { contentUrl: '' }), thread('评论列表'), undefined],
  ['a lesson', comment('SP', { parentId: '9' }), thread('评论'), series],
  ['an open affair', comment('SWGK'), undefined, undefined],
])('%s', (_name, record, expectedThread, expectedSource) => {
  expect(commentTargets(record)).toEqual({ thread: expectedThread, source: expectedSource });
});

// Both parts must give the same message. SWGK has no text of its own and falls back to the one for
// videos.
test.each([
  [comment('SP', { parentId: '' }), '该视频不存在'],
  [comment('SP', { publishing: false }), '该视频已不存在'],
  [comment('COURSE', { contentId: '' }), '该视频已不存在'],
  [comment('SWGK', { publishing: false }), '该视频已不存在'],
  [comment('ZX', { publishing: false }), '该资讯已不存在'],
  [comment('BWCX', { contentId: undefined }), '该资讯已不存在'],
  [comment('VR', { publishing: false }), '该VR已不存在'],
])('what is gone only says so: %j', (record, message) => {
  expect(commentTargets(record)).toEqual({ thread: { message }, source: { message } });
});
