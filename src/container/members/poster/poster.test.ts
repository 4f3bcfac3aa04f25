/*
 * Checks the choice of heading and figure by their file names, for known types as well as for
 * input that falls back.
 */
import { posterPictures } from './posterPictures';

/**
 * Relies on each picture's JSON holding its file path, of which the bare name is kept.
 */
const named = (type: string, gender?: string, member?: number) =>
  posterPictures(type, gender, member).map((picture) => /([^/]+)\.png/.exec(JSON.stringify(picture))?.[1]);

// The last two rows have an unknown type and an unknown gender; both get the usual member pictures
// although `member` is 2.
test.each([
  ['学习型', '女', 0, 'xxx_dy_title_icon', 'xxx_woman_icon'],
  ['奋斗型', undefined, undefined, 'fdx_dy_title_icon', 'fdx_man_icon'],
  ['服务型', '男', 1, 'fwx_ybdy_title_icon', 'fwx_man_icon'],
  ['法制型', '女', 2, 'fzx_jjqn_title_icon', 'fzx_woman_icon1'],
  ['理想型', '女', 2, 'llx_dy_title_icon', 'llx_man_icon'],
  ['学习型', '未知', 2, 'llx_dy_title_icon', 'llx_man_icon'],
])('a poster of %s, %s, %s', (type, gender, member, heading, figure) => {
  expect(named(type, gender, member)).toEqual([heading, figure]);
});
