import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { usePageNavigation } from '~/navigation/PageContext';
import { useHandBack } from '~/navigation/useHandBack';
import type { PickingOptions } from '~/platform/mediaPicker.types';
import { themeVars } from '~/theme/theme';
import { NavBar } from '../bars/NavBar';
import { useLeaveQuestion } from '../fields/useLeaveQuestion';
import { Toast } from '../LGWidget/Toast';
import { sent } from '../sent';
import { NoDataView } from '../status/NoDataView';
import { AttachmentGrid } from './AttachmentGrid';
import { fromStored, uploadAttachments, type AttachmentFile } from './attachments';

export interface AttachmentParams {
  title?: string;
  files?: { url: string; name?: string }[];
  editable?: boolean;
  /** Gets all files of the page once they are saved, each with its path on the server in `url`. */
  filesChanged?: (files: AttachmentFile[]) => void;
  maxFiles?: number;
  /** What the picker offers. */
  type?: PickingOptions['mediaType'];
  /** Of the button that closes the page; it stands at the left. */
  rightTitle?: string;
}

/** The tiles are drawn once the page has slid in. */
const drawDelay = 500;

/** What is attached to something, to look at or to edit. */
export function AttachmentPage({
  files: before = [],
  editable = true,
  filesChanged,
  maxFiles,
  type,
  rightTitle = '取消',
}: AttachmentParams) {
  const navigation = usePageNavigation();
  const handBack = useHandBack();
  // An entry without an address can't be shown. It keeps its place and is handed back as it came.
  const [opened] = useState(() => before.map((file) => (file.url ? fromStored(file) : (file as AttachmentFile))));
  const [files, setFiles] = useState(opened);
  // The button at the left is there to leave everything as it was.
  useLeaveQuestion(({ source }) => source !== navigation.state.key && files !== opened);
  const [drawn, setDrawn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDrawn(true), drawDelay);
    return () => clearTimeout(timer);
  }, []);

  const save = async () => {
    let saved = files;
    const send = async () => {
      saved = await uploadAttachments(files, (uploaded) => {
        setFiles(uploaded);
        return navigation.isOpen();
      });
    };
    if (!(await sent('正在上传...', send))) return;
    handBack(() => {
      Toast.success('保存成功');
      filesChanged?.(saved);
    });
  };

  return (
    <View style={styles.page}>
      <NavBar title="附件" leftTitle={rightTitle} rightTitle={editable ? '保存' : undefined} rightOnPress={save} />
      {drawn && !editable && !files.some(({ url }) => url) && (
        <NoDataView style={styles.empty} message="没有附件,点击[取消]按钮返回" />
      )}
      <ScrollView>
        <AttachmentGrid
          files={drawn ? files : []}
          onChange={drawn && editable ? setFiles : undefined}
          maxFiles={maxFiles}
          type={type}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  empty: { height: 300 },
});
