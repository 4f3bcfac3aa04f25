/*
 * Shows up to two tabs, chosen by the user's profile: the warnings of the user's own organisation
 * for a member, and counts for those below for a manager whose organisation can have any. Each
 * list reports its total through onTotal, and this page passes it on to the cards.
 */
import { useState } from 'react';
import type { PageProps } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import { organisationWarnings } from '../api';
import { OrganisationCounts } from '../components/OrganisationCounts';
import { WarningList } from '../components/WarningList';
import { WarningPage } from '../components/WarningPage';
import { WarningTabs } from '../components/WarningTabs';
import { isMember, managesOrganisations } from '../roles';
import { titleOf } from '../titleOf';

/** The warnings of one's own organisation, and those of all below it. */
export default function PartyWarningList({ params }: PageProps<'PartyWarningList'>) {
  // Read once on mounting, so both tabs keep to the same profile while the page is open.
  const [profile] = useState(() => store.getState().myMes);
  const [myTotal, setMyTotal] = useState<number>();
  // Filled by OrganisationCounts alone; this page sends no count request of its own, and the card
  // shows "--" while this is undefined.
  const [juniorTotal, setJuniorTotal] = useState<number>();
  const { orgId = '', orgName = '' } = profile;
  return (
    <WarningPage title={titleOf(params, '组织预警')} name={orgName}>
      <WarningTabs
        tabs={[
          ...(isMember(profile)
            ? [
                {
                  title: '当前组织',
                  total: myTotal,
                  page: <WarningList warnings={organisationWarnings(orgId)} onTotal={setMyTotal} />,
                },
              ]
            : []),
          ...(managesOrganisations(profile)
            ? [
                {
                  title: '下级组织',
                  total: juniorTotal,
                  page: <OrganisationCounts first={{ id: orgId, name: orgName }} onTotal={setJuniorTotal} />,
                },
              ]
            : []),
        ]}
      />
    </WarningPage>
  );
}
