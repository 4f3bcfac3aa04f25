/*
 * Shows how many files a letter has and opens the upload page for them. Without onChange that page
 * is opened as not editable. The component keeps no files itself: a new choice goes to the caller,
 * who passes it back in as files.
 */
import { SelectCell } from '~/component/rows/SelectCell';
import { usePageNavigation } from '~/navigation/PageContext';
import type { LetterAttachment } from '../api';

interface LetterFilesProps {
  files: LetterAttachment[];
  /** Without it they can only be looked at. */
  onChange?: (files: LetterAttachment[]) => void;
}

export function LetterFiles({ files, onChange }: LetterFilesProps) {
  const navigation = usePageNavigation();
  return (
    <SelectCell
      title="附件"
      value={files.length ? `${files.length}个附件` : ''}
      placeholder="未选择附件"
      onPress={() =>
        navigation.navigate('ModalUploadFilePage', {
          title: '附件',
          type: 'any',
          editable: !!onChange,
          files: files.map(({ origin, name }) => ({ url: origin, name })),
          // Undoes the renaming above: the upload page knows a file's address as url, the letter
          // as origin. The thumbnail is filled with the text 'null', since LetterAttachment
          // demands a string.
          filesChanged: (chosen) =>
            onChange?.(chosen.map((file) => ({ ...file, origin: file.url, thumbnail: 'null' }))),
        })
      }
    />
  );
}
