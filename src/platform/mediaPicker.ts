import type { MediaPicker } from './mediaPicker.types';
import { nativeModule } from './nativeModule';

const native = nativeModule<MediaPicker>('MediaPicker');

export const mediaPicker: MediaPicker = {
  // async, so that a missing host module fails the promise and not the caller
  open: async ({ mediaType = 'photo', multiple = false, maxFiles = 1, compressImageQuality = 1, ...options } = {}) =>
    native.open({ ...options, mediaType, multiple, maxFiles, compressImageQuality }),
  takePicture: async ({ front = false, compressImageQuality = 1, ...options } = {}) =>
    native.takePicture({ ...options, front, compressImageQuality }),
};
