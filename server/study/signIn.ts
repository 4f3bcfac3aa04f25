/*
 * Lets a user sign in for study once a day by answering the question of the day, and reports the
 * sign-in so far. The number of the current day selects the question and is part of its id. A map
 * per world holds one entry per user; signing in replaces that entry, and signInOf reads it and
 * adds whether it is from today. Points for a right answer come from the credit module.
 */
import type { StudySignInRecord } from '../../src/container/study/signIn/api';
import { people, type Person, type Role } from '../core/people';
import { need, Refusal, type Routes } from '../core/routes';
import { at, day, seed, type World } from '../core/world';
import { earn, totals } from '../mine/credit';

/** Signing in for study: on how many days, and the latest one's answer with the points that it brought. */
interface SignIns {
  allDay: number;
  latest: number;
  answer: string;
  points: number;
}

type Question = [qtype: string, title: string, answer: string, ...choices: string[]];

/** One for each day, in turn. The last choice alone is always wrong. */
const questions: Question[] = [
  ['SINGLE_CHOICE', '党支部党员大会一般多久召开一次？', 'B', '每月一次', '每季度一次', '每半年一次', '每年一次'],
  ['TRUE_OR_FALSE', '党员应当按期交纳党费。', 'T'],
  [
    'MULTIPLE_CHOICE',
    '“三会一课”中的“三会”包括哪些？',
    'ABC',
    '支部党员大会',
    '支部委员会会议',
    '党小组会',
    '职工代表大会',
  ],
  ['SINGLE_CHOICE', '预备党员的预备期为多长时间？', 'B', '半年', '一年', '两年', '三年'],
  [
    'MULTIPLE_CHOICE',
    '入户走访之前，下面哪些准备能让走访更有成效？',
    'AC',
    '提前打电话约好时间',
    '把调查表先替对方填好',
    '了解这户人家上次反映的问题办得怎么样了',
    '带上尽可能多的同事',
  ],
  ['TRUE_OR_FALSE', '党小组会一般每月召开一次。', 'T'],
  [
    'SINGLE_CHOICE',
    '党课应当由谁来讲？',
    'C',
    '只能由上级领导讲',
    '只能由党校教师讲',
    '书记、委员和普通党员都可以讲',
    '不需要有人讲',
  ],
];

/**
 * Taken at a fixed hour, so the number stays the same throughout a day and goes up with the next.
 */
const today = (): number => Math.floor(at(0, '12:00') / day);

const signIns = seed('sign-ins', (world) => {
  // The second number is the day of the latest sign-in, counted from today. So the admin has
  // answered today's question rightly and the activist wrongly, while the member and the secretary
  // have yet to sign in.
  const days: Record<Role, [allDay: number, days: number, points: number]> = {
    member: [12, -1, 1],
    secretary: [186, -2, 1],
    admin: [73, 0, 1],
    activist: [31, 0, 0],
  };
  const [qtype, , right, ...choices] = questions[today() % questions.length]!;
  // With four choices this is "D". For true or false it is "F", so such questions in the list must
  // have "T" as their answer.
  const wrong = qtype === 'TRUE_OR_FALSE' ? 'F' : 'ABCDEF'[choices.length - 1]!;
  return new Map(
    people(world).all.map(({ id, role }): [string, SignIns] => {
      const [allDay, ago, points] = days[role];
      return [id, { allDay, latest: at(ago, '07:42'), answer: points ? right : wrong, points }];
    }),
  );
});

/** How often a user signed in, and today's answer with its points if there is one. */
export function signInOf(world: World, user: Person): SignIns & { isToday: boolean } {
  // Somebody without an entry gets zeros, and a latest of 0 can never count as today.
  const own = signIns(world).get(user.id) ?? { allDay: 0, latest: 0, answer: '', points: 0 };
  return { ...own, isToday: own.latest >= at(0, '00:00') };
}

export function studySignIn({ get, post }: Routes): void {
  const ofToday = () => {
    // Day 20000 gives 20000 % 7 = 1, the second question, under the id question-20000.
    const place = today();
    const [qtype, title, right, ...choices] = questions[place % questions.length]!;
    return { id: `question-${place}`, qtype, title, right, choices };
  };

  // The right answer and the result go out only after today's sign-in; before that the reply holds
  // just the question and the counts.
  get<StudySignInRecord>('/api/main/learnSignin/get', ({ world, user }) => {
    const { id, qtype, title, right, choices } = ofToday();
    const { allDay, latest, answer, points, isToday } = signInOf(world, user);
    return {
      question: {
        id,
        qtype,
        content: {
          title,
          choices: Object.fromEntries(choices.map((text, place) => ['ABCDEF'[place]!, text])),
          ...(isToday && { answer: right }),
        },
      },
      credit: totals(world).get(user.id) ?? 0,
      signCount: allDay,
      latestSignin: latest,
      alreadySignin: isToday,
      ...(isToday && { answer, result: points > 0 }),
    };
  });

  post('/api/main/learnSignin/signin', ({ world, user, body }) => {
    const { answer, questionId } = need(body, 'answer', 'questionId');
    const { id, right } = ofToday();
    const { allDay, isToday } = signInOf(world, user);
    if (isToday) throw new Refusal('今日已签到');
    // An id from an earlier day no longer matches, so a page left open overnight cannot answer
    // yesterday's question.
    if (questionId !== id) throw new Refusal('题目已更新，请重新进入');
    // Reached only after both checks, so points are earned once a day at most. The letters must
    // match exactly: "CA" is not "AC". A wrong answer still uses up the day.
    const points = answer === right ? earn(world, user, 'sign') : 0;
    signIns(world).set(user.id, { allDay: allDay + 1, latest: Date.now(), answer, points });
  });
}
