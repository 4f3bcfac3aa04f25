/*
 * Shows how many attachments there are and opens the page that holds them, where they can be
 * changed only if the caller passed a handler.
 */
import { SelectCell } from '~/component/rows/SelectCell';
import { usePageNavigation } from '~/navigation/PageContext';
import type { AttachmentRef } from '../api';

interface FilesRowProps {
  files: readonly AttachmentRef[];
  /** Without it they can only be looked at. */
  onChange?: (files: AttachmentRef[]) => void;
  /** Before the page of files opens. */
  onOpen?: () => void;
}

export function FilesRow({ files, onChange, onOpen }: FilesRowProps) {
  const navigation = usePageNavigation();
  return (
    <SelectCell
      title="附件"
      value={files.length ? `共${files.length}个附件` : ''}
      placeholder="未选择附件"
      onPress={() => {
        onOpen?.();
        navigation.navigate('ModalUploadFilePage', {
          files: files.map(({ content, name }) => ({ url: content, name })),
          editable: !!onChange,
          // The names change on the way: content goes out as url and comes back as content. The
          // caller gets the whole new list, not the difference.
          filesChanged: (chosen) => onChange?.(chosen.map(({ url, name }) => ({ content: url, name }))),
        });
      }}
    />
  );
}
