/*
 * Covers the server side of joining: a person's standing, a new application, and the way an
 * application takes. Control runs down three levels: findApplicants yields an applicant, whose id
 * opens getStages, and a stage's id together with that same applicant id opens getStageTasks. Ids
 * placed in a path go through segment first.
 */
import { getData, getList, rowsOf } from '~/core/request/getList';
import { request, segment } from '~/core/request/request';

/** Who may apply, and why others can't. */
export const joinTexts: Record<string, string | undefined> = {
  FORMALMEMBER: '您已是正式党员',
  PREPAREMEMBER: '您已是预备党员',
  ACTIVIST: '您已是积极份子',
  INFLOW: '您已提交申请',
};

/**
 * What the form sends. The branch and the degree travel as bare ids, so whoever builds it must
 * unpack the picked objects first.
 */
export interface PartyJoinApplication {
  name?: string;
  gender: string;
  identity?: string;
  telephone: string;
  /** Id of a branch. */
  partyBranch: string;
  ethnicity: string;
  address: string;
  workPlace: string;
  /** Code of a dictionary entry. */
  degree: string;
  nativePlace: string;
  registerPlace: string;
  applyDate: string;
}
export interface PartyJoinApplicant {
  id: string;
  orgName?: string;
  name?: string;
  gender?: string;
  ethnicity?: string;
  degreeChar?: string;
  telephone?: string;
  identity?: string;
  address?: string;
  workPlace?: string;
  nativePlace?: string;
  registerPlace?: string;
  dateOfApply?: number;
}
export interface PartyJoinStage {
  /** One without it can't be opened. */
  id?: string;
  flowName?: string;
  /** "PREPARE", "REJECT", "HANDLING" or "PASS". */
  status?: string;
}
export interface PartyJoinTask {
  taskName?: string;
  status?: string;
}

interface Applicant {
  id?: string;
  identity?: string;
  userName?: string;
}
const base = '/api/premember/v2/';

/**
 * The person's id goes out as userId. The answer is a plain status word: 'NORMAL' opens the
 * application form, and the keys of joinTexts name the cases in which the button stays shut.
 */
export async function getJoinStatus({ id: userId, identity }: Applicant): Promise<string> {
  const query = { userId, identity: identity ?? '' };
  return (await getData<string>(`${base}getDmMainStatus`, query)) ?? '';
}
export const applyToJoin = (body: PartyJoinApplication) => request(`${base}activist/apply`, { method: 'POST', body });

/** Without a number nothing is found: the name alone could be that of somebody else. */
export const findApplicants = async ({ identity, userName: name }: Applicant): Promise<PartyJoinApplicant[]> =>
  identity ? getList(`${base}people/query`, { identity, name: name ?? '' }) : [];
/**
 * Takes an applicant's id, not the user's own. The list sits in the flows field of the answer,
 * hence rowsOf on that field instead of getList.
 */
export async function getStages(id: string): Promise<PartyJoinStage[]> {
  const data = await getData<{ flows?: PartyJoinStage[] }>(`${base}app/${segment(id)}`);
  return rowsOf(data?.flows);
}
export async function getStageTasks(id: string, stageId: string): Promise<PartyJoinTask[]> {
  const path = `${base}app/${segment(id)}/flow/${segment(stageId)}`;
  return rowsOf((await getData<{ tasks?: PartyJoinTask[] }>(path))?.tasks);
}
