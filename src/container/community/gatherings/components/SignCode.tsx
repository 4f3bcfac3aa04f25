import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { QRCode } from '~/component/pictures/QRCode';
import { Popup } from '~/component/popups/Popup';
import { SelectCell } from '~/component/rows/SelectCell';
import { themeVars } from '~/theme/theme';

interface SignCodeProps {
  id: string;
  typeID: string;
  /** Others may have signed in by it meanwhile. */
  onClose: () => void;
}

/** For who leads it: the code by which participants sign in, over the whole page until it is tapped. */
export function SignCode({ id, typeID, onClose }: SignCodeProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { width, height } = useWindowDimensions();
  const side = Math.min(width, height) * 0.8;
  const close = () => {
    setIsOpen(false);
    onClose();
  };
  return (
    <>
      <SelectCell
        title="签到二维码"
        value=" "
        showRightArrow={false}
        rightComponent={<IconFont name="scan" color={themeVars.color_text_dark_gray} />}
        onPress={() => setIsOpen(true)}
      />
      <Popup kind="box" visible={isOpen} onClose={close} style={[styles.box, { width: side }]}>
        <Touch quiet accessibilityLabel="关闭签到二维码" style={styles.code} onPress={close}>
          <QRCode text={JSON.stringify({ uuid: id, type: typeID })} size={Math.min(240, side - 2 * margin)} />
        </Touch>
      </Popup>
    </>
  );
}

/** Cameras find no code that touches the dark around it. */
const margin = 18;

const styles = StyleSheet.create({
  box: { alignSelf: 'center' },
  code: { aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
});
