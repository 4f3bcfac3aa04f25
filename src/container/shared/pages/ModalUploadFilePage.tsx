import type { PageProps } from '../../../navigation/navigation.types';
import { AttachmentPage } from '../../../component/attachments/AttachmentPage';

export default function ModalUploadFilePage({ params }: PageProps<'ModalUploadFilePage'>) {
  return <AttachmentPage {...params} />;
}
