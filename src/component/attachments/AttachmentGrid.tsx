import { StyleSheet, useWindowDimensions, View, type ImageSourcePropType } from 'react-native';
import { callOnceInInterval } from '~/core/tapGuard';
import type { PickingOptions } from '~/platform/mediaPicker.types';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { IconFont } from '../pictures/IconFont';
import type { AttachmentFile } from './attachments';
import { AttachmentTile } from './AttachmentTile';
import { pickAttachments } from './pickAttachments';
import { useFileOpener } from './useFileOpener';

interface AttachmentGridProps {
  /** One without an address can't be shown; it keeps its place in the list. */
  files: readonly AttachmentFile[];
  /** Gets what makes the new list of the latest one, as the setter of a state does. Without it the grid only shows. */
  onChange?: (change: (files: AttachmentFile[]) => AttachmentFile[]) => void;
  maxFiles?: number;
  /** What the picker offers. */
  type?: PickingOptions['mediaType'];
}

const icons: [mark: string, icon: ImageSourcePropType][] = [
  ['', require('~/images/attachment/file.png')],
  ['.pdf', require('~/images/attachment/pdf.png')],
  ['.xls', require('~/images/attachment/xls.png')],
  ['.doc', require('~/images/attachment/doc.png')],
  ['.ppt', require('~/images/attachment/ppt.png')],
];
const iconOf = (name: string) => icons.filter(([mark]) => name.includes(mark)).at(-1)![1];

/**
 * Files and links in two columns: a tap opens them, and where they may change, more can be added and each removed. It is as
 * high as they are, so that it scrolls with what is around it.
 */
export function AttachmentGrid({ files, onChange, maxFiles = 20, type = 'photo' }: AttachmentGridProps) {
  const { width } = useWindowDimensions();
  const size = { width: '50%', height: width / 3 } as const;
  const shown = files.filter(({ url }) => url);
  const opener = useFileOpener({ pace: 1000 });
  const add = async () => {
    const picked = await pickAttachments({ maxFiles, count: files.length, mediaType: type });
    onChange?.((list) => [...list, ...picked]);
  };
  return (
    <View style={styles.grid}>
      {shown.map((file, place) => (
        <AttachmentTile
          key={`${place} ${file.path}`}
          {...size}
          file={file}
          icon={iconOf(file.name)}
          progress={opener.progress[file.path]}
          numberOfLines={2}
          onPress={() => opener.open(file, shown)}
          onDelete={onChange && (() => onChange((list) => list.filter((other) => other !== file)))}
        />
      ))}
      {onChange && (
        <Touch style={[size, styles.add]} accessibilityLabel="添加附件" onPress={() => callOnceInInterval(add)}>
          <View style={styles.face}>
            <IconFont name="plusLarge" size={48} color={themeVars.color_text_light_grey} />
          </View>
        </Touch>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  add: { padding: themeVars.space_md },
  face: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
});
