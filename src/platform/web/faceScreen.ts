import { raiseHostEvent } from '../hostEvents.web';
import { callServer, type HostUser } from './customerServer';
import { openCameraScreen } from './overlay';

interface Activity {
  id: string;
  subject?: string;
  /** "all": one face after the other. */
  signType?: string;
}

const pace = 3000;

/** Signs people in by their faces: photographs who stands there and asks the customer's server who it is. */
export function openFaceScreen({ id, subject = '', signType }: Activity, user: HostUser): void {
  const { frame, video, text, end, opened } = openCameraScreen('人脸签到', {
    onClose() {
      clearInterval(timer);
      raiseHostEvent('NativeEvent_FaceSignRefresh');
    },
  });
  end.textContent = '结束';
  const say = (line: string) => (text.textContent = `${subject}\n${line}`);
  say('请将脸部对准中央位置');

  const look = async () => {
    const canvas = new OffscreenCanvas(video.videoWidth, video.videoHeight);
    canvas.getContext('2d')!.drawImage(video, 0, 0);
    const form = new FormData();
    form.append('file', await canvas.convertToBlob({ type: 'image/jpeg' }), 'face.jpg');
    const box = `top=0&right=${canvas.width}&bottom=${canvas.height}&left=0`;
    const found = await callServer(user, `/api/ruvoSmUserFace/recognise?${box}`, { method: 'POST', body: form });
    if (!found) return say('没有识别到，请再试试');
    if (!frame.isConnected) return;
    await callServer(user, '/api/amUser2activity/signin', {
      json: { activityId: id, uuid: found.uuid, feeling: found.uuid },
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
