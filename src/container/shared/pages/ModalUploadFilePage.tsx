import { useEffect, useRef, useState } from 'react';
import { FlatList, Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Touch } from '../../../component/buttons/Touch';
import { callOnceInInterval } from '../../../core/tapGuard';
import type { PageProps } from '../../../navigation/navigation.types';
import type { PickingOptions } from '../../../platform/mediaPicker.types';
import { fromServer, uploadAttachments, type AttachmentFile } from '../../../component/attachments/attachments';
import { AttachmentTile } from '../../../component/attachments/AttachmentTile';
import { failureText } from '../../../core/request/failure';
import { Toast } from '../../../component/LGWidget/Toast';
import { NavBar } from '../../../component/bars/NavBar';
import { NoDataView } from '../../../component/status/NoDataView';
import { pickAttachments } from '../../../component/attachments/pickAttachments';
import { themeVars } from '../../../theme/theme';
import { useFileOpener } from '../../../component/attachments/useFileOpener';
import { WIDTH } from '../../../theme/window';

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

const size = { width: WIDTH / 2, height: WIDTH / 3 };
/** The tiles are drawn once the page has slid in. */
const drawDelay = 500;

const icons: [mark: string, icon: ImageSourcePropType][] = [
  ['', require('../../../images/attachment/file.png')],
  ['.pdf', require('../../../images/attachment/pdf.png')],
  ['.xls', require('../../../images/attachment/xls.png')],
  ['.doc', require('../../../images/attachment/doc.png')],
  ['.ppt', require('../../../images/attachment/ppt.png')],
];
const iconOf = (name: string) => icons.filter(([mark]) => name.includes(mark)).at(-1)![1];

/** What is attached to something, to look at or to edit. */
export default function ModalUploadFilePage({ navigation, params }: PageProps<'ModalUploadFilePage'>) {
  const { editable = true, maxFiles = 20, type = 'photo', rightTitle = '取消', filesChanged } = params;
  // An entry without an address can't be shown. It keeps its place and is handed back as it came.
  const [files, setFiles] = useState(() =>
    (params.files ?? []).map((file) => (file.url ? fromServer(file) : (file as AttachmentFile))),
  );
  const [drawn, setDrawn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDrawn(true), drawDelay);
    return () => clearTimeout(timer);
  }, []);
  const shown = drawn ? files.filter((file) => file.url) : [];

  const opener = useFileOpener({
    pace: 1000,
    onFailure(error) {
      if (error.message !== 'Download has been aborted') Toast.fail(`下载失败：${failureText(error)}`);
    },
  });

  const add = async () => {
    const picked = await pickAttachments({ maxFiles, count: files.length, mediaType: type });
    setFiles((list) => [...list, ...picked]);
  };

  const saving = useRef(false);
  const save = async () => {
    if (saving.current) return;
    saving.current = true;
    Toast.loading('正在上传...');
    try {
      const saved = await uploadAttachments(files, setFiles);
      Toast.success('保存成功');
      filesChanged?.(saved);
      navigation.goBack();
    } catch (error) {
      Toast.fail(failureText(error));
    }
    saving.current = false;
  };

  return (
    <View style={styles.page}>
      <NavBar title="附件" leftTitle={rightTitle} rightTitle={editable ? '保存' : undefined} rightOnPress={save} />
      {drawn && !editable && !shown.length && <NoDataView style={styles.empty} message="没有附件,点击[取消]按钮返回" />}
      <FlatList
        numColumns={2}
        data={drawn && editable ? [...shown, undefined] : shown}
        keyExtractor={(file, place) => (file ? `${place} ${file.path}` : 'add')}
        renderItem={({ item: file }) =>
          file ? (
            <AttachmentTile
              {...size}
              file={file}
              icon={iconOf(file.name)}
              progress={opener.progress[file.path]}
              numberOfLines={2}
              onPress={() => opener.open(file, shown)}
              onDelete={editable ? () => setFiles((list) => list.filter((other) => other !== file)) : undefined}
            />
          ) : (
            <Touch style={[size, styles.add]} accessibilityLabel="添加附件" onPress={() => callOnceInInterval(add)}>
              <View style={styles.face}>
                <Image source={require('../../../images/attachment/addFile.png')} />
              </View>
            </Touch>
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  empty: { height: 300 },
  add: { padding: themeVars.space_md },
  face: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
});
