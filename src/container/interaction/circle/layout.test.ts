/*
 * Checks, with tables of worked cases, how texts are cut at topics and how large pictures and
 * films are drawn.
 */
import { gridOf, videoSize } from './mediaSize';
import { splitTopics, topicName } from './splitTopics';

test.each([
  ['今天#读书#和#跑步#。', ['今天', '#读书#', '和', '#跑步#', '。']],
  ['#读书#开始', ['#读书#', '开始']],
  ['1#楼', ['1#楼']],
  ['一#行\n两#行', ['一#行\n两#行']],
  ['##', ['##']],
  ['', []],
])('cuts %j at its topics', (message, parts) => {
  const segments = splitTopics(message);
  expect(segments.map(({ text }) => text)).toEqual(parts);
  expect(segments.filter(({ isTopic }) => isTopic).map(({ text }) => topicName(text))).toEqual(
    parts.filter((part) => /^#.+#$/.test(part)).map((part) => part.slice(1, -1)),
  );
});

// Five pictures on 375 points: (375 - 80 - 16) / 3 is 93, capped at 91, so the width is 3 * 91 + 2
// * 8 = 289.
test.each([
  [1, 375, 200, 200],
  [2, 375, 91, 190],
  [3, 374, 80, 256],
  [4, 375, 91, 190],
  [5, 375, 91, 289],
  [9, 375, 91, 289],
  [9, 320, 74, 238],
])('%i pictures on a window of %i points', (count, window, cell, width) => {
  expect(gridOf(count, window)).toEqual({ cell, gap: 8, width });
});

test.each([
  [1920, 1080, 213, 120],
  [1080, 1080, 120, 120],
  [3000, 1000, 283, 120],
  [1080, 1920, 113, 200],
  [400, 2000, 60, 200],
  [undefined, 1000, 200, 200],
])('a film of %s by %s', (width, height, shownWidth, shownHeight) => {
  const size = videoSize({ width, height }, 375);
  expect([Math.round(size.width), size.height]).toEqual([shownWidth, shownHeight]);
});
