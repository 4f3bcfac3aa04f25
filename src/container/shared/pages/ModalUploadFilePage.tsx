/*
 * Hands the route's params unchanged to `AttachmentPage`, which does the work.
 */
import { AttachmentPage } from '~/component/attachments/AttachmentPage';
import type { PageProps } from '~/navigation/navigation.types';

export default function ModalUploadFilePage({ params }: PageProps<'ModalUploadFilePage'>) {
  return <AttachmentPage {...params} />;
}
