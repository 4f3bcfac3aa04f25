/*
 * Lists the warnings of the organisation whose id came with the route, under the name that came
 * along; either becomes an empty string when absent.
 */
import type { PageProps } from '~/navigation/navigation.types';
import { organisationWarnings } from '../api';
import { WarningList } from '../components/WarningList';
import { WarningPage } from '../components/WarningPage';

/** The warnings of one organisation. */
export default function PartyWarningDetailList({ params }: PageProps<'PartyWarningDetailList'>) {
  const { id = '', name = '' } = params;
  return (
    <WarningPage title="预警记录" name={name}>
      <WarningList mayUrge warnings={organisationWarnings(id)} />
    </WarningPage>
  );
}
