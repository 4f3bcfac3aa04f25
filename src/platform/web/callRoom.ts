import { openCameraScreen } from './overlay';

interface Call {
  subject?: string;
  meetingNumber?: string;
  callNumber?: string;
  countDownTime?: number;
}

/** The room of a meeting, with nobody else in it. */
export function openCallRoom({ subject = '', meetingNumber, callNumber, countDownTime = 0 }: Call): void {
  let left = countDownTime;
  const number = meetingNumber ?? callNumber;
  const { text, end } = openCameraScreen('视频会议', { audio: true, onClose: () => clearInterval(timer) });
  end.textContent = '挂断';
  const show = () => {
    const wait = left > 0 ? `\n距开始还有${Math.floor(left / 60)}分${left % 60}秒` : '';
    text.textContent = `${subject}${number ? `\n会议号 ${number}` : ''}${wait}`;
    left--;
  };
  const timer = setInterval(show, 1000);
  show();
}
