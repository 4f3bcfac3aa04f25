/*
 * Loads four parts of a branch as separate records, so one that fails or is slow does not hold up
 * the others. Values that have not arrived are replaced by empty ones, while parts keeps the
 * records themselves for showing failures.
 */
import { useRecord } from '~/component/status/useRecord';
import { getBranchMembers, getGroups, getIntro, getLeaders, type OrgIntro } from './api';

const shows = 'member';
const quiet = { shows, onFailure() {} } as const;

/** What a branch tells of itself; each part comes by itself. */
export function useBranch(id?: string) {
  // Takes no id, so it is asked for even when the user has no branch.
  const members = useRecord(getBranchMembers, quiet);
  const intro = useRecord(async (): Promise<OrgIntro> => (id ? getIntro(id) : {}));
  const leaders = useRecord(async () => (id ? getLeaders(id) : []), { shows });
  const groups = useRecord(async () => (id ? getGroups(id) : []), quiet);
  return {
    parts: [members, intro, leaders, groups],
    intro: intro.record ?? {},
    leaders: leaders.record ?? [],
    groups: groups.record ?? [],
    memberCount: members.record?.total ?? 0,
  };
}
