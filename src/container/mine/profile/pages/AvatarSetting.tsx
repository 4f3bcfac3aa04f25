/*
 * Lets the user pick a new picture from the album or take one with the camera, both cropped alike.
 * Either way goes through `take`, which shows the result on this page and hands it to the store
 * for upload. Until then the page shows the picture from its params, or the bundled head if there
 * is none.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { CachedImage } from '~/component/CachedImages';
import { Toast } from '~/component/LGWidget/Toast';
import { IMAGEPICKINGFAILED } from '~/component/pictures/IMAGEPICKINGFAILED';
import { mineTypes } from '~/container/mine/types';
import type { PageProps } from '~/navigation/navigation.types';
import type { FormPart } from '~/platform/http.types';
import { mediaPicker } from '~/platform/mediaPicker';
import type { PickedMedia } from '~/platform/mediaPicker.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';

const head = require('~/images/mine/myHead.png');
const crop = { width: 300, height: 300, circle: true };

/**
 * The picker answers with a list. An empty one gives undefined here, which `take` treats as
 * nothing chosen.
 */
const fromAlbum = async () => (await mediaPicker.open({ crop }))[0];
const fromCamera = () => mediaPicker.takePicture({ front: true, crop, loadingLabelText: '正在处理……' });

/** A new picture of the user. It is shown at once and uploaded in the background. */
export default function AvatarSetting({ params }: PageProps<'AvatarSetting'>) {
  const [taken, setTaken] = useState<PickedMedia>();
  // The params hold either an address as text or a bundled image from `require`, and only the text
  // needs wrapping as a source.
  const known = typeof params.url === 'string' ? { uri: params.url } : params.url;

  const take = async (pick: () => Promise<PickedMedia | undefined>) => {
    // Taken before the picker opens, because `IMAGEPICKINGFAILED` gets this time along with the
    // error to decide whether the toast is left out.
    const openedAt = Date.now();
    try {
      const image = await pick();
      if (!image) return;
      setTaken(image);
      const formData: FormPart[] = [
        { name: 'file', path: image.path, type: 'multipart/form-data', fileName: '67.jpg' },
      ];
      // Not awaited, so the page stays usable during the upload. A rejected upload doesn't reach
      // the catch below, whose message is about reading the picture.
      void store.dispatch(loadAsync(mineTypes.CHANGE_AVATER, { formData }));
    } catch (error) {
      if (!IMAGEPICKINGFAILED(error as { code?: string }, openedAt)) Toast.fail('图片读取失败，请换一张重试');
    }
  };

  return (
    <ScrollView style={styles.page}>
      <CachedImage
        source={taken ? { uri: taken.path } : (known ?? head)}
        fallbackSource={head}
        style={styles.picture}
      />
      <BigButton title="从手机相册选择" onPress={() => take(fromAlbum)} />
      <BigButton title="拍照" hollow onPress={() => take(fromCamera)} style={styles.second} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  picture: { width: 200, height: 200, marginTop: 48, borderRadius: 100, alignSelf: 'center' },
  second: { paddingTop: 0 },
});
