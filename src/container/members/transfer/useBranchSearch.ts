import { useRef, useState } from 'react';
import { findOrganisations } from './api';

const none = { orgName: '无匹配党组织', orgId: '无' };
const most = 5;

/** Finds a branch while one types; only a tapped one counts as chosen. */
export function useBranchSearch() {
  const [text, setText] = useState('');
  const [chosenId, setChosenId] = useState('');
  const [hits, setHits] = useState<(typeof none)[]>([]);
  const latest = useRef('');
  return {
    text,
    chosenId,
    hits,
    search(typed: string) {
      const orgName = typed.trim();
      if (orgName === text) return; // only a blank was typed
      latest.current = orgName;
      setText(orgName);
      setChosenId('');
      if (!orgName) return setHits([]);
      findOrganisations(orgName).then(
        (found) => {
          if (latest.current !== orgName) return;
          const first = found.slice(0, most).map(({ id, orgName: name }) => ({ orgId: id, orgName: name }));
          setHits(first.length ? first : [none]);
        },
        () => {}, // the next letter asks again
      );
      return undefined;
    },
    choose({ orgName, orgId }: typeof none) {
      if (orgId === none.orgId) return;
      latest.current = ''; // what is still being searched for comes too late
      setText(orgName);
      setChosenId(orgId);
      setHits([]);
    },
  };
}
