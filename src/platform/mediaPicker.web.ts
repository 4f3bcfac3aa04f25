/*
 * Picks pictures and videos through the browser's file dialog. `choose` yields the files, then
 * `prepareAll` runs each through `prepare`, which crops, measures and compresses it and gives it a
 * local address. Failures made here carry a `PickingFailure` as `code`, as callers expect from the
 * phone's picker.
 */
import type { CropFrame, MediaPicker, PickedMedia, PickingFailure, PickingOptions } from './mediaPicker.types';
import { shortToast } from './shortToast';
import { localAddress } from './web/localAddress';
import { notice } from './web/notice';

const accepted = { photo: 'image/*', video: 'video/*', any: 'image/*,video/*' };

const failure = (code: PickingFailure, message: string) => Object.assign(new Error(message), { code });

const choose = (accept: string, { multiple = false, capture = '' } = {}): Promise<File[]> =>
  new Promise((resolve, reject) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple });
    if (capture) input.setAttribute('capture', capture); // phones' browsers open the camera, others ask for a file
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => reject(failure('cancelled', 'Nothing was chosen'));
    // Browsers open the dialog only in response to a user's action, so nothing slow should come
    // before this click.
    input.click();
  });

const read = (file: File): Promise<ImageBitmap> =>
  createImageBitmap(file).catch(() => {
    throw failure('other', 'The picture cannot be read');
  });

async function compress(file: File, picture: ImageBitmap, quality: number): Promise<Blob> {
  if (quality >= 1 || file.type !== 'image/jpeg') return file; // others would lose what is see-through or moves
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  canvas.getContext('2d')!.drawImage(picture, 0, 0);
  const smaller = await canvas.convertToBlob({ type: file.type, quality });
  // Encoding anew can make an already small file larger; then the original is kept.
  return smaller.size < file.size ? smaller : file;
}

/** Browsers have no cropping dialog: the middle of the picture is taken. */
async function cut(file: File, { width, height }: CropFrame): Promise<File> {
  const picture = await read(file);
  // The larger ratio makes the picture cover the whole frame. For 400×200 in a frame of 100×100 it
  // is max(0.25, 0.5) = 0.5: drawn at 200×100 from x = -50, the picture loses 50 pixels on the
  // left and right.
  const scale = Math.max(width / picture.width, height / picture.height);
  const [drawnWidth, drawnHeight] = [picture.width * scale, picture.height * scale];
  const canvas = new OffscreenCanvas(width, height);
  canvas
    .getContext('2d')!
    .drawImage(picture, (width - drawnWidth) / 2, (height - drawnHeight) / 2, drawnWidth, drawnHeight);
  // PNG stays PNG to keep its transparency; everything else becomes JPEG, which `compress` can
  // still shrink afterwards.
  const type = file.type === 'image/png' ? file.type : 'image/jpeg';
  return new File([await canvas.convertToBlob({ type })], file.name, { type });
}

const measureVideo = (address: string): Promise<{ width: number; height: number }> =>
  new Promise((resolve, reject) => {
    const video = document.createElement('video');
    video.preload = 'metadata';
    // Metadata is enough for the dimensions, so there is no wait for the whole film.
    video.onloadedmetadata = () => resolve({ width: video.videoWidth, height: video.videoHeight });
    video.onerror = () => reject(failure('other', 'The video cannot be read'));
    video.src = address;
  });

type Preparation = Pick<PickingOptions, 'compressImageQuality' | 'crop'>;

/**
 * Cropping comes first, so that width, height and size describe the cropped picture. Compression
 * changes neither dimensions nor type, only `size`, which is therefore taken from the compressed
 * content.
 */
async function prepare(chosen: File, { compressImageQuality = 1, crop }: Preparation): Promise<PickedMedia> {
  const file = crop ? await cut(chosen, crop) : chosen;
  const { name, type: mime } = file;
  if (mime.startsWith('video/')) {
    const path = localAddress(file, name);
    return { path, ...(await measureVideo(path)), mime, name, size: file.size };
  }
  const picture = await read(file);
  const { width, height } = picture;
  const content = await compress(file, picture, compressImageQuality);
  return { path: localAddress(content, name), width, height, mime, name, size: content.size };
}

async function prepareAll(files: File[], options: Preparation & Pick<PickingOptions, 'loadingLabelText'>) {
  const hide = options.loadingLabelText ? notice(options.loadingLabelText) : undefined;
  try {
    // Results keep the order of the files, however long each takes. One unreadable file fails the
    // whole choice, and the label is hidden either way.
    return await Promise.all(files.map((file) => prepare(file, options)));
  } finally {
    hide?.();
  }
}

export const mediaPicker: MediaPicker = {
  async open({ mediaType = 'photo', multiple = false, maxFiles = 1, ...options } = {}) {
    // `maxFiles` counts only together with `multiple`: 9 without it still means one file.
    const most = multiple ? maxFiles : 1;
    const chosen = await choose(accepted[mediaType], { multiple: most > 1 });
    // a browser's own dialog knows no limit
    if (chosen.length > most) shortToast(`最多选择${most}项`);
    return prepareAll(chosen.slice(0, most), options);
  },
  async takePicture({ front = false, ...options } = {}) {
    // Asks for the front or back camera; where the browser ignores that, the user picks an image
    // file instead.
    const chosen = await choose(accepted.photo, { capture: front ? 'user' : 'environment' });
    const [picture] = await prepareAll(chosen.slice(0, 1), options);
    return picture!;
  },
};
