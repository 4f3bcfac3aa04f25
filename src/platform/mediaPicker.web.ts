import type { MediaPicker, PickedMedia, PickingFailure } from './mediaPicker.types';
import { shortToast } from './shortToast';
import { notice } from './web/notice';

const accepted = { photo: 'image/*', video: 'video/*', any: 'image/*,video/*' };

const failure = (code: PickingFailure, message: string) => Object.assign(new Error(message), { code });

const choose = (accept: string, multiple: boolean): Promise<File[]> =>
  new Promise((resolve, reject) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple });
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => reject(failure('cancelled', 'Nothing was chosen'));
    input.click();
  });

async function compress(file: File, picture: ImageBitmap, quality: number): Promise<Blob> {
  if (quality >= 1 || file.type !== 'image/jpeg') return file; // others would lose what is see-through or moves
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  canvas.getContext('2d')!.drawImage(picture, 0, 0);
  const smaller = await canvas.convertToBlob({ type: file.type, quality });
  return smaller.size < file.size ? smaller : file;
}

const measureVideo = (address: string): Promise<{ width: number; height: number }> =>
  new Promise((resolve, reject) => {
    const video = document.createElement('video');
    video.preload = 'metadata';
    video.onloadedmetadata = () => resolve({ width: video.videoWidth, height: video.videoHeight });
    video.onerror = () => reject(failure('other', 'The video cannot be read'));
    video.src = address;
  });

/** Pages take a file's name from the end of its address, which a blob's own address doesn't have. */
const addressOf = (content: Blob, { name }: File) =>
  `${URL.createObjectURL(content)}#/${name.replace(/[\\/"'()]/g, '_')}`;

async function prepare(file: File, quality: number): Promise<PickedMedia> {
  const { name, type: mime } = file;
  if (mime.startsWith('video/')) {
    const path = addressOf(file, file);
    return { path, ...(await measureVideo(path)), mime, name, size: file.size };
  }
  const picture = await createImageBitmap(file).catch(() => {
    throw failure('other', 'The picture cannot be read');
  });
  const { width, height } = picture;
  const content = await compress(file, picture, quality);
  return { path: addressOf(content, file), width, height, mime, name, size: content.size };
}

export const mediaPicker: MediaPicker = {
  async open({ mediaType = 'photo', multiple = false, maxFiles = 1, loadingLabelText, compressImageQuality = 1 } = {}) {
    const most = multiple ? maxFiles : 1;
    const chosen = await choose(accepted[mediaType], most > 1);
    // a browser's own dialog knows no limit
    if (chosen.length > most) shortToast(`最多选择${most}项`);
    const hide = loadingLabelText ? notice(loadingLabelText) : undefined;
    try {
      return await Promise.all(chosen.slice(0, most).map((file) => prepare(file, compressImageQuality)));
    } finally {
      hide?.();
    }
  },
};
