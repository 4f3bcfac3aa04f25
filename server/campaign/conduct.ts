/*
 * Answers how people, departments and companies are rated, from single evaluations seeded per
 * world. No average is stored: `gradeOf` works out a person's grade from his evaluations,
 * `averageOf` builds on it for groups, and the handlers put the results together for each request.
 * Somebody without evaluations has grade 0, which counts as no grade when a group is averaged.
 */
import type {
  ComplaintRecord,
  CompanyGrade,
  EvaluationLevel,
  EvaluationRecord,
  PersonGrade,
  UserEvaluationStats,
} from '../../src/container/campaign/conduct/api';
import { page, type Page } from '../core/paging';
import { people } from '../core/people';
import { find, type Routes } from '../core/routes';
import { at, seed, type World } from '../core/world';
import { within } from '../shared/pickers';

const attitudes = ['SATISFACTION', 'SOMEWHAT_SATISFACTION', 'GENERAL', 'DIS_SATISFACTION'];
const efficiencies = ['HIGH', 'MEDIUM', 'LOW'];
const praise = [
  '办事耐心细致，材料一次讲清，群众跑一趟就办好了。',
  '服务态度好，电话里也讲得很明白。',
  '',
  '主动上门了解困难，提出的建议都有回音。',
];
const blame = [
  '等候时间较长，希望窗口午间能安排人员值守。',
  '电话多次无人接听，问题拖了两周才有答复。',
  '需要的材料没有一次说清，来回跑了三趟。',
];

/** Somebody who is evaluated: everybody of the customer, and the staff of a company with 1,000 people. */
interface Judged {
  id: string;
  name: string;
  logo: string;
  orgId: string;
  company: string;
  evaluations: EvaluationRecord[];
}

/**
 * Serves as company id and as `orgId` of its staff, which lets `levelOf` find them without any
 * department.
 */
const large = 'company-3';
const judged = seed('conduct', (world, random) => {
  const evaluations = (id: string, count: number) =>
    Array.from({ length: count }, (_, place): EvaluationRecord => {
      const grade = random.pick([5, 5, 5, 4, 4, 3, 1]);
      // Attitude and efficiency are derived from the grade so that they fit it. Grades 5, 4, 3 and
      // 1 give attitude positions 0, 1, 2 and 3, the last capped from 4; efficiency positions are
      // 0, 0, 1 and 2. The fifth evaluation gets an attitude outside the known codes.
      return {
        id: `${id}-${place + 1}`,
        grade,
        createdAt: at(-place * 3, '10:24'),
        attitude: place === 4 ? 'UNKNOWN' : attitudes[Math.min(5 - grade, 3)],
        efficiency: efficiencies[Math.floor((5 - grade) / 2)],
        content: random.pick(grade < 4 ? blame : praise),
      };
    });
  const staff = people(world).all.map(({ id, userName, avatar, orgId }, place): Judged => {
    // The first three people are fixed cases: many pages, a single entry and none. `??` is needed
    // for the third, because `||` would replace its 0 with a random count.
    const count = [60, 1, 0][place] ?? random.int(0, 4);
    return { id, name: userName, logo: avatar, orgId, company: 'company-1', evaluations: evaluations(id, count) };
  });
  const others = Array.from({ length: 1000 }, (_, place): Judged => {
    const id = `staff-${place + 1}`;
    // Joins the first character of one staff name to the rest of another.
    const name = `${random.pick(staff).name.slice(0, 1)}${random.pick(staff).name.slice(1)}`;
    // The counts repeat as 0, 1, 2, so every third person has no evaluations.
    return { id, name, logo: '', orgId: large, company: large, evaluations: evaluations(id, place % 3) };
  });
  return [...staff, ...others];
});

const companies = [
  { id: 'company-1', name: '', simpleName: '' },
  { id: 'company-2', name: '澄江水务有限责任公司', simpleName: '澄江水务' },
  { id: large, name: '青石公共交通服务有限责任公司', simpleName: '青石公交' },
];

/**
 * Dividing by at least 1 makes an empty list yield 0 instead of NaN.
 */
const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / (values.length || 1);
const gradeOf = ({ evaluations }: Judged) => mean(evaluations.map(({ grade = 0 }) => grade));
/**
 * Dropping zeros leaves out people nobody has evaluated: 5, 4 and none average 4.5, not 3. Each
 * remaining person weighs the same, whether he has one evaluation or sixty.
 */
const averageOf = (persons: Judged[]) => mean(persons.map(gradeOf).filter(Boolean));
const row = (person: Judged): PersonGrade => ({
  userId: person.id,
  name: person.name,
  grade: gradeOf(person),
  logo: person.logo,
});

