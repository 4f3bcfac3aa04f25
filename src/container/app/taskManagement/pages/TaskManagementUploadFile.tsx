/*
 * Shows the files of a task in a grid and lets the user add, send, open and delete them. Picked
 * files gather in `waiting`, a strip below the grid, while the grid holds what taskAttachments
 * delivers. `upload` sends the strip, registers each file with the task if there is one, and has
 * the grid load again; `remove` deals with a file that is already in the grid. As long as the
 * strip holds something, leaving the page raises a question.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { fromServer, uploadAttachments, type AttachmentFile } from '~/component/attachments/attachments';
import { AttachmentTile } from '~/component/attachments/AttachmentTile';
import { pickAttachments } from '~/component/attachments/pickAttachments';
import { useFileOpener } from '~/component/attachments/useFileOpener';
import { NavBar } from '~/component/bars/NavBar';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { sent } from '~/component/sent';
import { attachToTask, deleteTaskAttachment, taskAttachments, type TaskAttachment } from '~/container/shared/api';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';

/**
 * Adds the id that a deletion needs, and `selfData`, which decides whether a tile offers one.
 */
type TaskFile = AttachmentFile & Pick<TaskAttachment, 'id' | 'selfData'>;

/**
 * Searched from the top, and the first match wins, so the general icon has to stay last; new kinds
 * go above it.
 */
const icons = [
  ['.pdf', require('~/images/attachment/pdf.png')],
  ['.doc', require('~/images/attachment/doc.png')],
  ['.xls', require('~/images/attachment/xls.png')],
  ['.ppt', require('~/images/attachment/ppt.png')],
  ['', require('~/images/attachment/file.png')],
] as const;
/**
 * Looks for the ending anywhere in the name, so 'plan.docx' is served by '.doc'. The `!` relies on
 * the last entry taking what the others leave.
 */
const iconOf = (name: string) => icons.find(([ending]) => name.includes(ending))![1] as number;

/** No limit; but hosts want a number that fits their own kind. */
const maxFiles = 999;

const toFile = ({ id, selfData, url, name }: TaskAttachment): TaskFile => ({
  ...fromServer({ url, name }),
  id,
  selfData,
});

/** The copy that the phone makes of an HEIC picture is a JPEG one; only its name isn't. */
const asSent = (file: AttachmentFile): AttachmentFile => ({ ...file, name: file.name.replace(/heic$/i, 'jpg') });

/** What was handed in for a task. Picked files wait here until they are sent. */
export default function TaskManagementUploadFile({ navigation, params }: PageProps<'TaskManagementUploadFile'>) {
  const { taskId = '', editable = true, seeAll, filesChanged, type = 'photo' } = params;
  const { width } = useWindowDimensions();
  // Two tiles share a row: a window 390 wide gives tiles of 195 by 130.
  const size = { width: width / 2, height: width / 3 };
  const grid = useRef<RefreshListHandle<TaskFile>>(null);
  const [waiting, setWaiting] = useState<AttachmentFile[]>([]);
  useLeaveQuestion(() => waiting.length > 0);
  const opener = useFileOpener({ pace: 1000 });

  // Picking takes a while, so the new files are appended to the list as it is by then; the
  // `waiting` of this render could be out of date.
  const add = async () => {
    const added = await pickAttachments({ maxFiles, count: 0, mediaType: type });
    setWaiting((files) => [...files, ...added.map(asSent)]);
  };
  const upload = async () => {
    // Stores the list that uploadAttachments passes in, so the strip follows the upload, and
    // answers whether the page is still open.
    const keep = (files: AttachmentFile[]) => {
      setWaiting(files);
      return navigation.isOpen();
    };
    // Begins as the strip's files and becomes the result of the upload. `filesChanged` gets this
    // variable, since `waiting` keeps the value of the render in which the button was pressed.
    let files = waiting;
    // Without a task nothing is registered; the files then reach the caller through `filesChanged`
    // alone.
    const send = async () => {
      files = await uploadAttachments(waiting, keep, async ({ name, url }) => {
        if (taskId && navigation.isOpen()) await attachToTask({ name, url, taskId });
      });
    };
    // The page may have been closed during the upload, so that is checked again before the strip
    // is emptied and the caller told.
    if ((await sent('正在上传...', send, undefined, { isNew: true })) && navigation.isOpen()) {
      Toast.success('保存成功');
      setWaiting([]);
      filesChanged?.(files);
    }
    grid.current?.refresh(true); // also what went up before a failure
  };
  // The tile goes as soon as the deletion has succeeded, ahead of the reload. A refusal reloads as
  // well, so that the grid shows what the server still has.
  const remove = (id: string) => {
    const reload = () => grid.current?.refresh(true);
    const send = async () => {
      if (taskId) await deleteTaskAttachment(id);
      grid.current?.removeWhere((file) => file.id === id);
      reload();
    };
    return sent('正在删除', send, '删除成功', { onRefusal: reload });
  };

  // Files in the strip have no id yet, so their path serves as key and for taking one out. Opening
  // a file passes along the list it stands in, the grid's or the strip's.
  return (
    <View style={styles.page}>
      <NavBar title="附件" leftTitle="关闭" rightTitle={editable ? '添加' : undefined} rightOnPress={add} />
      <RefreshList
        ref={grid}
        numColumns={2}
        {...taskAttachments({ taskId, seeAll })}
        dataToModel={toFile}
        renderItem={({ item }) => (
          <AttachmentTile
            key={item.id}
            {...size}
            file={item}
            icon={iconOf(item.name)}
            progress={opener.progress[item.path]}
            numberOfLines={2}
            onPress={() => opener.open(item, grid.current?.getDataSource() ?? [])}
            onDelete={item.selfData ? () => remove(item.id) : undefined}
          />
        )}
      />
      {waiting.length > 0 && (
        <View style={styles.waiting}>
          <ScrollView horizontal>
            {waiting.map((file) => (
              <AttachmentTile
                key={file.path}
                width={width / 3}
                height={width / 4}
                file={file}
                icon={iconOf(file.name)}
                numberOfLines={2}
                onPress={() => opener.open(file, waiting)}
                onDelete={() => setWaiting((files) => files.filter(({ path }) => path !== file.path))}
              />
            ))}
          </ScrollView>
          <View style={styles.bar}>
            <PrimaryButton hollow title="取消" style={styles.button} onPress={() => setWaiting([])} />
            <PrimaryButton title="上传" style={styles.button} onPress={upload} />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  waiting: { borderTopWidth: 1, borderTopColor: themeVars.color_line },
  bar: { flexDirection: 'row', gap: themeVars.space_lg, padding: themeVars.space_lg },
  button: { flex: 1 },
});
