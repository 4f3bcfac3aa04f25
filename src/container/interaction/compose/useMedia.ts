/*
 * Collects what goes along with a post, either up to nine photos or one film, from the camera page
 * or the phone's picker. Both ways end in the same two states, from which `files` and `kind` are
 * derived. A picked film first needs its opening picture from the native side; the promise in
 * `coming` lets publishing wait for it through `isWhole`. Camera films arrive with that picture
 * and are held at once.
 */
import { useMemo, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { imageConfig } from '~/component/pictures/imageConfig';
import { IMAGEPICKINGFAILED } from '~/component/pictures/IMAGEPICKINGFAILED';
import { Action } from '~/component/popups/Action';
import { usePageNavigation } from '~/navigation/PageContext';
import { host } from '~/platform/host';
import { mediaPicker } from '~/platform/mediaPicker';
import type { PickedMedia } from '~/platform/mediaPicker.types';
import type { LocalMedia, MediaKind } from './api';
import type { CameraResult } from './useShutter';

export const mostPhotos = 9;
/**
 * This is 52,428,800, and a film of exactly this size still passes.
 */
const largestFilm = 50 * 1024 * 1024;

/** Pickers of some phones offer films among the photos. */
const films = new Set(
  `AVI WMV RM RMVB MPEG1 MP1 MPEG2 MP2 MPEG4 MP4 3GP ASF SWF VOB DAT MOV M4V FLV F4V MTS TS IMV AMV XV QSV`.split(' '),
);
/**
 * Goes by the ending alone, in any case: "/a.b/clip.mp4" gives "MP4". Without a dot the whole path
 * is looked up, and the file counts as a photo.
 */
const isFilm = ({ path }: PickedMedia) => films.has(path.slice(path.lastIndexOf('.') + 1).toUpperCase());

const working = '正在处理...';

/** The photos or the one film of a post, and the ways to them. */
export function useMedia() {
  const navigation = usePageNavigation();
  const [photos, setPhotos] = useState<LocalMedia[]>([]);
  const [film, setFilm] = useState<LocalMedia>();
  /** A film that is still being prepared: whether it has come. */
  const coming = useRef<Promise<boolean>>(undefined);
  // The memo matters beyond speed. `usePublish` compares this list by identity to reuse finished
  // uploads, so a new array on every render would upload everything again on a second try.
  const files = useMemo(() => (film ? [film] : photos), [film, photos]);
  const kind: MediaKind | undefined = film ? 'video' : photos.length ? 'photo' : undefined;

  // More than a test: it also tells the user why nothing can be added.
  const isFull = () => {
    if (film) Toast.info('每次最多只能上传一个视频');
    else if (photos.length >= mostPhotos) Toast.info('每次最多只能上传九张图片');
    else return false;
    return true;
  };
  // Builds on the newest list and drops what exceeds the limit: 7 held and 4 added leave the first
  // 9.
  const addPhotos = (added: LocalMedia[]) => setPhotos((held) => [...held, ...added].slice(0, mostPhotos));

  const takeShot = (result: CameraResult) => {
    if (result.type === 'photo') return addPhotos([{ url: result.originUrl }]);
    const { originUrl, thumbImage, width, height } = result;
    // A scheme without a path means that there is no first picture; the film is taken as too short
    // and not kept.
    if (thumbImage === 'file://') return Toast.fail('视频时间过短');
    return setFilm({ url: originUrl, thumbImage, width, height });
  };

  // Failures end here as an empty list, so callers need no catch. The shared picker parameters are
  // spread last and win over entries of the same name.
  const pick = async (mediaType: MediaKind, maxFiles: number): Promise<PickedMedia[]> => {
    const openedAt = Date.now();
    try {
      return await mediaPicker.open({
        mediaType,
        multiple: mediaType === 'photo',
        maxFiles,
        loadingLabelText: '正在处理……',
        ...imageConfig.imagePickerParams,
      });
    } catch (error) {
      if ((error as Error).message === 'Invalid image selected') Toast.fail('无效的选择');
      else if (!IMAGEPICKINGFAILED(error as { code?: string }, openedAt)) Toast.fail('选择文件错误');
      return [];
    }
  };

  const pickPhotos = async () => {
    // With 6 photos held, 3 more may be picked. `choose` stops at nine, so this is at least 1.
    const picked = await pick('photo', mostPhotos - photos.length);
    // Films in a mixed choice are left out with one message, and the photos are still added.
    if (picked.some(isFilm)) Toast.fail('不支持上传视频文件！');
    addPhotos(picked.filter((file) => !isFilm(file)).map(({ path }) => ({ url: path })));
  };

  const pickFilm = async () => {
    const [picked] = await pick('video', 1);
    if (!picked) return;
    if (picked.size > largestFilm) return Toast.info('视频大小不能超过50M');
    Toast.preparing(working);
    // Both outcomes settle to true or false, so waiting in `isWhole` doesn't throw when the native
    // call fails.
    coming.current = host.RTModule.FirstFrameWithVideoURL(picked.path).then(
      ({ path: thumbImage, width, height }) => {
        if (!navigation.isOpen()) return false; // the mask is another page's by now
        // Set before the promise answers true, so that publishing, which waits on it, finds the
        // film held.
        setFilm({ url: picked.path, thumbImage, width, height });
        Toast.leave();
        return true;
      },
      () => {
        if (navigation.isOpen()) Toast.fail('转码错误');
        return false;
      },
    );
    await coming.current;
    // From here on `isWhole` answers true at once and `showWork` does nothing.
    coming.current = undefined;
  };

  return {
    kind,
    /** Waits for a film that is still being prepared; answers false when it doesn't come. */
    isWhole: async () => (await coming.current) ?? true,
    /** Says again that a film is being prepared, if it is. */
    showWork: () => coming.current && Toast.preparing(working),
    /** All that goes along; the same list until something in it changes. */
    files,
    photos,
    film,
    // Compares objects, not addresses, so of two entries with the same address only the given one
    // goes.
    removePhoto: (photo: LocalMedia) => setPhotos((held) => held.filter((other) => other !== photo)),
    removeFilm: () => setFilm(undefined),
    openCamera() {
      if (isFull()) return;
      Keyboard.dismiss();
      // The type is "photo" once photos are held, which rules out a film beside them, and
      // otherwise "any"; a held film has already stopped at `isFull`.
      navigation.navigate('Record', { type: kind ?? 'any', onRecord: takeShot });
    },
    choose() {
      if (isFull()) return undefined;
      // Only "photo" can arrive here, so a post with photos is offered more photos and never the
      // choice of a film.
      if (kind) return pickPhotos();
      Action.showActionSheetWithOptions({ title: '发布图片或视频', options: ['图片', '视频'] }, (choice) => {
        if (choice === 0) void pickPhotos();
        if (choice === 1) void pickFilm();
      });
      return undefined;
    },
  };
}
