/*
 * Lists the warnings of the member whose id came with the route, under the name that came along;
 * either becomes an empty string when absent.
 */
import type { PageProps } from '~/navigation/navigation.types';
import { memberWarnings } from '../api';
import { WarningList } from '../components/WarningList';
import { WarningPage } from '../components/WarningPage';

/** The warnings of one member. */
export default function MemberWarningDetailList({ params }: PageProps<'MemberWarningDetailList'>) {
  const { id = '', name = '' } = params;
  return (
    <WarningPage title="预警记录" name={name}>
      <WarningList mayUrge warnings={memberWarnings(id)} />
    </WarningPage>
  );
}
