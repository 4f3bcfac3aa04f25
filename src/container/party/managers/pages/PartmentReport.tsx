import { Report } from '~/container/party/checkup/components/Report';
import type { PageProps } from '~/navigation/navigation.types';

/** The report of somebody who took part, for those who manage the check-up. */
export default function PartmentReport({ params: { id } }: PageProps<'PartmentReport'>) {
  return <Report id={id} />;
}
