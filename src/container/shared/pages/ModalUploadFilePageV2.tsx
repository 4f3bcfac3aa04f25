/*
 * Shows a task's attachments in a grid of three columns, and adds or deletes them on the server.
 * `add` picks files, uploads them, ties them to the task and then loads the grid again; `remove`
 * deletes one and takes its row out. The rows come from the server, while `picked` holds just the
 * files picked since the page opened. It is that second list, not the grid, that `filesChanged`
 * gets.
 */
import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  extensionOf,
  fromServer,
  kindOf,
  uploadAttachments,
  type AttachmentFile,
} from '~/component/attachments/attachments';
import { AttachmentTile } from '~/component/attachments/AttachmentTile';
import { pickAttachments } from '~/component/attachments/pickAttachments';
import { useFileOpener } from '~/component/attachments/useFileOpener';
import { NavBar } from '~/component/bars/NavBar';
import { Toast } from '~/component/LGWidget/Toast';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { sent } from '~/component/sent';
import { callOnceInInterval } from '~/core/tapGuard';
import type { PageProps } from '~/navigation/navigation.types';
import type { PickingOptions } from '~/platform/mediaPicker.types';
import { themeVars } from '~/theme/theme';
import { attachToTask, deleteTaskAttachment, taskAttachments, type TaskAttachment } from '../api';

export interface TaskAttachmentParams {
  taskId?: string;
  editable?: boolean;
  /** Goes to the server as it is. */
  seeAll?: boolean | string;
  /** Gets the files that were picked on this page, after each time that they were saved. */
  filesChanged?: (files: AttachmentFile[]) => void;
  /** May be picked while the page is open. */
  maxFiles?: number;
  type?: PickingOptions['mediaType'];
}

/**
 * Deleting needs the `id`, and `selfData` decides whether a tile offers it.
 */
type TaskFile = AttachmentFile & Pick<TaskAttachment, 'id' | 'selfData'>;

const file = require('~/images/attachment/file.png');

/**
 * `type` is written after the spread, so it replaces any kind that `fromServer` may set. An
 * extension of 'JPG' is looked up as 'jpg'.
 */
const toFile = ({ id, selfData, url, name }: TaskAttachment): TaskFile => {
  const extension = extensionOf(url);
  return { ...fromServer({ url, name }), id, selfData, type: kindOf(extension === 'JPG' ? 'jpg' : extension) };
};

/** The attachments of a task, as the server keeps them: whatever is added or deleted here is so at once. */
export default function ModalUploadFilePageV2({ params }: PageProps<'ModalUploadFilePageV2'>) {
  const { taskId = '', editable = true, seeAll, filesChanged, maxFiles = 20, type = 'photo' } = params;
  const { width } = useWindowDimensions();
  // Three tiles fill a row, at three to four: a width of 360 gives tiles of 120 by 160.
  const size = { width: width / 3, height: width / 3 / 0.75 };
  const grid = useRef<RefreshListHandle<TaskFile>>(null);
  // A ref and not state: nothing drawn depends on it, and `add` must read the newest list after
  // its awaits.
  const picked = useRef<AttachmentFile[]>([]);
  const opener = useFileOpener({ onFailure: () => Toast.fail('下载失败') });

  const add = async () => {
    // `count` is the number picked on this page, without the rows that the server sent: after 3
    // picked files it is 3, however full the grid is.
    const added = await pickAttachments({ maxFiles, count: picked.current.length, mediaType: type });
    // Nothing was picked, so there is nothing to upload or announce.
    if (!added.length) return;
    picked.current = [...picked.current, ...added];
    // Takes over the list that the upload hands back, so `filesChanged` later gets that one and
    // not the list as it was picked.
    const keep = (files: AttachmentFile[]) => {
      picked.current = files;
    };
    const send = () =>
      uploadAttachments(picked.current, keep, async ({ name, url }) => {
        // Without a task the files are uploaded but tied to nothing; the opener then learns of
        // them through `filesChanged`.
        if (taskId) await attachToTask({ name, url, taskId });
      });
    // Unless the sending went through, neither the grid nor the opener hears of the files.
    if (!(await sent('正在上传...', send, '保存成功'))) return;
    grid.current?.refresh(true);
    filesChanged?.(picked.current);
  };

  const remove = (id: string) => {
    const reload = () => grid.current?.refresh(true);
    const send = async () => {
      await deleteTaskAttachment(id);
      // Runs after the server has deleted the file. The row goes at once, and the reload then
      // brings the server's own list; a failed delete throws before this line and leaves the row.
      grid.current?.removeWhere((row) => row.id === id);
      reload();
    };
    // A refusal loads the grid again as well, so that it shows what the server still holds.
    return sent('正在删除', send, '删除成功', { onRefusal: reload });
  };

  return (
    <View style={styles.page}>
      <NavBar
        title="附件"
        leftTitle="关闭"
        rightTitle={editable ? '添加' : undefined}
        rightOnPress={() => callOnceInInterval(add)}
      />
      <RefreshList
        ref={grid}
        numColumns={3}
        {...taskAttachments({ taskId, seeAll })}
        dataToModel={toFile}
        renderItem={({ item }) => {
          // Kept by path. It is undefined for a file without a progress entry, and the tile then
          // shows the file icon.
          const progress = opener.progress[item.path];
          return (
            <AttachmentTile
              key={item.id}
              {...size}
              file={item}
              icon={progress === undefined ? file : undefined}
              progress={progress}
              numberOfLines={4}
              onPress={() => opener.open(item, grid.current?.getDataSource() ?? [])}
              onDelete={editable && taskId && item.selfData ? () => remove(item.id) : undefined}
            />
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
