/*
 * Builds a full-window dialog with a mirrored camera picture, a line of text and an end button,
 * and returns these parts for the caller to fill in. The dialog opens at once and the camera
 * arrives later, so either may be gone before the other; in both orders the tracks are stopped.
 */
import { showHostScreen } from './hostScreen';

/** A screen of the host's own over the page, with the browser's camera in it, until it is closed. */
export function openCameraScreen(label: string, { audio = false, onClose }: { audio?: boolean; onClose?: () => void }) {
  const frame = document.createElement('dialog');
  frame.setAttribute('aria-label', label);
  frame.style.cssText =
    'border:0;padding:0;width:100vw;height:100vh;max-width:none;max-height:none;background:#111;color:#fff;font:16px sans-serif';
  const video = document.createElement('video');
  Object.assign(video, { autoplay: true, muted: true, playsInline: true });
  video.style.cssText = 'width:100%;height:100%;object-fit:cover;transform:scaleX(-1)';
  const text = document.createElement('p');
  text.style.cssText =
    'position:absolute;left:0;right:0;top:0;margin:0;padding:16px;background:#0008;white-space:pre-line';
  const end = document.createElement('button');
  end.style.cssText =
    'position:absolute;left:50%;bottom:32px;transform:translateX(-50%);border:0;border-radius:24px;padding:12px 32px;background:#E22829;color:#fff;font-size:16px';
  end.onclick = () => frame.close();
  frame.append(video, text, end);
  showHostScreen(frame);

  let stream: MediaStream | undefined;
  // The second request drops the sound, so a missing or refused microphone still leaves a picture.
  // `opened` resolves even when both requests fail.
  const opened = navigator.mediaDevices
    .getUserMedia({ video: { facingMode: 'user' }, audio })
    .catch(() => navigator.mediaDevices.getUserMedia({ video: true }))
    .then(
      async (camera) => {
        // The dialog may be closed while the browser still asks for permission. `onclose` has then
        // run without a stream, and the camera would stay on.
        if (!frame.isConnected) return camera.getTracks().forEach((track) => track.stop());
        stream = camera;
        video.srcObject = camera;
        await video.play().catch(() => {}); // closed meanwhile
      },
      () => {
        text.textContent += '\n无法使用相机';
      },
    );
  frame.onclose = () => {
    stream?.getTracks().forEach((track) => track.stop());
    onClose?.();
  };
  return { frame, video, text, end, opened };
}
