/*
 * Plays the browser's camera in a video element and offers photos and films through the ref. An
 * effect opens a stream for the wanted side, keeps it in `stream` and then calls onReady, whether
 * that worked or not; the operations look at `stream` and fail while it is empty. Photos are drawn
 * from the video element, films are recorded from the stream itself, and both are answered as
 * local addresses.
 */
import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { CameraViewProps } from './camera.types';
import { localAddress } from './web/localAddress';

const notRunning = () => new Error('Camera is not running');

/** Films need sound, but a machine without a microphone takes silent ones. */
const open = (front: boolean): Promise<MediaStream> => {
  const video = { facingMode: front ? 'user' : 'environment' };
  return navigator.mediaDevices
    .getUserMedia({ video, audio: true })
    .catch(() => navigator.mediaDevices.getUserMedia({ video }));
};

/** The browser's camera. */
export function CameraView({ ref, front, onReady, style }: CameraViewProps) {
  const picture = useRef<HTMLVideoElement>(null);
  const stream = useRef<MediaStream>(undefined);
  const recorder = useRef<MediaRecorder>(undefined);
  // Holds the newest callback, so that the effect below depends on `front` alone and a new onReady
  // doesn't open the camera again.
  const ready = useRef(onReady);
  useEffect(() => {
    ready.current = onReady;
  });

  useEffect(() => {
    let ended = false;
    const end = () => {
      ended = true;
      stream.current?.getTracks().forEach((track) => track.stop());
      stream.current = undefined;
    };
    const start = async () => {
      const opened = await open(front);
      // The user may answer after the view is gone or `front` has changed. The cleanup had no
      // stream to stop at that time, so the late one is stopped here.
      if (ended) return opened.getTracks().forEach((track) => track.stop());
      stream.current = opened;
      picture.current!.srcObject = opened;
      await picture.current!.play();
    };
    start()
      .catch(() => {})
      .finally(() => !ended && ready.current());
    return end;
  }, [front]);

  useImperativeHandle(
    ref,
    () => ({
      async takePicture(quality) {
        const view = picture.current;
        // The width is 0 until the video knows the size of its frames, and there is nothing to
        // draw before that.
        if (!stream.current || !view?.videoWidth) throw notRunning();
        const canvas = new OffscreenCanvas(view.videoWidth, view.videoHeight);
        canvas.getContext('2d')!.drawImage(view, 0, 0);
        const photo = await canvas.convertToBlob({ type: 'image/jpeg', quality });
        return { uri: localAddress(photo, 'photo.jpg') };
      },
      record: (_quality, maxDuration) =>
        new Promise((resolve, reject) => {
          if (!stream.current) return reject(notRunning());
          const parts: Blob[] = [];
          const film = (recorder.current = new MediaRecorder(stream.current));
          // Seconds become milliseconds: 15 stops the film after 15000.
          const timer = setTimeout(() => film.stop(), maxDuration * 1000);
          film.ondataavailable = ({ data }) => parts.push(data);
          film.onerror = () => reject(new Error('The film broke off'));
          // Reached by the timer and by stopRecording alike. The recorder hands out its last data
          // before this event, so `parts` is complete.
          film.onstop = () => {
            clearTimeout(timer);
            resolve({ uri: localAddress(new Blob(parts, { type: 'video/webm' }), 'film.webm') });
          };
          film.start();
        }),
      stopRecording() {
        if (recorder.current?.state === 'recording') recorder.current.stop();
      },
    }),
    [],
  );

  // Turns only the view on the screen; drawImage and the recorder don't see this style.
  const mirrored = front ? 'scaleX(-1)' : undefined;
  return (
    <View style={style}>
      <video
        ref={picture}
        muted
        playsInline
        style={{ width: '100%', height: '100%', objectFit: 'cover', transform: mirrored }}
      />
    </View>
  );
}
