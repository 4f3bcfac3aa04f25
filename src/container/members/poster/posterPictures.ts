/*
 * Chooses the two pictures of a poster from a fixed table. The type picks a set, membership picks
 * the heading in it, and gender together with membership picks the figure. Input that the table
 * can't serve gets one usual pair, so a caller always has something to draw.
 */
import type { ImageSourcePropType } from 'react-native';

/**
 * The places in these tuples are indexes for `posterPictures`; a changed order would show the
 * wrong picture without a type error.
 */
interface Pictures {
  /** Of party members, probationary members and activists. */
  headings: [ImageSourcePropType, ImageSourcePropType, ImageSourcePropType];
  /** Of members, and of activists. */
  man: [ImageSourcePropType, ImageSourcePropType];
  /**
   * Same order as `man`, since both are read with one index.
   */
  woman: [ImageSourcePropType, ImageSourcePropType];
}

/**
 * Keyed by the type as it stands in the poster's data. The paths are written out because the
 * bundler resolves `require` only from literal strings. `undefined` in the value type makes
 * readers allow for types that aren't listed.
 */
const pictures: Record<string, Pictures | undefined> = {
  理论型: {
    headings: [
      require('~/images/DJPortrait/llx_dy_title_icon.png'),
      require('~/images/DJPortrait/llx_ybdy_title_icon.png'),
      require('~/images/DJPortrait/llx_jjqn_title_icon.png'),
    ],
    man: [require('~/images/DJPortrait/llx_man_icon.png'), require('~/images/DJPortrait/llx_man_icon1.png')],
    woman: [require('~/images/DJPortrait/llx_woman_icon.png'), require('~/images/DJPortrait/llx_woman_icon1.png')],
  },
  创新型: {
    headings: [
      require('~/images/DJPortrait/cxx_dy_title_icon.png'),
      require('~/images/DJPortrait/cxx_ybdy_title_icon.png'),
      require('~/images/DJPortrait/cxx_jjqn_title_icon.png'),
    ],
    man: [require('~/images/DJPortrait/cxx_man_icon.png'), require('~/images/DJPortrait/cxx_man_icon1.png')],
    woman: [require('~/images/DJPortrait/cxx_woman_icon.png'), require('~/images/DJPortrait/cxx_woman_icon1.png')],
  },
  原则型: {
    headings: [
      require('~/images/DJPortrait/yzx_dy_title_icon.png'),
      require('~/images/DJPortrait/yzx_ybdy_title_icon.png'),
      require('~/images/DJPortrait/yzx_jjqn_title_icon.png'),
    ],
    man: [require('~/images/DJPortrait/yzx_man_icon.png'), require('~/images/DJPortrait/yzx_man_icon1.png')],
    woman: [require('~/images/DJPortrait/yzx_woman_icon.png'), require('~/images/DJPortrait/yzx_woman_icon1.png')],
  },
  奋斗型: {
    headings: [
      require('~/images/DJPortrait/fdx_dy_title_icon.png'),
      require('~/images/DJPortrait/fdx_ybdy_title_icon.png'),
      require('~/images/DJPortrait/fdx_jjqn_title_icon.png'),
    ],
    man: [require('~/images/DJPortrait/fdx_man_icon.png'), require('~/images/DJPortrait/fdx_man_icon1.png')],
    woman: [require('~/images/DJPortrait/fdx_woman_icon.png'), require('~/images/DJPortrait/fdx_woman_icon1.png')],
  },
  务实型: {
    headings: [
      require('~/images/DJPortrait/wsx_dy_title_icon.png'),
      require('~/images/DJPortrait/wsx_ybdy_title_icon.png'),
      require('~/images/DJPortrait/wsx_jjqn_title_icon.png'),
    ],
    man: [require('~/images/DJPortrait/wsx_man_icon.png'), require('~/images/DJPortrait/wsx_man_icon1.png')],
    woman: [require('~/images/DJPortrait/wsx_woman_icon.png'), require('~/images/DJPortrait/wsx_woman_icon1.png')],
  },
  学习型: {
    headings: [
      require('~/images/DJPortrait/xxx_dy_title_icon.png'),
      require('~/images/DJPortrait/xxx_ybdy_title_icon.png'),
      require('~/images/DJPortrait/xxx_jjqn_title_icon.png'),
    ],
    man: [require('~/images/DJPortrait/xxx_man_icon.png'), require('~/images/DJPortrait/xxx_man_icon1.png')],
    woman: [require('~/images/DJPortrait/xxx_woman_icon.png'), require('~/images/DJPortrait/xxx_woman_icon1.png')],
  },
  法制型: {
    headings: [
      require('~/images/DJPortrait/fzx_dy_title_icon.png'),
      require('~/images/DJPortrait/fzx_ybdy_title_icon.png'),
      require('~/images/DJPortrait/fzx_jjqn_title_icon.png'),
    ],
    man: [require('~/images/DJPortrait/fzx_man_icon.png'), require('~/images/DJPortrait/fzx_man_icon1.png')],
    woman: [require('~/images/DJPortrait/fzx_woman_icon.png'), require('~/images/DJPortrait/fzx_woman_icon1.png')],
  },
  服务型: {
    headings: [
      require('~/images/DJPortrait/fwx_dy_title_icon.png'),
      require('~/images/DJPortrait/fwx_ybdy_title_icon.png'),
      require('~/images/DJPortrait/fwx_jjqn_title_icon.png'),
    ],
    man: [require('~/images/DJPortrait/fwx_man_icon.png'), require('~/images/DJPortrait/fwx_man_icon1.png')],
    woman: [require('~/images/DJPortrait/fwx_woman_icon.png'), require('~/images/DJPortrait/fwx_woman_icon1.png')],
  },
};
/**
 * The `!` holds as long as this key stays in the table; without it the fallback below would fail.
 */
const usual = pictures['理论型']!;

/** The heading and the figure of a poster. `member`: 0 a party member, 1 a probationary one, else an activist. */
export function posterPictures(type: string, gender = '男', member = 0): [ImageSourcePropType, ImageSourcePropType] {
  // Undefined for a type outside the table, such as "noData".
  const own = pictures[type];
  // The fallback leaves `member` out of account: 学习型 with gender 未知 and member 2 gets the first
  // heading and the first man of 理论型. The default gender covers only undefined, so null or an
  // empty string ends here too.
  if (!own || !['男', '女'].includes(gender)) return [usual.headings[0], usual.man[0]];
  // Any number but 0 and 1 counts as an activist, which also keeps the index below within the
  // three headings.
  const isMember = member === 0 || member === 1;
  // Probationary members have a heading of their own but share the figure of full members: 服务型, 男,
  // 1 gives `headings[1]` and `man[0]`. For 法制型, 女, 2 it is `headings[2]` and `woman[1]`.
  return [own.headings[isMember ? member : 2], own[gender === '女' ? 'woman' : 'man'][isMember ? 0 : 1]];
}
