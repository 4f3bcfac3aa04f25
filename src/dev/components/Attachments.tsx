/*
 * Shows attachments as tiles and in a grid, and opens pages that take or edit them. Sample records
 * are built once when the module loads, and the tiles, the grid and several rows draw on them. The
 * rows share three pieces of state: the files, the measure and the long text. A press hands the
 * current value to the opened page together with a callback, and that callback writes the result
 * back here, where the row shows it in its subtitle.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AttachmentGrid } from '~/component/attachments/AttachmentGrid';
import { fromServer, fromStored, type AttachmentFile } from '~/component/attachments/attachments';
import { AttachmentTile, type AttachmentTileProps } from '~/component/attachments/AttachmentTile';
import { Toast } from '~/component/LGWidget/Toast';
import { ListCell } from '~/component/rows/ListCell';
import type { RectificationMeasure } from '~/container/shared/pages/RectifierDetail';
import type { PageNavigation } from '~/navigation/navigation.types';
import { usePageNavigation } from '~/navigation/PageContext';
import type { RouteName } from '~/navigation/routes';
import { Example } from '../Example';

/**
 * The address and the shown name come from the same word: picture('a') gives
 * /storage/picture/a.jpg with the name a.jpg.
 */
const picture = (name: string) => ({ url: `/storage/picture/${name}.jpg`, name: `${name}.jpg` });
/**
 * The entries are picked by index below, so a new one belongs at the end; inserting one earlier
 * would shift the picks. The first two have to stay pictures, since the sample measure takes them
 * with slice(0, 2).
 */
const every: { url: string; name?: string }[] = [
  picture('现场照片一'),
  picture('现场照片二'),
  {
    url: '/storage/document/组织生活会方案.pdf',
    name: '关于开展年度组织生活会和民主评议党员工作的实施方案（征求意见稿）.pdf',
  },
  { url: '/storage/document/名单.xlsx' },
  { url: '/storage/document/总结.docx', name: '总结.docx' },
  { url: '/storage/document/微党课.pptx', name: '微党课.pptx' },
  { url: '/storage/video/宣讲.mp4', name: '宣讲.mp4' },
  { url: '/storage/document/说明.txt', name: '说明.txt' },
  { url: 'https://example.com/activities/2026/12/theme-day?from=summary&page=1' },
];

/**
 * Index 0 is a picture with a name, 3 a spreadsheet without one and 8 a web address without one,
 * so the grid meets both named and nameless files.
 */
const some = [every[0]!, every[3]!, every[8]!].map(fromStored);
const size = { width: 96, height: 125 };
const icon = require('~/images/attachment/file.png');
/**
 * The picks 0, 4, 2 and 7 have names that differ, which matters because the name serves as the
 * React key of the tile. The progress values cover a start without a figure and a fraction.
 */
const tiles: Pick<AttachmentTileProps, 'file' | 'icon' | 'progress' | 'onDelete'>[] = [
  { file: fromServer(every[0]!) },
  { file: fromServer(every[4]!), icon, progress: 'begun' },
  { file: fromServer(every[2]!), icon, progress: 45.678 },
  { file: fromServer(every[7]!), icon, onDelete: () => {} },
];

/** The pages that take callbacks or records, which no address carries. */
export default function Attachments() {
  const navigation = usePageNavigation();
  const [files, setFiles] = useState<{ url: string; name?: string }[]>([]);
  const [measure, setMeasure] = useState<RectificationMeasure>();
  const [text, setText] = useState('');
  // Returns a handler instead of navigating at once, so it can be called while rendering. The
  // params are built in that same render and therefore carry the state as the row last showed it.
  const open = (name: RouteName, params?: object) => () => navigation.navigate(name, params);
  // Spread into the first two rows, so both edit one list: files saved through one are what the
  // other starts with.
  const keep = {
    files,
    // Reduces the returned files to url and name, the shape the state holds; other fields of
    // AttachmentFile are dropped here.
    filesChanged: (list: AttachmentFile[]) => setFiles(list.map(({ url, name }) => ({ url, name }))),
  };
  return (
    <>
      <Example
        title="AttachmentTile: a picture, a file that was tapped, one on its way, one's own"
        style={styles.tiles}
      >
        {tiles.map((tile) => (
          <AttachmentTile key={tile.file.name} {...tile} {...size} numberOfLines={2} onPress={() => {}} />
        ))}
      </Example>
      <Example title="AttachmentGrid in a page of its own width" style={styles.narrow}>
        <AttachmentGrid files={some} />
      </Example>
      <Example title="ModalUploadFilePage">
        <ListCell
          title="编辑附件"
          subTitle={files.map(({ name }) => name).join('、')}
          rightTitle={`${files.length}`}
          onPress={open('ModalUploadFilePage', { ...keep, type: 'any' })}
        />
        <ListCell title="最多三份" onPress={open('ModalUploadFilePage', { ...keep, maxFiles: 3 })} />
        <ListCell title="各种附件" onPress={open('ModalUploadFilePage', { files: every })} />
        <ListCell
          title="查看附件"
          onPress={open('ModalUploadFilePage', { files: every, editable: false, rightTitle: '关闭' })}
        />
        <ListCell title="没有附件" onPress={open('ModalUploadFilePage', { editable: false })} />
      </Example>
      <Example title="ModalUploadFilePageV2">
        <ListCell title="任务附件" onPress={open('ModalUploadFilePageV2', { taskId: 'task-1' })} />
        <ListCell title="查看任务附件" onPress={open('ModalUploadFilePageV2', { taskId: 'task-1', editable: false })} />
      </Example>
      <Example title="RectifierDetail">
        <ListCell
          title="整改措施"
          subTitle={measure?.title}
          onPress={open('RectifierDetail', { detailData: measure, editable: true, detailChanged: setMeasure })}
        />
        <ListCell
          title="查看整改措施"
          onPress={open('RectifierDetail', {
            detailData: {
              title: '完善走访台账，做到件件有回音，并在支部会议上逐项通报办理情况',
              content: '由支部委员分片联系，每月走访不少于两次。\n走访情况三日内录入台账，办理结果及时反馈。'.repeat(4),
              files: every.slice(0, 2).map(({ url, name = '' }) => ({ content: url, name })),
              time: new Date(2026, 2, 5, 9, 30).getTime(),
            },
          })}
        />
      </Example>
      <Example title="ModalInputPage, SelectDocuments">
        <ListCell
          title="长文本"
          subTitle={text}
          onPress={open('ModalInputPage', {
            title: '意见',
            text,
            // The callback gets the navigation of the page as an argument and closes it itself.
            // The text is stored first, so the row behind already has it when the page goes.
            saveFunc(page: PageNavigation, typed: string) {
              setText(typed);
              page.pop();
              Toast.success('已保存');
            },
          })}
        />
        <ListCell title="选择文档" onPress={open('SelectDocuments')} />
      </Example>
    </>
  );
}

const styles = StyleSheet.create({ tiles: { flexDirection: 'row' }, narrow: { paddingHorizontal: 16 } });
