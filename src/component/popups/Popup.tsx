import { useEffect, useRef, type ReactNode } from 'react';
import {
  Animated,
  BackHandler,
  Modal,
  StatusBar,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useIsOnTop } from '~/navigation/topPage';
import { themeVars } from '~/theme/theme';
import { BOTTOM } from '~/theme/window';
import { PopupLayers } from '../LGWidget/Window';
import { Backdrop } from './Backdrop';
import { dropHeldPress } from './dropPress';

interface PopupProps {
  visible: boolean;
  /** Called by a tap outside and by the back key; the owner then hides it. Without it only its owner closes it. */
  onClose?: () => void;
  /** A sheet at the bottom edge, a box in the middle, or the whole window. */
  kind?: 'sheet' | 'box' | 'full';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Whatever opens over a page and is not a page itself. Toasts show above it, and a loading mask blocks it; it goes with
 * its page, and waits while another one lies above that.
 */
export function Popup({ visible, ...popup }: PopupProps) {
  const isOnTop = useIsOnTop();
  return visible && isOnTop && <OpenPopup {...popup} />;
}

function OpenPopup({ onClose, kind = 'sheet', style, children }: Omit<PopupProps, 'visible'>) {
  const { height } = useWindowDimensions();
  const place = useRef(new Animated.Value(1)).current;
  const latest = useRef(onClose);
  useEffect(() => {
    latest.current = onClose;
  });
  useEffect(() => {
    dropHeldPress();
    Animated.timing(place, { toValue: 0, duration: 220, useNativeDriver: true }).start();
    // The phone hands the key to the popup itself, a browser to the page below it.
    const key = BackHandler.addEventListener('hardwareBackPress', () => {
      latest.current?.();
      return true;
    });
    return () => key.remove();
  }, [place]);

  const slides = { translateY: place.interpolate({ inputRange: [0, 1], outputRange: [0, height / 2] }) };
  return (
    <Modal
      transparent
      // Not under the phone's buttons too: they would cover the last row, and the keyboard whatever is typed into.
      statusBarTranslucent
      animationType="none"
      onRequestClose={() => onClose?.()}
    >
      <View style={[styles.window, kind === 'box' && styles.middle]}>
        {kind !== 'full' && <Backdrop onPress={onClose} />}
        <Animated.View style={[styles[kind], style, kind === 'sheet' && { transform: [slides] }]}>
          {children}
        </Animated.View>
      </View>
      <PopupLayers />
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end' },
  middle: { justifyContent: 'center', paddingHorizontal: themeVars.space_xl * 2 },
  sheet: { maxHeight: '70%', paddingBottom: BOTTOM, backgroundColor: themeVars.color_fill },
  box: {
    maxHeight: '80%',
    borderRadius: themeVars.space_md,
    overflow: 'hidden',
    backgroundColor: themeVars.color_fill,
  },
  full: { flex: 1, paddingTop: StatusBar.currentHeight, backgroundColor: themeVars.color_fill },
});
