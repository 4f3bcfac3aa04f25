/*
 * Shows the user's registered face and replaces it with a new photo. `ownFace` supplies the known
 * picture, and `taken` overrides it once a photo was made on this page. The button runs `collect`,
 * which takes a cropped picture, shows it at once from its local path, and then has `upload` store
 * the file and register the address that storing gave back.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { Toast } from '~/component/LGWidget/Toast';
import { IMAGEPICKINGFAILED } from '~/component/pictures/IMAGEPICKINGFAILED';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { failureText } from '~/core/request/failure';
import { mediaPicker } from '~/platform/mediaPicker';
import { themeText, themeVars } from '~/theme/theme';
import { ownFace, registerFace, storeFace } from '../api';

const side = 300;

/** The picture by which the user is recognised. */
export default function FaceCollect() {
  // `onFailure` does nothing here; how the load stands is left to `view`, drawn inside the empty
  // circle.
  const { record: known, view } = useRecord(ownFace, { onFailure() {} });
  /** Taken here; an empty one was not accepted. */
  const [taken, setTaken] = useState<string>();
  const [uploading, setUploading] = useState(false);
  // `??` lets an empty `taken` through: after a refused registration the empty circle shows, not
  // the earlier picture.
  const url = taken ?? known;

  const upload = async (path: string) => {
    let stored: string;
    try {
      // Storing comes first because `registerFace` needs the address; if it fails, nothing is
      // registered.
      stored = await storeFace(path);
    } catch (error) {
      return Toast.fail(failureText(error));
    }
    try {
      await registerFace(stored);
      Toast.success('采集人脸图像完成');
    } catch (error) {
      Toast.fail(failureText(error));
      setTaken('');
    }
  };
  const collect = async () => {
    const openedAt = Date.now();
    let path: string;
    try {
      const crop = { width: side, height: side, circle: true };
      ({ path } = await mediaPicker.takePicture({ front: true, crop, loadingLabelText: '正在处理……' }));
    } catch (error) {
      if (!IMAGEPICKINGFAILED(error as { code?: string }, openedAt)) Toast.fail('图片读取失败，请换一张重试');
      return;
    }
    setTaken(path);
    setUploading(true);
    await upload(path);
    // `upload` catches its own failures, so the label is reset in either case. `collect` doesn't
    // test `uploading` itself: its promise has to last until here for `Touch` to hold back further
    // presses.
    setUploading(false);
  };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {url ? (
        <CachedImage source={{ uri: url }} style={styles.circle} accessibilityLabel="人脸图像" />
      ) : (
        <View style={[styles.circle, styles.none]}>
          <RequestStatusView {...view} status={taken === undefined ? view.status : 'success'}>
            <Text style={themeText.secondary}>尚未采集人脸图像</Text>
          </RequestStatusView>
        </View>
      )}
      <Touch style={styles.button} onPress={collect}>
        <Text style={themeText.title}>{uploading ? '正在上传...' : '采集'}</Text>
      </Touch>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 30, paddingTop: 50, paddingBottom: 30 },
  circle: { width: side, height: side, borderRadius: side / 2 },
  none: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: themeVars.color_brand,
  },
  button: {
    height: 40,
    alignSelf: 'stretch',
    marginHorizontal: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: themeVars.color_line,
    borderRadius: 5,
    backgroundColor: themeVars.color_fill,
  },
});
