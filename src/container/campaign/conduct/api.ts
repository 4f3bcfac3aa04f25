import { fields, number } from '~/core/request/fields';
import { getData, getList, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { segment } from '~/core/request/request';

/** An average; missing without an evaluation. */
type Grade = number | null;

export interface CompanyGrade {
  id: string;
  name?: string;
  simpleName?: string | null;
  grade?: Grade;
  /** Path on the server. */
  avatar?: string | null;
}
export interface PersonGrade {
  userId: string;
  name?: string;
  grade?: Grade;
  logo?: string | null;
}
export interface DepartmentGrade {
  id: string;
  name?: string;
  simpleName?: string | null;
  grade?: Grade;
  logo?: string | null;
}

interface Names {
  companyName?: string | null;
  simpleCompanyName?: string | null;
  departmentName?: string | null;
  simpleDepartmentName?: string | null;
}
/** What lies right below a company or a department. */
export interface EvaluationLevel extends Names {
  users?: PersonGrade[] | null;
  departments?: DepartmentGrade[] | null;
}

/** How often so many stars were given. */
interface GradeCount {
  grade: number;
  count: number;
}
export interface UserEvaluationStats {
  card?: (Names & { userId?: string; userName?: string; avatar?: string | null }) | null;
  average?: Grade;
  count?: number;
  details?: {
    gradeCounts?: GradeCount[] | null;
    attitudeCounts?: Record<string, number | undefined> | null;
    efficiencyCounts?: Record<string, number | undefined> | null;
  } | null;
}

export interface EvaluationRecord {
  id?: string;
  grade?: number;
  createdAt?: number;
  attitude?: string;
  efficiency?: string;
  content?: string | null;
}
export type ComplaintRecord = Pick<EvaluationRecord, 'id' | 'createdAt' | 'content'>;

type Counts = Record<string, number | undefined>;
const toCounts = (counts: Counts): Counts =>
  Object.fromEntries(Object.entries(counts).map(([code, count]) => [code, number(count)]));
const toStats = fields<UserEvaluationStats>({
  details: fields<NonNullable<UserEvaluationStats['details']>>({
    gradeCounts: (rows: GradeCount[]) =>
      rowsOf(rows).flatMap((row) => {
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
  const place = departmentId ? `department/${segment(departmentId)}` : `company/${segment(companyId)}`;
  const data = await getData<EvaluationLevel>(`${statistic}/${place}/children/all`);
  return { ...data, users: rowsOf(data?.users), departments: rowsOf(data?.departments) };
}
export const findPersons = (companyId: string, search: string) =>
  getList<PersonGrade>(`${statistic}/company/${segment(companyId)}/users/search`, { search });
export const getStats = async (userId: string): Promise<UserEvaluationStats> =>
  toStats((await getData<UserEvaluationStats>(`${statistic}/user/${segment(userId)}/page`)) ?? {});

const records = <Record>(part: string) =>
  paged<Record, { userId: string }>(({ pageNum, pageSize }, { userId }) => ({
    url: `${base}/${segment(userId)}/${part}`,
    query: { pageNum, pageSize },
  }));
export const evaluationsOf = records<EvaluationRecord>('page');
export const complaintsOf = records<ComplaintRecord>('complaint/page');

/** The company and the department of a person or a level, by their short names. */
export function placeOf(names: Names): string {
  const company = names.simpleCompanyName || names.companyName || '';
  const department = names.simpleDepartmentName || names.departmentName || '';
  return company || department ? `${company}  ${department}` : '';
}
