import { failureText } from '../../../../../core/request/failure';
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touch } from '../../../../../component/buttons/Touch';
import { CachedImage } from '../../../../../component/CachedImages';
import { Toast } from '../../../../../component/LGWidget/Toast';
import { IconFont } from '../../../../../component/pictures/IconFont';
import { IMAGEPICKINGFAILED } from '../../../../../component/pictures/IMAGEPICKINGFAILED';
import { Action } from '../../../../../component/popups/Action';
import { ask } from '../../../../../component/popups/ask';
import { EmptyListView } from '../../../../../component/status/EmptyListView';
import type { PageProps } from '../../../../../navigation/navigation.types';
import { mediaPicker } from '../../../../../platform/mediaPicker';
import type { PickedMedia } from '../../../../../platform/mediaPicker.types';
import { loadAsync, SET_IMAGES_OBJECT } from '../../../../../store/actions';
import { store, useStoreState } from '../../../../../store/store';
import { themeVars } from '../../../../../theme/theme';
import { activityTypes } from '../../types';
import { useHeaderButton } from '../../../../../component/bars/useHeaderButton';
import { addPhotos, deletePhoto, uploadPictures } from '../api';
import { UploadPanel } from '../components/UploadPanel';
import { isFilm, uploadName } from '../fileNames';

const most = 9;
const gap = 5;
const making = { loadingLabelText: '正在处理……', compressImageQuality: 0.8 };
const reload = () => void store.dispatch(loadAsync(activityTypes.REFRESH_ACTIVITY_DETAIL));

/** The pictures of the open activity; its organiser adds and removes them. */
export default function ActivityPhotosPage({ navigation, params }: PageProps<'ActivityPhotosPage'>) {
  const { photosThumbnail, photosOrigin } = useStoreState(({ activityImages }) => activityImages);
  const openId = useStoreState(({ activityDetail }) => activityDetail.id ?? '');
  const activityId = params.id ?? openId;
  const operation = useStoreState(({ activityDetail }) => !!activityDetail.operation) && activityId === openId;
  const { width } = useWindowDimensions();
  const side = width / 4 - 7.5;
  const [editing, setEditing] = useState(false);
  /** Chosen for the next upload; nothing while the panel is closed. */
  const [picks, setPicks] = useState<PickedMedia[]>();
  const count = picks?.length ?? 0;
  useHeaderButton(operation ? (editing ? '完成' : '编辑') : '', () => setEditing((before) => !before));

  const view = (images: { url?: string; path?: string }[], index: number) => {
    void store.dispatch(loadAsync(SET_IMAGES_OBJECT, { images, index }));
    navigation.navigate('ImageViewer');
  };

  const add = async (pick: (room: number) => Promise<PickedMedia[]>) => {
    if (count >= most) return Toast.info('每次最多只能上传九张图片');
    const openedAt = Date.now();
    try {
      const picked = await pick(most - count);
      const pictures = picked.filter(({ path }) => !isFilm(path));
      if (pictures.length < picked.length) Toast.fail('不支持上传视频文件！');
      setPicks((before = []) => [...before, ...pictures]);
    } catch (error) {
      IMAGEPICKINGFAILED(error as { code?: string }, openedAt);
    }
  };
  const takePhoto = () => add(async () => [await mediaPicker.takePicture(making)]);
  const choosePhotos = () =>
    add((room) => mediaPicker.open({ ...making, mediaType: 'photo', multiple: true, maxFiles: room }));
  const addMore = () =>
    Action.showActionSheetWithOptions({ options: ['拍照', '从手机相册选择'] }, (choice) => {
      if (choice === 0) void takePhoto();
      if (choice === 1) void choosePhotos();
    });

  const publishing = useRef(false);
  /** What has arrived on the server but stands in no album yet. */
  const arrived = useRef<{ picks: PickedMedia[]; photos: { thumbnail?: string; origin: string }[] }>(undefined);
  const publish = async () => {
    if (publishing.current) return;
    if (!picks?.length) return Toast.fail('请选择图片');
    publishing.current = true;
    Toast.loading('发布中……');
    try {
      if (arrived.current?.picks !== picks) {
        const stored = await uploadPictures(
          picks.map(({ path, name }) => ({ path, fileName: uploadName(path, name) })),
          10_000_000,
        );
        arrived.current = { picks, photos: stored.map(({ thumbnail, url }) => ({ thumbnail, origin: url })) };
      }
      await addPhotos(activityId, arrived.current.photos);
      Toast.hide();
      setPicks(undefined);
      reload();
    } catch (error) {
      Toast.fail(failureText(error));
    }
    publishing.current = false;
  };

  const remove = async (id: string) => {
    Toast.loading('正在提交...');
    try {
      await deletePhoto(activityId, id);
      reload();
      Toast.success('删除成功！', 1);
    } catch (error) {
      Toast.fail(failureText(error));
    }
  };
  const askToRemove = (id: string) =>
    ask('注意', '确认删除图片？', [
      { text: '确定', onPress: () => void remove(id) },
      { text: '取消', style: 'cancel' },
    ]);

  return (
    <View style={styles.page}>
      {picks && (
        <UploadPanel
          picks={picks}
          onAdd={count < most ? addMore : undefined}
          onView={(place) => view(picks, place)}
          onRemove={(pick) => setPicks(picks.filter((other) => other !== pick))}
          onPublish={publish}
          onCancel={() => setPicks(undefined)}
        />
      )}
      <FlatList
        numColumns={4}
        data={photosThumbnail}
        keyExtractor={({ id }) => id}
        style={styles.album}
        contentContainerStyle={styles.photos}
        ListEmptyComponent={<EmptyListView title="暂无照片" subTitle="请添加活动照片" />}
        renderItem={({ item: { id, url }, index }) => (
          <View>
            <Touch accessibilityLabel={`照片${index + 1}`} onPress={() => view(photosOrigin, index)}>
              <CachedImage source={{ uri: url }} style={{ width: side, height: side, margin: gap / 2 }} />
            </Touch>
            {operation && editing && (
              <Touch accessibilityLabel={`删除照片${index + 1}`} style={styles.remove} onPress={() => askToRemove(id)}>
                <IconFont name="close" size={14} color={themeVars.color_fill} />
              </Touch>
            )}
          </View>
        )}
      />
      {operation && (
        <View style={styles.bar}>
          <Touch accessibilityLabel="拍照" style={styles.action} onPress={takePhoto}>
            <IconFont name="photo" />
          </Touch>
          <Touch accessibilityLabel="从手机相册选择" style={styles.action} onPress={choosePhotos}>
            <IconFont name="picture" />
          </Touch>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  album: { flex: 1 },
  photos: { flexGrow: 1, padding: gap / 2 },
  remove: {
    position: 'absolute',
    top: gap / 2,
    right: gap / 2,
    padding: themeVars.space_xs,
    backgroundColor: themeVars.color_on_picture,
  },
  bar: { height: 45, flexDirection: 'row', backgroundColor: themeVars.color_fill },
  action: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