/**
 * A company with an empty name goes by the name of the world's customer.
 */
const companyOf = (world: World, id: string) => {
  const { name, simpleName } = find(companies, id, '单位');
  return { companyName: name || world.customer.name, simpleCompanyName: simpleName };
};
/**
 * `users` are only those directly in the organisation, while a child department's grade takes in
 * everybody whose organisation is in the set from `within`.
 */
function levelOf(world: World, orgId: string): Pick<EvaluationLevel, 'users' | 'departments'> {
  const all = judged(world);
  return {
    users: all.filter((person) => person.orgId === orgId).map(row),
    departments: people(world)
      .orgs.filter(({ parentId }) => parentId === orgId)
      .map(({ id, orgName }) => {
        const ids = within(world, id);
        // Removes the ending for a party branch or general branch, so 机关党支部 becomes 机关; other
        // names stay whole.
        const simpleName = orgName.replace(/党(总支|支部)$/, '');
        return { id, name: orgName, simpleName, grade: averageOf(all.filter((person) => ids.has(person.orgId))) };
      }),
  };
}

function statsOf(world: World, person: Judged): UserEvaluationStats {
  const { evaluations } = person;
  // Lists every code, with 0 where nobody chose it. Values outside `codes` are left out, so the
  // person with 60 evaluations has attitude counts that add up to 59.
  const counts = (codes: string[], field: 'attitude' | 'efficiency') =>
    Object.fromEntries(codes.map((code) => [code, evaluations.filter((one) => one[field] === code).length]));
  // May find nothing, as an `orgId` can be a company id; the department name is then undefined.
  const org = people(world).orgs.find(({ id }) => id === person.orgId);
  return {
    card: {
      userId: person.id,
      userName: person.name,
      avatar: person.logo,
      ...companyOf(world, person.company),
      departmentName: org?.orgName,
    },
    average: gradeOf(person),
    count: evaluations.length,
    details: {
      gradeCounts: [1, 2, 3, 4, 5].map((grade) => ({
        grade,
        count: evaluations.filter((one) => one.grade === grade).length,
      })),
      attitudeCounts: counts(attitudes, 'attitude'),
      efficiencyCounts: counts(efficiencies, 'efficiency'),
    },
  };
}

/** How the people of companies are judged. */
export function conduct({ get }: Routes): void {
  const base = '/api/evaluation/statistic';
  // A company without any judged people, such as company-2, gets grade 0.
  get<CompanyGrade[]>(`${base}/company/grades`, ({ world }) =>
    companies.map(({ id, name, simpleName }) => ({
      id,
      name: name || world.customer.name,
      simpleName,
      grade: averageOf(judged(world).filter(({ company }) => company === id)),
      avatar: '',
    })),
  );
  // The customer's tree starts at org-1, so its company id has to be translated; for others the
  // company id itself is the `orgId` to look for.
  get<EvaluationLevel>(`${base}/company/:id/children/all`, ({ world, param }) => ({
    ...companyOf(world, param('id')),
    ...levelOf(world, param('id') === 'company-1' ? 'org-1' : param('id')),
  }));
  get<EvaluationLevel>(`${base}/department/:id/children/all`, ({ world, param }) => {
    const { orgName } = find(people(world).orgs, param('id'), '部门');
    return { ...companyOf(world, 'company-1'), departmentName: orgName, ...levelOf(world, param('id')) };
  });
  get<PersonGrade[]>(`${base}/company/:id/users/search`, ({ world, param, query }) =>
    judged(world)
      .filter(({ company, name }) => company === param('id') && name.includes(query('search')))
      .map(row),
  );
  get<UserEvaluationStats>(`${base}/user/:id/page`, ({ world, param }) =>
    statsOf(world, find(judged(world), param('id'), '人员')),
  );
  get<Page<EvaluationRecord>>('/api/evaluation/:id/page', (call) =>
    page(find(judged(call.world), call.param('id'), '人员').evaluations, call),
  );
  get<Page<ComplaintRecord>>('/api/evaluation/:id/complaint/page', (call) => {
    const { evaluations } = find(judged(call.world), call.param('id'), '人员');
    // A complaint is an evaluation below 3 that has text. One without a grade counts as 0 and so
    // qualifies too. The grade itself isn't passed on.
    const complaints = evaluations.filter(({ grade = 0, content }) => grade < 3 && content);
    return page(
      complaints.map(({ id, content, createdAt }) => ({ id, content, createdAt })),
      call,
    );
  });
}
