import { Touch } from '~/component/buttons/Touch';
import { QRCode } from '~/component/pictures/QRCode';
import { Action } from '~/component/popups/Action';
import { usePageNavigation } from '~/navigation/PageContext';

interface ActivityQRProps {
  params: { id: string; subject?: string };
  /** Closes what holds the code. */
  subClose?: () => void;
}

const side = 200;

/** The code by which participants sign in; this phone reads it by a long press. */
export function ActivityQR({ params: { id, subject }, subClose }: ActivityQRProps) {
  const navigation = usePageNavigation();
  const text = JSON.stringify({ uuid: id, type: 'amSweepSignin' });
  const read = () =>
    Action.showActionSheetWithOptions({ options: ['识别二维码'] }, (choice) => {
      if (choice !== 0) return;
      subClose?.();
      setTimeout(() => navigation.navigate('ActivityQResult', { qrData: text, from: 'Activity' }), 300);
    });
  return (
    <Touch accessibilityLabel={`${subject ?? ''}签到二维码`} onLongPress={read}>
      <QRCode text={text} size={side} />
    </Touch>
  );
}
