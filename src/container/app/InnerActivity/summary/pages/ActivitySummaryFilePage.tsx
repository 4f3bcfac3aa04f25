/*
 * Spreads the route's params unchanged into the shared attachment page, which does all the
 * showing.
 */
import { AttachmentPage } from '~/component/attachments/AttachmentPage';
import type { PageProps } from '~/navigation/navigation.types';

/** The files of a summary. */
export default function ActivitySummaryFilePage({ params }: PageProps<'ActivitySummaryFilePage'>) {
  return <AttachmentPage {...params} />;
}
