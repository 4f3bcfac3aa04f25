/*
 * Serves study statistics at three levels: branches compared, the members of one branch, and the
 * compulsory courses of one member. Branches with their learners are made up once per world by
 * seed and then only read. Each figure goes through coursesOf, which prefers the live study
 * records for people with an account, and mean turns the percents into one number.
 */
import type {
  BranchFigures,
  BranchProgress,
  CourseProgress,
  MemberFigures,
  MemberProgress,
  WithPage,
} from '../../src/container/study/statistics/api';
import { page, type Page } from '../core/paging';
import { people } from '../core/people';
import { find, Refusal, type Routes } from '../core/routes';
import { at, seed, type World } from '../core/world';
import { courses } from './catalogue';
import { recordOf } from './records';

/**
 * The progress has one entry per compulsory course and is matched with the courses by index, so
 * both must keep the same order.
 */
interface Learner {
  id: string;
  name: string;
  type: 'MEMBER' | 'ACTIVIST';
  joinStudy: boolean;
  /** Percent of each compulsory course, in their order. */
  progress: number[];
}

interface Branch {
  id: string;
  name: string;
  learners: Learner[];
}

const towns = '城东 城西 城南 城北 望江 青石 云杉 学院 开发区'.split(' ');
const offices = ['客户服务中心党支部', '营业部党支部', '项目部党支部'];

const compulsory = (world: World) => courses(world).filter(({ required }) => required);

/** The branches of the customer with its own people, and others of its subsidiaries, which appear nowhere else. */
const branches = seed('study statistics', (world, random): Branch[] => {
  const { orgs, all } = people(world);
  // A learner finishes a course with the chance given by zeal; otherwise the percent is a multiple
  // of ten from 0 to 90. The same zeal for a whole branch makes branches differ from each other.
  const learner = (id: string, name: string, type: Learner['type'], zeal: number): Learner => ({
    id,
    name,
    type,
    joinStudy: random.chance(0.93),
    progress: compulsory(world).map(() => (random.chance(zeal) ? 100 : random.int(0, 9) * 10)),
  });
  const own = orgs
    .filter(({ branch }) => branch)
    .map(({ id, orgName }): Branch => {
      // At least 0.4 here, while the other branches below have no such floor.
      const zeal = 0.4 + 0.6 * random.next();
      const learners = all
        .filter(({ orgId }) => orgId === id)
        .map((person) =>
          learner(person.id, person.userName!, person.type === 'ACTIVIST' ? 'ACTIVIST' : 'MEMBER', zeal),
        );
      return { id, name: orgName, learners };
    });
  const others = towns.flatMap((town, row) =>
    offices.map((office, column): Branch => {
      // Numbers run on across the rows: the third town's second office has row 2 and column 1, so
      // 2 * 3 + 1 + 1 = 8. Nine towns with three offices end at 27.
      const id = `branch-${row * offices.length + column + 1}`;
      const zeal = random.next();
      const isNew = id === 'branch-27'; // nobody has come yet
      // These learners borrow names from real entries but get ids of their own, so coursesOf finds
      // no account for them and uses the made-up progress.
      const learners = random
        .some(all, isNew ? 0 : random.int(6, 34))
        .map((person, place) =>
          learner(`${id}-${place + 1}`, person.userName!, random.chance(0.15) ? 'ACTIVIST' : 'MEMBER', zeal),
        );
      return { id, name: town + office, learners };
    }),
  );
  return [...own, ...others];
});

/** Percent of each compulsory course; the sample accounts' own records say it better. */
function coursesOf(world: World, { id, progress }: Learner): number[] {
  // Only people with a password count as accounts. Their records are read at each request, so
  // newly reported progress shows at once.
  const account = people(world).all.find((person) => person.id === id && person.password);
  if (!account) return progress;
  // A course that the person has not taken up counts as 0.
  return compulsory(world).map((course) => Number(recordOf(world, account, course.id)?.schedule ?? 0));
}

/**
 * An empty list gives NaN, as 0 / 0, so callers must rule that out first.
 */
const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

export function studyStatistics({ get }: Routes): void {
  const path = '/api/interactive/learnMystudy';

  get<Page<BranchProgress>>(`${path}/partyCase`, ({ world, query }) => {
    const list = branches(world)
      .filter(({ name }) => name.includes(query('name')))
      .map(({ id, name, learners }): BranchProgress => {
        const joined = learners.filter(({ joinStudy }) => joinStudy);
        // Only those who joined count: means of 100 and 50 make 75. A branch where nobody joined
        // has no number and is sorted as if it had 0.
        return { id, name, number: joined.length ? mean(joined.map((one) => mean(coursesOf(world, one)))) : undefined };
      })
      .sort((one, other) => (other.number ?? 0) - (one.number ?? 0));
    // this path calls the size of a page "pages"
    return page(list, { query: (field) => (field === 'size' ? query('pages') : query(field)) });
  });

  get<WithPage<BranchFigures, MemberProgress>>(`${path}/branchMember`, (call) => {
    const { world, query } = call;
    // Below 2.0.0 activists are left out of the rows, and the fields about them are left out of
    // the reply.
    const isNew = world.reaches('2.0.0');
    const { learners } = find(branches(world), query('orgId'), '支部');
    const seen = learners.filter(({ type }) => isNew || type === 'MEMBER');
    // Those who joined come first, and within both groups the higher percent.
    const rows = seen
      .map((one) => ({ ...one, number: mean(coursesOf(world, one)) }))
      .sort((one, other) => Number(other.joinStudy) - Number(one.joinStudy) || other.number - one.number);
    // Gives how many there are, how many joined and how many of those finished. A mean of 100 is
    // reached only with every course at 100.
    const count = (type: Learner['type']) => {
      const all = rows.filter((one) => one.type === type);
      const joined = all.filter(({ joinStudy }) => joinStudy);
      return [all.length, joined.length, joined.filter(({ number }) => number === 100).length] as const;
    };
    const [total, joinTotal, finishTotal] = count('MEMBER');
    const [acTotal, acJoinTotal, acFinishTotal] = count('ACTIVIST');
    // The figures cover all the rows, whichever page is asked for.
    return {
      total,
      joinTotal,
      finishTotal,
      ...(isNew && { acTotal, acJoinTotal, acFinishTotal }),
      page: page(
        rows.map(({ id, name, number, type, joinStudy }) => ({ id, name, number, ...(isNew && { type, joinStudy }) })),
        call,
      ),
    };
  });

  get<WithPage<MemberFigures, CourseProgress>>(`${path}/branchStudy`, (call) => {
    const { world, query } = call;
    const learner = branches(world)
      .flatMap(({ learners }) => learners)
      .find(({ id }) => id === query('userId'));
    if (!learner) throw new Refusal('用户不存在');
    // Who has not joined gets an empty list, and with it no rows and zeros in both figures.
    const progress = learner.joinStudy ? coursesOf(world, learner) : [];
    // The cut to the length of progress keeps progress[place] defined. The times lie 40 days
    // apart: 12 days back for the first course, 52 for the second.
    const rows = compulsory(world)
      .slice(0, progress.length)
      .map(({ name }, place) => ({ name, number: progress[place]!, createdTime: at(-40 * place - 12, '14:05') }));
    return {
      total: rows.length,
      finish: rows.filter(({ number }) => number === 100).length,
      page: page(rows, call),
    };
  });
}
