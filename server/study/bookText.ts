/*
 * Makes up filler text for books from fixed phrase lists. Sentences are joined from randomly
 * picked phrases and gathered into paragraphs until a wanted length is reached, while chapter
 * headings follow from their position alone. All chance comes from the Random passed in, so the
 * caller decides whether a text can be repeated.
 */
import type { Random } from '../core/random';

const whens = [
  '天刚亮',
  '吃过早饭',
  '上午九点',
  '午休的时候',
  '傍晚收工以后',
  '雨停之后',
  '周末的下午',
  '散会以后',
  '夜班交接时',
  '入冬的头一天',
  '赶集那天',
  '第二天一早',
];
const whos = [
  '老周',
  '小林',
  '陈师傅',
  '会计宋敏',
  '支部书记李长河',
  '门卫吴叔',
  '技术员小赵',
  '王大姐',
  '退休教师方老师',
  '送信的阿明',
  '卖豆腐的秋嫂',
  '班长罗平',
];
const deeds = [
  '沿着河堤走了一圈，把松动的石板一块一块记下来',
  '推开活动室的门，先把昨天没收好的椅子摆整齐',
  '挨家敲门，说明停水的时间和原因',
  '把上个月的账目重新核对了一遍，连几角钱的零头也没有放过',
  '带着两个年轻人去看新修的水管',
  '在黑板上写下三个问题，请大家一个一个地说',
  '给住在六楼的老人送去一袋米，又顺手修好了楼道里的灯',
  '蹲在田埂上，看了很久刚出土的苗',
  '把一张旧照片翻过来，背面的字迹已经很淡了',
  '守在机器旁边，听它转动的声音有没有变化',
  '骑车去了一趟镇上，回来时车筐里多了几本书',
  '召集大家开了一个短会，只用了二十分钟',
];
const sayings = [
  '事情不怕小，就怕没有人管',
  '先把人听明白，再把话说清楚',
  '这条路我走了三十年，闭着眼睛也知道哪里有坑',
  '答应过的日子不能改，改了一次，下次就没有人信了',
  '账要算给大家看，看得懂才叫公开',
  '手艺是练出来的，也是等出来的',
  '你们年轻人办法多，我们老人记性好，合在一起正好',
  '不着急，水总会流到低处去',
  '问题写在纸上，就已经解决了一半',
  '明天再来一趟吧，他总有在家的时候',
];
const views = [
  '巷子很窄，两边的墙上爬满了青藤',
  '江面上起了雾，对岸的灯一盏一盏地亮起来',
  '风从北边吹来，带着新翻泥土的气味',
  '院子里的桂花开了，香气一直飘到街口',
  '远处传来火车的汽笛声，很长，很稳',
  '雪下了一夜，屋顶和草垛都白了',
  '太阳落到厂房后面，烟囱的影子拉得很长',
  '屋里的炉子烧得正旺，水壶轻轻地响着',
  '桥头的老槐树又长高了一截',
  '孩子们放学了，笑声从坡上一路滚下来',
];
const thoughts = [
  '谁也没有多说什么，可是大家心里都有了数',
  '后来的许多变化，都是从这一天开始的',
  '他想了想，又在本子上添了一行字',
  '这件事过去很多年了，提起来的人还是会笑',
  '名单贴出来以后，报名的人比想象的多',
  '一个办法行不行，要到最忙的那几天才看得出来',
  '原来最难的不是动手，而是坐下来商量',
  '从前要跑三趟的事，如今一趟就能办完',
  '到了年底，本子已经写满了四册',
  '日子就这样一天一天地过去，不快，也不慢',
];

function sentence(random: Random): string {
  const who = random.pick(whos);
  // Picks among functions, not finished strings, so only the chosen form draws further phrases.
  // Building all four first would use up extra random draws and change every later sentence.
  return random.pick([
    () => `${random.pick(whens)}，${who}${random.pick(deeds)}。`,
    () => `${who}说：“${random.pick(sayings)}。”`,
    () => `${random.pick(views)}。`,
    () => `${random.pick(thoughts)}。`,
  ])();
}

/** Paragraphs of a story, together at least as long as asked for. */
export function story(random: Random, length: number): string[] {
  const paragraphs: string[] = [];
  // Counts characters, not sentences. The last paragraph is kept whole, so the text may run over;
  // a length of 0 gives no paragraphs.
  for (let written = 0; written < length; written += paragraphs.at(-1)!.length) {
    paragraphs.push(Array.from({ length: random.int(3, 7) }, () => sentence(random)).join(''));
  }
  return paragraphs;
}

const first = ['河边', '旧站台', '灯下', '长桥', '北坡', '渡口', '仓库', '老井', '晒谷场', '钟楼', '车间', '小学校'];
const second = ['来信', '约定', '清晨', '账本', '客人', '大雪', '会议', '歌声', '秋天', '钥匙'];

/** So many headings, all different: "第1章 河边的来信". */
export const headings = (count: number): string[] =>
  Array.from({ length: count }, (_, place) => {
    // The added round number shifts the pairing each time the first list starts over: place 12
    // gives (1 + 12) % 10 = 3, "河边的账本". Pairs therefore repeat only after 120 chapters; without
    // the shift it would be 60.
    const about = second[(Math.floor(place / first.length) + place) % second.length];
    return `第${place + 1}章 ${first[place % first.length]}的${about}`;
  });
