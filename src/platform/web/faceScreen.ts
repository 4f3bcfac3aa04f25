import { raiseHostEvent } from '../hostEvents.web';
import { openCameraScreen } from './overlay';

interface Activity {
  id: string;
  subject?: string;
  /** "all": one face after the other. */
  signType?: string;
}

/** What the app handed over about its user. */
export interface HostUser {
  token?: string;
  defaultUrl?: string;
}

const pace = 3000;

/** Signs people in by their faces: photographs who stands there and asks the customer's server who it is. */
export function openFaceScreen(
  { id, subject = '', signType }: Activity,
  { token = '', defaultUrl = '' }: HostUser,
): void {
  const { frame, video, text, end, opened } = openCameraScreen('人脸签到', {
    onClose() {
      clearInterval(timer);
      raiseHostEvent('NativeEvent_FaceSignRefresh');
    },
  });
  end.textContent = '结束';
  const say = (line: string) => (text.textContent = `${subject}\n${line}`);
  say('请将脸部对准中央位置');

  const send = async (path: string, init: RequestInit) => {
    const headers = { authorization: token, ...init.headers };
    const { success, errorMsg, data } = await (
      await fetch(defaultUrl + path, { ...init, method: 'POST', headers })
    ).json();
    if (!success) throw new Error(errorMsg);
    return data;
  };
  const look = async () => {
    const canvas = new OffscreenCanvas(video.videoWidth, video.videoHeight);
    canvas.getContext('2d')!.drawImage(video, 0, 0);
    const form = new FormData();
    form.append('file', await canvas.convertToBlob({ type: 'image/jpeg' }), 'face.jpg');
    const box = `top=0&right=${canvas.width}&bottom=${canvas.height}&left=0`;
    const found = await send(`/api/ruvoSmUserFace/recognise?${box}`, { body: form });
    if (!found) return say('没有识别到，请再试试');
    if (!frame.isConnected) return;
    await send('/api/amUser2activity/signin', {
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ activityId: id, uuid: found.uuid, feeling: found.uuid }),
    });
    say('签到成功');
    if (signType !== 'all') setTimeout(() => frame.close(), 1000);
  };
  let looking = false;
  const timer = setInterval(async () => {
    await opened;
    if (looking || !frame.isConnected || !video.videoWidth) return;
    looking = true;
    await look().catch((error: Error) => say(error.message));
    looking = false;
  }, pace);
}
