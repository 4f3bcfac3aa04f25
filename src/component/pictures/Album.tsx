import { useRef, useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { noData } from '~/component/status/noData';
import { untilRead } from '~/core/wait';
import { mediaPicker } from '~/platform/mediaPicker';
import type { PickedMedia } from '~/platform/mediaPicker.types';
import { isFilm, uploadName } from '~/service/files/pictureNames';
import { uploadPictures, type StoredPicture } from '~/service/files/uploadPictures';
import { themeVars } from '~/theme/theme';
import { useHeaderButton } from '../bars/useHeaderButton';
import { Touch } from '../buttons/Touch';
import { CachedImage } from '../CachedImages';
import { useLeaveQuestion } from '../fields/useLeaveQuestion';
import { Toast } from '../LGWidget/Toast';
import { Action } from '../popups/Action';
import { ask } from '../popups/ask';
import { sent } from '../sent';
import { EmptyListView } from '../status/EmptyListView';
import { IconFont } from './IconFont';
import { IMAGEPICKINGFAILED } from './IMAGEPICKINGFAILED';
import { UploadPanel } from './UploadPanel';

interface AlbumProps {
  /** `url`: address of the small picture, `origin` of the whole one. */
  photos: readonly { id: string; url: string; origin: string }[];
  /** Gets the whole ones of those that are shown. */
  onView: (pictures: { url: string }[], index: number) => void;
  /** Pictures can be added and taken away. */
  editable: boolean;
  /** Puts pictures that lie on the server into the album, under the names that they had on the phone. */
  onAdd: (pictures: StoredPicture[], names: string[]) => Promise<unknown>;
  onRemove: (id: string) => Promise<unknown>;
  /** Reads the album again: after each change, and after one that failed, since only its reply may have been lost. */
  onReload: () => Promise<unknown>;
  /** Without it what is chosen for the album can't be looked at. */
  onViewPicks?: (picks: PickedMedia[], index: number) => void;
  /** Of an empty album. */
  hint?: string;
}

const most = 9;
const gap = 5;
const making = { loadingLabelText: '正在处理……', compressImageQuality: 0.8 };

/** Pictures four to a row; who may edit them adds up to nine at once. */
export function Album({ photos, onView, editable, onAdd, onRemove, onReload, onViewPicks, hint }: AlbumProps) {
  const { width } = useWindowDimensions();
  const side = width / 4 - 7.5;
  const [editing, setEditing] = useState(false);
  /** Chosen for the next upload; nothing while the panel is closed. */
  const [picks, setPicks] = useState<PickedMedia[]>();
  const count = picks?.length ?? 0;
  useHeaderButton(editable ? (editing ? '完成' : '编辑') : '', () => setEditing((before) => !before));

  const add = async (pick: (room: number) => Promise<PickedMedia[]>) => {
    if (count >= most) return Toast.info('每次最多只能上传九张图片');
    const openedAt = Date.now();
    try {
      const picked = await pick(most - count);
      const pictures = picked.filter(({ path }) => !isFilm(path));
      if (pictures.length < picked.length) Toast.fail('不支持上传视频文件！');
      if (count + pictures.length > most) Toast.info('每次最多只能上传九张图片');
      setPicks((before = []) => [...before, ...pictures].slice(0, most));
    } catch (error) {
      if (!IMAGEPICKINGFAILED(error as { code?: string }, openedAt)) Toast.fail('图片读取失败，请换一张重试');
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

  useLeaveQuestion(() => count > 0);

  /** What has arrived on the server but stands in no album yet. */
  const arrived = useRef<{ picks: PickedMedia[]; names: string[]; stored: StoredPicture[] }>(undefined);
  const publish = async () => {
    if (!picks?.length) return Toast.fail('请选择图片');
    const send = async () => {
      if (arrived.current?.picks !== picks) {
        const names = picks.map(({ path, name }) => uploadName(path, name));
        const files = picks.map(({ path }, place) => ({ path, fileName: names[place]! }));
        arrived.current = { picks, names, stored: await uploadPictures(files, 10_000_000) };
      }
      await onAdd(arrived.current.stored, arrived.current.names).finally(() => void onReload());
    };
    if (await sent('发布中……', send, undefined, { isNew: true })) setPicks(undefined);
    return undefined;
  };

  /** `photos` may hold them until they have been read again: the others would move up under the finger then. */
  const [removed, setRemoved] = useState<string[]>([]);
  const shown = photos.filter(({ id }) => !removed.includes(id));
  const view = (index: number) => {
    const pictures = shown.map(({ origin }) => ({ url: origin }));
    onView(pictures, index);
  };
  const remove = (id: string) => {
    const send = async () => {
      await onRemove(id).catch(async (error) => {
        await untilRead(onReload());
        throw error;
      });
      setRemoved((before) => [...before, id]);
      void onReload();
    };
    return sent('正在提交...', send, '删除成功！', { seconds: 1 });
  };
  const askToRemove = (id: string) =>
    ask('注意', '确认删除图片？', [
      { text: '确定', onPress: () => remove(id) },
      { text: '取消', style: 'cancel' },
    ]);

  return (
    <View style={styles.page}>
      {picks && (
        <UploadPanel
          picks={picks}
          onAdd={count < most ? addMore : undefined}
          onView={onViewPicks && ((place) => onViewPicks(picks, place))}
          onRemove={(pick) => setPicks(picks.filter((other) => other !== pick))}
          onPublish={publish}
          onCancel={() => setPicks(undefined)}
        />
      )}
      <FlatList
        numColumns={4}
        windowSize={3}
        data={shown}
        keyExtractor={({ id }) => id}
        style={styles.album}
        contentContainerStyle={styles.photos}
        ListEmptyComponent={<EmptyListView title="暂无照片" imageSource={noData.album} subTitle={hint} />}
        renderItem={({ item: { id, url }, index }) => (
          <View>
            <Touch accessibilityLabel={`照片${index + 1}`} onPress={() => view(index)}>
              <CachedImage source={{ uri: url }} style={{ width: side, height: side, margin: gap / 2 }} />
            </Touch>
            {editable && editing && (
              <Touch accessibilityLabel={`删除照片${index + 1}`} style={styles.remove} onPress={() => askToRemove(id)}>
                <IconFont name="close" size={14} color={themeVars.color_fill} />
              </Touch>
            )}
          </View>
        )}
      />
      {editable && (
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
