import { useMemo } from 'react';
import qrcode from 'qrcode-generator';
import Svg, { Path } from 'react-native-svg';
import { Touch } from '../../../../../component/buttons/Touch';
import { Action } from '../../../../../component/popups/Action';
import { themeVars } from '../../../../../theme/theme';
import { usePageNavigation } from '../../../../../navigation/PageContext';

interface ActivityQRProps {
  params: { id: string; subject?: string };
  /** Closes what holds the code. */
  subClose?: () => void;
}

const side = 200;

/** A code's black modules as one path. */
function modules(text: string): { path: string; count: number } {
  const code = qrcode(0, 'M');
  code.addData(text, 'Byte');
  code.make();
  const count = code.getModuleCount();
  let path = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      if (code.isDark(row, column)) path += `M${column},${row}h1v1h-1z`;
    }
  }
  return { path, count };
}

/** The code by which participants sign in; this phone reads it by a long press. */
export function ActivityQR({ params: { id, subject }, subClose }: ActivityQRProps) {
  const navigation = usePageNavigation();
  const text = JSON.stringify({ uuid: id, type: 'amSweepSignin' });
  const { path, count } = useMemo(() => modules(text), [text]);
  const read = () =>
    Action.showActionSheetWithOptions({ options: ['识别二维码'] }, (choice) => {
      if (choice !== 0) return;
      subClose?.();
      setTimeout(() => navigation.navigate('ActivityQResult', { qrData: text, from: 'Activity' }), 300);
    });
  return (
    <Touch accessibilityLabel={`${subject ?? ''}签到二维码`} onLongPress={read}>
      <Svg width={side} height={side} viewBox={`0 0 ${count} ${count}`}>
        <Path d={path} fill={themeVars.color_text_black} />
      </Svg>
    </Touch>
  );
}
