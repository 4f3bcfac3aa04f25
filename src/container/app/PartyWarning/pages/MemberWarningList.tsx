/*
 * Shows up to two tabs, chosen by the user's profile: one's own warnings for a member, the
 * members' warnings for a manager. The totals live here, because the lists report them through
 * onTotal and the cards above display them. Where both tabs are shown, the number of members is
 * also requested directly, and whichever report comes first fills the card.
 */
import { useEffect, useState } from 'react';
import type { PageProps } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import { countMembers, memberWarnings } from '../api';
import { MemberCounts } from '../components/MemberCounts';
import { WarningList } from '../components/WarningList';
import { WarningPage } from '../components/WarningPage';
import { WarningTabs } from '../components/WarningTabs';
import { isMember, managesMembers } from '../roles';
import { titleOf } from '../titleOf';

/** One's own warnings, and those of the members one looks after. */
export default function MemberWarningList({ params }: PageProps<'MemberWarningList'>) {
  // Read once on mounting, so a later change in the store does not alter the tabs of an open page.
  const [profile] = useState(() => store.getState().myMes);
  const [myTotal, setMyTotal] = useState<number>();
  // Undefined means that nothing was reported yet, null that there is no number to show. The card
  // shows "--" for both, but only undefined lets the early count in.
  const [juniorTotal, setJuniorTotal] = useState<number | null>();
  const own = isMember(profile);
  const junior = managesMembers(profile);
  const { id: userId = '', userName = '', orgId = '', orgName = '' } = profile;
  useEffect(() => {
    // With a single tab no cards are drawn, so nobody would see the count.
    if (!own || !junior) return;
    // The list tells when this fails. It may have counted by now, or stand at another organisation.
    const count = (total?: number) => setJuniorTotal((known) => (known === undefined ? total : known));
    // The updater looks at the state as the answer arrives: undefined becomes 7 for a total of 7,
    // while null or 12 stays.
    countMembers(orgId).then(count, () => {});
  }, [own, junior, orgId]);
  return (
    <WarningPage title={titleOf(params, '党员预警')} name={`${userName} | ${orgName}`}>
      <WarningTabs
        tabs={[
          ...(own
            ? [
                {
                  title: '我的预警',
                  total: myTotal,
                  page: <WarningList warnings={memberWarnings(userId)} onTotal={setMyTotal} />,
                },
              ]
            : []),
          ...(junior
            ? [
                {
                  title: '组织内党员预警',
                  total: juniorTotal,
                  page: <MemberCounts first={{ id: orgId, name: orgName }} onTotal={setJuniorTotal} />,
                },
              ]
            : []),
        ]}
      />
    </WarningPage>
  );
}
