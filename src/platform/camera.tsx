/*
 * Turns the native camera view's events into promises. A parent calls an operation through the
 * ref, which sends a command to the native view, and the picture, film or failure event that comes
 * back settles the promise kept in `waiting`.
 */
import { useImperativeHandle, useRef, type ComponentRef } from 'react';
import type { CameraViewProps } from './camera.types';
import NativeView, { Commands } from './CameraViewNativeComponent';

interface Waiting {
  resolve: (file: { uri: string }) => void;
  reject: (error: Error) => void;
}
type View = ComponentRef<typeof NativeView>;

/** What the phone's camera sees, for photos and films. The flash goes off where it is too dark. */
export function CameraView({ ref, onReady, ...view }: CameraViewProps) {
  const native = useRef<View>(null);
  const waiting = useRef<Waiting>(undefined);
  useImperativeHandle(ref, () => {
    const answered = (ask: (to: View) => void) =>
      new Promise<{ uri: string }>((resolve, reject) => {
        // Stored before the command goes out, so that the answer finds it. There is a single slot:
        // the next operation may start only when this one has been answered.
        waiting.current = { resolve, reject };
        ask(native.current!);
      });
    return {
      takePicture: (quality) => answered((to) => Commands.takePicture(to, quality)),
      record: (quality, maxDuration) => answered((to) => Commands.record(to, quality, maxDuration)),
      // Settles nothing by itself; the promise of `record` waits for the film event.
      stopRecording: () => Commands.stopRecording(native.current!),
    };
  }, []);
  const answer = ({ nativeEvent }: { nativeEvent: { uri: string } }) => waiting.current?.resolve(nativeEvent);
  return (
    <NativeView
      {...view}
      ref={native}
      flash="auto"
      onReady={onReady}
      onPicture={answer}
      onFilm={answer}
      onFail={({ nativeEvent }) => waiting.current?.reject(new Error(nativeEvent.message))}
    />
  );
}
