/*
 * Fetches grades, statistics and single records of evaluations and shapes them for the pages. Ids
 * go through `segment` before they enter a path. Lists of a level go through `rowsOf`, and
 * statistics through `toStats`, which converts the counts and drops star rows without a usable
 * grade. Evaluations and complaints share one builder and come page by page.
 */
import { fields, number } from '~/core/request/fields';
import { getData, getList, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { segment } from '~/core/request/request';

export interface CompanyGrade {
  id: string;
  name?: string;
  simpleName?: string;
  /** An average; missing without an evaluation, here and below. */
  grade?: number;
  /** Path on the server. */
  avatar?: string;
}
export interface PersonGrade {
  userId: string;
  name?: string;
  grade?: number;
  logo?: string;
}
export interface DepartmentGrade {
  id: string;
  name?: string;
  simpleName?: string;
  grade?: number;
  logo?: string;
}

interface Names {
  companyName?: string;
  simpleCompanyName?: string;
  departmentName?: string;
  simpleDepartmentName?: string;
}
/** What lies right below a company or a department. */
export interface EvaluationLevel extends Names {
  users?: PersonGrade[];
  departments?: DepartmentGrade[];
}

/** How often so many stars were given. */
interface GradeCount {
  grade: number;
  count: number;
}
export interface UserEvaluationStats {
  card?: Names & { userId?: string; userName?: string; avatar?: string };
  average?: number;
  count?: number;
  details?: {
    gradeCounts?: GradeCount[];
    attitudeCounts?: Record<string, number | undefined>;
    efficiencyCounts?: Record<string, number | undefined>;
  };
}

export interface EvaluationRecord {
  id?: string;
  grade?: number;
  createdAt?: number;
  attitude?: string;
  efficiency?: string;
  content?: string;
}
export type ComplaintRecord = Pick<EvaluationRecord, 'id' | 'createdAt' | 'content'>;

type Counts = Record<string, number | undefined>;
/**
 * The codes stay as keys, but a value may come out undefined, so whoever sums these counts has to
 * allow for gaps.
 */
const toCounts = (counts: Counts): Counts =>
  Object.fromEntries(Object.entries(counts).map(([code, count]) => [code, number(count)]));
const toStats = fields<UserEvaluationStats>({
  details: fields<NonNullable<UserEvaluationStats['details']>>({
    gradeCounts: (rows: GradeCount[]) =>
      rowsOf(rows).flatMap((row) => {
        // Only undefined is dropped, not everything falsy, since 0 is a valid grade: rows with the
        // grades 0, 5 and null leave 0 and 5. A missing count becomes 0, so it adds nothing to a
        // total.
        const grade = number(row.grade);
        return grade === undefined ? [] : [{ grade, count: row.count ?? 0 }];
      }),
    attitudeCounts: toCounts,
    efficiencyCounts: toCounts,
  }),
});

const base = '/api/evaluation';
const statistic = `${base}/statistic`;

export const getCompanies = () => getList<CompanyGrade>(`${statistic}/company/grades`);
export async function getLevel(companyId: string, departmentId: string): Promise<EvaluationLevel> {
  // The department decides when both ids are there: company 7 with department 12 asks for
  // `department/12`, and company 7 with an empty department for `company/7`.
  const place = departmentId ? `department/${segment(departmentId)}` : `company/${segment(companyId)}`;
  const data = await getData<EvaluationLevel>(`${statistic}/${place}/children/all`);
  // The spread and the `?.` both put up with an answer that has no data.
  return { ...data, users: rowsOf(data?.users), departments: rowsOf(data?.departments) };
}
export const findPersons = (companyId: string, search: string) =>
  getList<PersonGrade>(`${statistic}/company/${segment(companyId)}/users/search`, { search });
export const getStats = async (userId: string): Promise<UserEvaluationStats> =>
  toStats((await getData<UserEvaluationStats>(`${statistic}/user/${segment(userId)}/page`)) ?? {});

/**
 * The person goes into the path and the page into the query, so the two lists differ just in
 * `part` and in the type of their rows.
 */
const records = <Record>(part: string) =>
  paged<Record, { userId: string }>(({ pageNum, pageSize }, { userId }) => ({
    url: `${base}/${segment(userId)}/${part}`,
    query: { pageNum, pageSize },
  }));
export const evaluationsOf = records<EvaluationRecord>('page');
export const complaintsOf = records<ComplaintRecord>('complaint/page');

/** The company and the department of a person or a level, by their short names. */
export function placeOf(names: Names): string {
  // With `||` an empty short name falls back to the full one too, which `??` would not do.
  const company = names.simpleCompanyName || names.companyName || '';
  const department = names.simpleDepartmentName || names.departmentName || '';
  // Without either name the result is empty and not the bare gap between them.
  return company || department ? `${company}  ${department}` : '';
}
