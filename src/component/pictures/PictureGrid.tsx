/*
 * Draws pictures in a wrapping grid and, where its owner listens, lets them be removed and added.
 * The list belongs to the owner: nothing is kept here, and each change goes out as a function from
 * the list before to the one after. A new picture comes from the picker with a local address and
 * is marked as still to be uploaded.
 */
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { getBaseConfig } from '~/core/environment';
import { mediaPicker } from '~/platform/mediaPicker';
import type { CropFrame } from '~/platform/mediaPicker.types';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { CachedImage } from '../CachedImages';
import { Toast } from '../LGWidget/Toast';
import { IconFont } from './IconFont';
import { IMAGEPICKINGFAILED } from './IMAGEPICKINGFAILED';

export interface GridPicture {
  /** Path on the server; until it is there, the local address. */
  url: string;
  /**
   * While set, `url` is used as it stands; otherwise the base address goes before it.
   */
  needUpload?: boolean;
  name?: string;
  width?: number;
  height?: number;
}

interface PictureGridProps {
  pictures: GridPicture[];
  maxFiles: number;
  /** Pictures can be added and removed; without it only looked at. */
  onChange?: (change: (pictures: GridPicture[]) => GridPicture[]) => void;
  /** What a picture is moved in before it is taken; they then come one by one. */
  crop?: CropFrame;
  /** Once there are enough, no more are offered; otherwise a tap says how many there may be. */
  endsWhenFull?: boolean;
}

/** Square pictures, three to a row. */
export function PictureGrid({ pictures, maxFiles, onChange, crop, endsWhenFull }: PictureGridProps) {
  // Two gaps and two paddings share the 64 points left over: at a width of 394 a side is 110. Were
  // four times `space_xl` more than 64, the third picture would wrap.
  const side = (useWindowDimensions().width - 64) / 3;
  const size = { width: side, height: side };
  // Below zero when the owner hands in more than `maxFiles`, so it is compared by order and not
  // with 0 alone.
  const room = maxFiles - pictures.length;
  const add = async () => {
    if (room <= 0) return Toast.fail(`最多支持${maxFiles}张图片`);
    Keyboard.dismiss();
    // Taken right before the picker opens: a cancelling within 150 ms of it is told to the user as
    // a refused access.
    const openedAt = Date.now();
    try {
      // Without a crop the picker is asked for no more than still fit: with 7 of 9 there, 2.
      const picked = await mediaPicker.open({
        mediaType: 'photo',
        loadingLabelText: '正在处理……',
        ...(crop ? { crop } : { multiple: true, maxFiles: room, compressImageQuality: 0.8 }),
      });
      const added = picked.map(({ path, width, height }) => ({ needUpload: true, url: path, width, height }));
      // Picking takes a while, so the new ones join the list of that later moment, not the one
      // drawn at the tap.
      onChange?.((before) => [...before, ...added]);
    } catch (error) {
      IMAGEPICKINGFAILED(error as { code?: string }, openedAt);
    }
  };
  // The place in the key keeps two pictures with one address apart. Removal compares objects, not
  // addresses, so the owner must hand in the same objects it keeps, not copies.
  return (
    <View style={styles.grid}>
      {pictures.map((picture, place) => (
        <View key={`${place} ${picture.url}`} style={size}>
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
      {onChange && (room > 0 || !endsWhenFull) && (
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
