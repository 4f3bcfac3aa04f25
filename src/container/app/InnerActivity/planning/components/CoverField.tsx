/*
 * Lets the user pick a cover and reports it through `onChange`; the caller holds the value. An
 * action sheet leads either to the phone's pictures, cropped on the way, or to the library page.
 * Both ways end in an address that an image can load directly: a local path, or a server path with
 * the base address added.
 */
import { Keyboard, StyleSheet, useWindowDimensions } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { Toast } from '~/component/LGWidget/Toast';
import { IconFont } from '~/component/pictures/IconFont';
import { IMAGEPICKINGFAILED } from '~/component/pictures/IMAGEPICKINGFAILED';
import { Action } from '~/component/popups/Action';
import { ListItem } from '~/component/rows/ListItem';
import { usePageNavigation } from '~/navigation/PageContext';
import { mediaPicker } from '~/platform/mediaPicker';
import { themeVars } from '~/theme/theme';
import { serverPicture } from '../api';

interface CoverFieldProps {
  /** A local picture or a full address. */
  cover: string;
  /**
   * Called only after a choice; cancelling leaves the old cover as it is.
   */
  onChange: (cover: string) => void;
}

/**
 * Width to height, shared by the crop and the preview so that the tile shows the whole picture.
 */
const ratio = 1.92;

/** The picture that an activity is shown with, from the phone or the customer's library. */
export function CoverField({ cover, onChange }: CoverFieldProps) {
  const navigation = usePageNavigation();
  const { width } = useWindowDimensions();
  const fromPhone = async () => {
    // Taken before the picker opens, because the check in the catch branch needs that moment as
    // well as the error.
    const openedAt = Date.now();
    try {
      // The crop has the window's width: 390 wide gives 390 by 203, from 390 / 1.92 = 203.125.
      // Rounding keeps both sides whole.
      const [picture] = await mediaPicker.open({
        mediaType: 'photo',
        crop: { width: Math.round(width), height: Math.round(width / ratio) },
        loadingLabelText: '正在处理……',
      });
      // The picker may answer with an empty list, and then nothing changes.
      if (picture) onChange(picture.path);
    } catch (error) {
      // The toast appears only for errors that the check does not already account for.
      if (!IMAGEPICKINGFAILED(error as { code?: string }, openedAt)) Toast.fail('图片读取失败，请换一张重试');
    }
  };
  // The indexes below follow the order of `options`: 0 phone, 1 library, 2 cancel. Reordering the
  // texts means changing them too.
  const choose = () => {
    Keyboard.dismiss();
    Action.showActionSheetWithOptions(
      { options: ['相册选择', '封面库选择', '取消'], cancelButtonIndex: 2 },
      (choice) => {
        if (choice === 0) void fromPhone();
        if (choice === 1) {
          navigation.navigate('SelectActivityCoverPicture', { onSelected: (path) => onChange(serverPicture(path)) });
        }
      },
    );
  };
  return (
    <ListItem
      title="选择封面"
      titleStyle={styles.title}
      rightComponent={
        <Touch accessibilityLabel="选择封面" style={styles.tile} onPress={choose}>
          {cover ? (
            <CachedImage source={{ uri: cover }} style={styles.picture} />
          ) : (
            <IconFont name="plus" size={20} color={themeVars.color_text_light_grey} />
          )}
        </Touch>
      }
    />
  );
}

/**
 * The tile is 48 high and 48 * 1.92 = 92.16 wide.
 */
const styles = StyleSheet.create({
  title: { fontSize: themeVars.font_size_heading },
  tile: {
    width: 48 * ratio,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: themeVars.radius_sm,
    overflow: 'hidden',
    backgroundColor: themeVars.color_fill_base,
  },
  picture: { width: '100%', height: '100%' },
});
