import { useCallback, useEffect, useRef, useState, type RefObject } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { usePageNavigation } from '~/navigation/PageContext';
import { useHandBack } from '~/navigation/useHandBack';
import type { Camera } from '~/platform/camera.types';
import { host } from '~/platform/host';

/** What the camera page hands back; the addresses are local. */
export type CameraResult =
  | { type: 'photo'; originUrl: string }
  /** With the film's first picture and its size. */
  | { type: 'video'; originUrl: string; thumbImage: string; width: number; height: number };

// in milliseconds
const hold = 200;
const step = 100;
export const longestFilm = 15_000;
const shortestFilm = 1_000;
/** A film that was let go too early goes on to this length. */
const shortFilm = 1_500;

const working = '正在处理...';

interface ShutterOptions {
  camera: RefObject<Camera | null>;
  ready: boolean;
  photosOnly: boolean;
  onResult?: (result: CameraResult) => void;
}

/** A tap takes a photo, holding it films; either way the page then closes. */
export function useShutter({ camera, ready, photosOnly, onResult }: ShutterOptions) {
  const navigation = usePageNavigation();
  const handBack = useHandBack();
  const [filmed, setFilmed] = useState<number>();
  const state = useRef<'waiting' | 'pressed' | 'filming' | 'ending'>('waiting');
  const timers = useRef<{ next?: ReturnType<typeof setTimeout>; steps?: ReturnType<typeof setInterval> }>({}).current;
  const length = useRef(0);
  const stopTimers = useCallback(() => {
    clearTimeout(timers.next);
    clearInterval(timers.steps);
  }, [timers]);
  useEffect(() => stopTimers, [stopTimers]);

  const fail = (message: string) =>
    handBack(() => {
      stopTimers();
      Toast.fail(message);
    });
  const failWith = (otherwise: string) => (error: Error) =>
    fail(error.message === 'Camera is not running' ? '请在[设置]中打开相机权限' : otherwise);

  const finish = (result: CameraResult) =>
    handBack(() => {
      Toast.hide();
      onResult?.(result);
    });

  const takePhoto = () => {
    if (!navigation.isOpen()) return; // a finger may let go of a page that has closed
    state.current = 'ending';
    camera
      .current!.takePicture(0.6)
      .then(({ uri }) => finish({ type: 'photo', originUrl: uri }), failWith('拍照发生错误'));
  };

  const endFilm = () => {
    if (!navigation.isOpen()) return;
    state.current = 'ending';
    Toast.loading(working);
    if (length.current < shortestFilm) timers.next = setTimeout(endFilm, shortFilm - length.current);
    else {
      stopTimers();
      camera.current?.stopRecording();
    }
  };

  const keepFilm = async (originUrl: string) => {
    if (!navigation.isOpen()) return;
    stopTimers();
    Toast.loading(working);
    try {
      const { path: thumbImage, width, height } = await host.RTModule.FirstFrameWithVideoURL(originUrl);
      finish({ type: 'video', originUrl, thumbImage, width, height });
    } catch {
      fail('转码错误');
    }
  };

  const film = () => {
    state.current = 'filming';
    setFilmed(0);
    timers.steps = setInterval(() => {
      length.current += step;
      setFilmed(length.current);
      if (length.current >= longestFilm && state.current === 'filming') endFilm();
    }, step);
    camera.current!.record(2, 30).then(({ uri }) => keepFilm(uri), failWith('拍摄发生错误'));
  };

  return {
    /** Length of the film so far; none while there is no film. */
    filmed,
    press() {
      if (!ready || state.current !== 'waiting') return;
      state.current = 'pressed';
      if (!photosOnly) timers.next = setTimeout(film, hold);
    },
    release() {
      if (state.current === 'filming') endFilm();
      else if (state.current === 'pressed') {
        clearTimeout(timers.next);
        takePhoto();
      }
    },
  };
}
