/*
 * Pins down how a content item is classified, how addresses are completed and what HTML the
 * reader's page receives. Each case starts from the same minimal record and changes only the
 * fields that it is about.
 */
import { getBaseConfig } from '~/core/environment';
import type { ContentRecord } from './api';
import { articleHtml, kindOf, webAddress } from './article';

const record = (changes: Partial<ContentRecord>): ContentRecord => ({ id: '1', title: '标题', ...changes });
const video = '1e8571bf8366cd7b18537307bb07de0';
const link = '1e8571bf8366cd7b18637307bb07dc0';
const files = [{ origin: '/a"b.mp4', filePicture: '/a.jpg' }];

// Text that parses as JSON wins over the content type, so even "5" makes a table. An unknown type,
// or none, makes an article.
test.each([
  ['article', { txt: '<p>文字</p>', contentType: 'anything' }],
  ['article', {}],
  ['table', { txt: '[["支部"]]', contentType: link }],
  ['table', { txt: '5' }],
  ['video', { contentType: video }],
  ['link', { contentType: link, txt: '' }],
])('%s: %j', (kind, changes) => {
  expect(kindOf(record(changes))).toBe(kind);
});

test.each([
  ['/wap/a', `${getBaseConfig()}/wap/a`],
  [' www.outside.test/page', 'http://www.outside.test/page'],
  ['outside.test:8080/?to=https://a.test', 'http://outside.test:8080/?to=https://a.test'],
  ['//outside.test', 'http://outside.test'],
  ['HTTPS://outside.test', 'HTTPS://outside.test'],
])('%s leads to %s', (url, address) => {
  expect(webAddress(url)).toBe(address);
});

// A name of ten characters stays whole, and the space after it comes from the template; one of
// twelve is cut to ten and gets "... ". The author is set too, which shows that the origin goes
// first.
test.each([
  ['十个字的来源名称正好', '十个字的来源名称正好 '],
  ['十一个字的来源名称太长了', '十一个字的来源名称太... '],
])('byline %s', (origin, shown) => {
  expect(articleHtml(record({ origin, author: '作者' }))).toContain(`>${shown}`);
});

test('what is no HTML is escaped, the text is not', () => {
  const html = articleHtml(record({ title: '<b>1 & 2</b>', author: '<i>x</i>', txt: '<b>粗</b>' }));
  expect(html).toContain('<h2>&#60;b&#62;1 &#38; 2&#60;/b&#62;</h2>');
  expect(html).toContain('&#60;i&#62;x&#60;/i&#62;');
  expect(html).toContain('<b>粗</b>');
});

// The quote in the file's path must come out as &#34;, or it would end the src attribute early.
test('only an article with files has the attachment bar; a video shows its first file', () => {
  expect(articleHtml(record({ txt: '', files }))).toContain('id="fujian"');
  expect(articleHtml(record({ txt: '', files: [] }))).not.toContain('fujian');
  const html = articleHtml(record({ contentType: video, txt: '<p>不显示</p>', files }));
  expect(html).toContain('src="/a&#34;b.mp4" poster="/a.jpg"');
  expect(html).not.toMatch(/fujian|不显示/);
});
