/*
 * Builds question papers of a requested length, with right answers and analysis. The written
 * questions of the bank come first, in their order. Once they run out, further ones are derived
 * from their place alone, so the same length yields the same paper again.
 */
import type { PaperQuestion } from '../../src/component/questions/questions';

export interface JudgedQuestion extends PaperQuestion {
  right: string;
}

type Kind = PaperQuestion['qtype'];

/**
 * The choices come last so that a row can have none. They get their letters from "ABCDEF" by
 * position, so the right answer depends on their order and a row can hold six at most.
 */
const bank: [qtype: Kind, title: string, right: string, analysis: string, ...choices: string[]][] = [
  [
    'SINGLE_CHOICE',
    '党支部党员大会一般多久召开一次？',
    'B',
    '党员大会一般每季度召开一次，遇有需要可以随时召开。',
    '每月一次',
    '每季度一次',
    '每半年一次',
    '每年一次',
  ],
  ['TRUE_OR_FALSE', '预备党员有表决权。', 'F', '预备党员没有表决权、选举权和被选举权，其他权利与正式党员相同。'],
  [
    'MULTIPLE_CHOICE',
    '“三会一课”中的“三会”包括哪些？',
    'ABC',
    '“三会”是支部党员大会、支部委员会会议和党小组会，“一课”是党课。',
    '支部党员大会',
    '支部委员会会议',
    '党小组会',
    '职工代表大会',
  ],
  ['COMPLETION', '预备党员的预备期为几年？（只填数字）', '1', '预备期从支部大会通过其为预备党员之日算起，为一年。'],
  [
    'SINGLE_CHOICE',
    '支部委员会会议一般多久召开一次？',
    'A',
    '支部委员会会议一般每月召开一次。',
    '每月一次',
    '每季度一次',
    '每半年一次',
  ],
  [
    'SINGLE_CHOICE',
    '小李出差两周，正好错过支部的主题党日。回来以后，下面哪种做法既不影响手头的工作，又能把这次学习补上，并且让支部知道他已经学过？',
    'C',
    '没能参加的党员应当及时补学，并向党小组说明情况。',
    '等到下一次主题党日再说',
    '请同事代为签到',
    '看会议记录和学习材料，写下体会交给党小组长，有不明白的地方再请教参加过的同志',
    '不用做什么',
  ],
  ['TRUE_OR_FALSE', '党员应当按期交纳党费。', 'T', '这是党员的义务，也是组织观念的体现。'],
  [
    'MULTIPLE_CHOICE',
    '入户走访之前，下面哪些准备能让走访更有成效？',
    'AC',
    '约好时间、了解前情，是对别人的尊重；调查表应当由本人填写。',
    '提前打电话约好时间',
    '把调查表先替对方填好',
    '了解这户人家上次反映的问题办得怎么样了',
    '带上尽可能多的同事',
  ],
  [
    'SINGLE_CHOICE',
    '党课应当由谁来讲？',
    'C',
    '党员领导干部应当定期讲党课，也鼓励普通党员讲。',
    '只能由上级领导讲',
    '只能由党校教师讲',
    '书记、委员和普通党员都可以讲',
  ],
  [
    'COMPLETION',
    '党支部正式党员不足几人的，不设支部委员会？（只填数字）',
    '7',
    '正式党员不足七人的党支部，设一名书记。',
  ],
];

/** Questions that are worked out, for long papers. */
function computed(place: number): (typeof bank)[number] {
  // Stays between 9 and 48: place 12 gives 84 % 40 = 4, hence 13.
  const all = 9 + ((place * 7) % 40);
  // Half, rounded down, moved by -2 to 2, so that both outcomes occur: 6 of 13 at place 12, 10 of
  // 17 at place 24.
  const came = Math.floor(all / 2) + ((place % 5) - 2);
  switch (place % 4) {
    case 0: {
      // Strict, because exactly half is not more than half.
      const enough = came * 2 > all;
      const title = `第${place + 1}号支部有${all}名正式党员，${came}名到会，到会人数超过了半数。`;
      return ['TRUE_OR_FALSE', title, enough ? 'T' : 'F', `${all}名的半数是${all / 2}名。`];
    }
    case 1: {
      const wage = 4000 + place * 50;
      const title = `某党员每月交纳党费的计算基数是${wage}元，比例是1%。他每月应交多少元？（只填数字）`;
      return ['COMPLETION', title, String(wage / 100), `${wage}元的1%是${wage / 100}元。`];
    }
    case 2: {
      const title = `支部计划每月走访${all}户，一个季度一共走访多少户？`;
      const right = all * 3;
      // The right number stands second whatever the numbers are, which is why the answer can be a
      // constant.
      return ['SINGLE_CHOICE', title, 'B', '一个季度有三个月。', `${right - all}户`, `${right}户`, `${right + all}户`];
    }
    default: {
      const title = `活动室能坐${all}人。下面哪些人数坐得下？`;
      // The first and third fit: 46 seats give 43, 48, 46 and 55.
      const numbers = [all - 3, all + 2, all, all + 9].map((count) => `${count}人`);
      return ['MULTIPLE_CHOICE', title, 'AC', `坐得下的不超过${all}人。`, ...numbers];
    }
  }
}

/** So many questions of all kinds, with points that make a hundred. */
export const paperOf = (count: number, hasPoints: boolean): JudgedQuestion[] =>
  Array.from({ length: count }, (_, place) => {
    // The ten rows of the bank serve places 0 to 9; computed() takes over from place 10.
    const [qtype, title, right, analysis, ...choices] = bank[place] ?? computed(place);
    // Without points the score field is left out altogether; with them each question gets an equal
    // share, which can be a fraction.
    return {
      qtype,
      title,
      right,
      analysis,
      refId: `question-${place + 1}`,
      choices: Object.fromEntries(choices.map((text, at) => ['ABCDEF'[at]!, text])),
      ...(hasPoints && { score: 100 / count }),
    };
  });
