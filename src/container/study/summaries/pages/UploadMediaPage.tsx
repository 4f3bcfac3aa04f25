/*
 * Shows pictures in a grid of three columns, where they can be opened and, if editable, added or
 * removed. The list starts from the params and then lives in the page's own state. The caller
 * hears of it when the page unmounts, through filesChanged. Newly picked pictures carry their
 * local path and needUpload, which tells the caller that they still have to be sent.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { IconFont } from '~/component/pictures/IconFont';
import { imageConfig } from '~/component/pictures/imageConfig';
import { IMAGEPICKINGFAILED } from '~/component/pictures/IMAGEPICKINGFAILED';
import { callOnceInInterval } from '~/core/tapGuard';
import type { PageProps } from '~/navigation/navigation.types';
import { mediaPicker } from '~/platform/mediaPicker';
import { themeVars } from '~/theme/theme';

interface PickedPicture {
  /** A local path until somebody has sent it to the server. */
  url: string;
  needUpload?: boolean;
  width?: number;
  height?: number;
}

export interface UploadMediaParams {
  title?: string;
  /**
   * Read only as the first value of the state; a later change of this param doesn't alter the
   * grid.
   */
  files?: PickedPicture[];
  editable?: boolean;
  /**
   * Counts the pictures passed in as well as those added here; 20 when left out.
   */
  maxFiles?: number;
  /** Gets all pictures when the page closes; the page sends none of them. */
  filesChanged?: (files: PickedPicture[]) => void;
}

/** Pictures of the phone, to choose and to look at. */
export default function UploadMediaPage({ navigation, params }: PageProps<'UploadMediaPage'>) {
  const { files: before = [], editable = false, maxFiles = 20, filesChanged } = params;
  const side = useWindowDimensions().width / 3;
  const [files, setFiles] = useState(before);
  // Lets the cleanup on unmount reach the current list and callback.
  const latest = useRef({ files, filesChanged });
  // Has no dependency list, so it refreshes the ref after every render.
  useEffect(() => {
    latest.current = { files, filesChanged };
  });
  // The empty dependency list makes this cleanup run on unmount alone. It must read through the
  // ref: a closure over files would return the list of the first render and lose every change. It
  // also reports a list that was not changed.
  useEffect(() => () => latest.current.filesChanged?.(latest.current.files), []);

  const add = async () => {
    // With a limit of 20 and 18 pictures held, the picker may return 2; with none free it doesn't
    // open.
    const free = maxFiles - files.length;
    if (free <= 0) return Toast.fail(`最多支持${maxFiles}张图片`);
    const openedAt = Date.now();
    try {
      const picked = await mediaPicker.open({
        mediaType: 'photo',
        multiple: true,
        maxFiles: free,
        loadingLabelText: '正在处理……',
        ...imageConfig.imagePickerParams,
      });
      // Appends to the list as it is when the picker returns, not to the one from when it was
      // opened.
      setFiles((held) => [
        ...held,
        ...picked.map(({ path, width, height }) => ({ needUpload: true, url: path, width, height })),
      ]);
    } catch (error) {
      IMAGEPICKINGFAILED(error as { code?: string }, openedAt);
    }
  };

  // Removing compares the objects, not their paths, so of two entries with the same path only the
  // tapped one goes. The index in the key keeps such entries apart.
  return (
    <ScrollView contentContainerStyle={styles.grid}>
      {files.map((file, index) => (
        <View key={`${index} ${file.url}`} style={[styles.cell, { width: side, height: side }]}>
          <Touch
            style={styles.face}
            accessibilityLabel={`图片${index + 1}`}
            onPress={() => navigation.navigate('LGImageViewer', { images: files, index })}
          >
            <Image source={{ uri: file.url }} resizeMethod="resize" style={styles.picture} />
          </Touch>
          {editable && (
            <IconButton
              icon="searchClose"
              label={`删除图片${index + 1}`}
              color={themeVars.color_brand}
              style={styles.remove}
              onPress={() => setFiles((held) => held.filter((other) => other !== file))}
            />
          )}
        </View>
      ))}
      {editable && (
        <Touch
          style={[styles.cell, { width: side, height: side }]}
          accessibilityLabel="添加图片"
          onPress={() => callOnceInInterval(add)}
        >
          <View style={[styles.face, styles.add]}>
            <IconFont name="plusLarge" size={48} color={themeVars.color_text_light_grey} />
          </View>
        </Touch>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { padding: themeVars.space_xs },
  face: { flex: 1 },
  picture: { flex: 1 },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_fill },
  remove: { position: 'absolute', top: 0, right: 0 },
});
