/*
 * Shows pictures as a grid and, when given onChange, lets the user pick more or remove some. The
 * list belongs to the owner: this component passes up functions that turn the current list into
 * the next one, and draws what comes back. Picked pictures carry a local path and needUpload until
 * the owner has them sent; nothing is uploaded here.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touch } from '../../../../../component/buttons/Touch';
import { CachedImage } from '../../../../../component/CachedImages';
import { Toast } from '../../../../../component/LGWidget/Toast';
import { IconFont } from '../../../../../component/pictures/IconFont';
import { IMAGEPICKINGFAILED } from '../../../../../component/pictures/IMAGEPICKINGFAILED';
import { getBaseConfig } from '../../../../../core/environment';
import { mediaPicker } from '../../../../../platform/mediaPicker';
import { themeVars } from '../../../../../theme/theme';
import type { SummaryPicture } from '../api';

/**
 * The owner has to apply the function given to onChange to its latest list, as a React state
 * setter does.
 */
interface PictureGridProps {
  pictures: SummaryPicture[];
  maxFiles: number;
  /** Pictures can be added and removed; without it only looked at. */
  onChange?: (change: (pictures: SummaryPicture[]) => SummaryPicture[]) => void;
}

/** Square pictures, three to a row. */
export function PictureGrid({ pictures, maxFiles, onChange }: PictureGridProps) {
  // Two paddings and two gaps of space_xl must fit into the 64, or the third picture wraps to the
  // next row. A window 364 wide gives squares of 100.
  const side = (useWindowDimensions().width - 64) / 3;
  const size = { width: side, height: side };
  const add = async () => {
    // With 20 allowed and 18 held the picker may return 2. At 0 or below it is not opened at all
    // and the limit is told instead.
    const room = maxFiles - pictures.length;
    if (room <= 0) return Toast.fail(`最多支持${maxFiles}张图片`);
    // Taken before the picker opens, because the failure handler gets this time along with the
    // error.
    const openedAt = Date.now();
    try {
      const picked = await mediaPicker.open({
        mediaType: 'photo',
        multiple: true,
        maxFiles: room,
        loadingLabelText: '正在处理……',
        compressImageQuality: 0.8,
      });
      // needUpload marks the url as a path on the device, which is shown as it is; the address of
      // a stored picture gets the server's base put before it.
      const added = picked.map(({ path, width, height }) => ({ needUpload: true, url: path, width, height }));
      // The list may have changed while the picker was open, so the new pictures are added to the
      // one of that moment, not to the one drawn earlier.
      onChange?.((before) => [...before, ...added]);
    } catch (error) {
      // When picking fails onChange is not called, so the list stays as it was.
      IMAGEPICKINGFAILED(error as { code?: string }, openedAt);
    }
  };
  // Removing compares objects, not addresses, so the owner must keep the same picture objects
  // between renders.
  return (
    <View style={styles.grid}>
      {pictures.map((picture, place) => (
        <View key={picture.url} style={size}>
          <CachedImage
            source={{ uri: picture.needUpload ? picture.url : getBaseConfig() + picture.url }}
            style={styles.picture}
          />
          {onChange && (
            <Touch
              accessibilityLabel={`删除图片${place + 1}`}
              style={styles.remove}
              onPress={() => onChange((before) => before.filter((other) => other !== picture))}
            >
              <IconFont name="close" size={14} color={themeVars.color_fill} />
            </Touch>
          )}
        </View>
      ))}
      {onChange && (
        <Touch accessibilityLabel="添加图片" style={[size, styles.add]} onPress={add}>
          <IconFont name="plus" size={32} color={themeVars.color_text_light_grey} />
        </Touch>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: themeVars.space_xl, padding: themeVars.space_xl },
  picture: { width: '100%', height: '100%' },
  remove: {
    position: 'absolute',
    top: 0,
    left: 0,
    padding: themeVars.space_xs,
    backgroundColor: themeVars.color_on_picture,
  },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_fill_base },
});
