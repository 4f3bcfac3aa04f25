import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { CachedImage } from '~/component/CachedImages';
import { Toast } from '~/component/LGWidget/Toast';
import { IMAGEPICKINGFAILED } from '~/component/pictures/IMAGEPICKINGFAILED';
import type { PageProps } from '~/navigation/navigation.types';
import { mediaPicker } from '~/platform/mediaPicker';
import type { PickedMedia } from '~/platform/mediaPicker.types';
import { themeVars } from '~/theme/theme';

const crop = { width: 300, height: 300, circle: true };
const fromAlbum = async () => (await mediaPicker.open({ crop, compressImageQuality: 1 }))[0];
const fromCamera = () => mediaPicker.takePicture({ front: true, crop, loadingLabelText: '正在处理……' });

/** Chooses a photo for a record, or takes it away. Whoever opened the page uploads it. */
export default function ChooseAvatarPage({ params }: PageProps<'ChooseAvatarPage'>) {
  const { isAllowDelete, chooseCompleteBlock } = params;
  const [url, setUrl] = useState(params.url ?? '');
  const [isHaveContent, setIsHaveContent] = useState(!!params.isHaveContent);
  const show = (path: string) => {
    setUrl(path);
    setIsHaveContent(!!path);
    chooseCompleteBlock?.(path);
  };
  const take = async (pick: () => Promise<PickedMedia | undefined>) => {
    const openedAt = Date.now();
    try {
      const picked = await pick();
      if (picked) show(picked.path);
    } catch (error) {
      if (!IMAGEPICKINGFAILED(error as { code?: string }, openedAt)) Toast.fail('图片读取失败，请换一张重试');
    }
  };
  return (
    <ScrollView style={styles.page}>
      <CachedImage source={{ uri: url }} fallbackSource={require('~/images/head_88x88.png')} style={styles.picture} />
      <BigButton title="从手机相册选择" onPress={() => take(fromAlbum)} />
      <BigButton hollow title="拍照" style={styles.next} onPress={() => take(fromCamera)} />
      {isAllowDelete && isHaveContent && <BigButton hollow title="删除" style={styles.next} onPress={() => show('')} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  picture: { width: 300, height: 300, marginTop: themeVars.space_xl, borderRadius: 150, alignSelf: 'center' },
  next: { paddingTop: 0 },
});
