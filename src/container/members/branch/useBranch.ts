import { useRecord } from '~/component/status/useRecord';
import { getBranchMembers, getGroups, getIntro, getLeaders, type OrgIntro } from './api';

const shows = 'member';
const quiet = { shows, onFailure() {} } as const;

/** What a branch tells of itself; each part comes by itself. */
export function useBranch(id?: string) {
  const { record: members } = useRecord(getBranchMembers, quiet);
  const { record: intro = {} } = useRecord(async (): Promise<OrgIntro> => (id ? getIntro(id) : {}));
  const { record: leaders = [] } = useRecord(async () => (id ? getLeaders(id) : []), { shows });
  const { record: groups = [] } = useRecord(async () => (id ? getGroups(id) : []), quiet);
  return { intro, leaders, groups, memberCount: members?.total ?? 0 };
}
