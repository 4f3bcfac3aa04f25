import { useEffect, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import {
  countMembers,
  getGroups,
  getIntro,
  getLeaders,
  type BranchLeader,
  type OrgIntro,
  type PartyGroup,
} from './api';

const tell = (error: unknown) => Toast.fail(failureText(error));

/** What a branch tells of itself; each part comes by itself. */
export function useBranch(id?: string) {
  const [intro, setIntro] = useState<OrgIntro>({});
  const [leaders, setLeaders] = useState<BranchLeader[]>([]);
  const [groups, setGroups] = useState<PartyGroup[]>([]);
  const [memberCount, setMemberCount] = useState(0);
  useEffect(() => {
    countMembers().then(setMemberCount, () => {});
    if (!id) return;
    getIntro(id).then(setIntro, tell);
    getLeaders(id).then(setLeaders, tell);
    getGroups(id).then(setGroups, () => {});
  }, [id]);
  return { intro, leaders, groups, memberCount };
}
