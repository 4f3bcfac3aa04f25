import { useEffect, useId, useLayoutEffect, useRef, type ReactNode } from 'react';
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
import { showKeyboard } from '~/platform/showKeyboard';
import { themeVars } from '~/theme/theme';
import { PopupContext } from '../buttons/useOwnTaps';
import { useBarColours } from '../frame/BarColours';
import { useCoveredEdges } from '../frame/useCoveredEdges';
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
  const id = useId();
  const { height } = useWindowDimensions();
  const colours = useBarColours();
  const { right, bottom, left, keyboard, ...covered } = useCoveredEdges();
  // Where the app's own window begins below the clock, a popup's begins behind it all the same.
  const top = covered.top || (StatusBar.currentHeight ?? 0);
  const isSheet = kind === 'sheet';
  const isFull = kind === 'full';
  const free = {
    paddingTop: top,
    paddingRight: right,
    paddingBottom: keyboard + (isSheet ? 0 : bottom),
    paddingLeft: left,
  };
  const place = useRef(new Animated.Value(1)).current;
  const latest = useRef(onClose);
  useEffect(() => {
    latest.current = onClose;
  });
  useLayoutEffect(showKeyboard, []);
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
      // Not under the buttons too, or the window would no longer end at the keyboard where the phone sees to that.
      statusBarTranslucent
      animationType="none"
      onRequestClose={() => onClose?.()}
    >
      <PopupContext.Provider value={id}>
        <View style={[styles.window, kind === 'box' && styles.middle, !isFull && free]}>
          {!isFull && <Backdrop onPress={onClose} />}
          <Animated.View style={[styles[kind], style, isFull && free, isSheet && { transform: [slides] }]}>
            {isFull && <View style={[styles.behindClock, { height: top, backgroundColor: colours.top }]} />}
            {children}
            {isSheet && <View style={{ height: bottom }} />}
          </Animated.View>
        </View>
        <View style={[styles.layers, { top, right, bottom: bottom + keyboard, left }]}>
          <PopupLayers />
        </View>
      </PopupContext.Provider>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end' },
  middle: { justifyContent: 'center' },
  sheet: { maxHeight: '70%', backgroundColor: themeVars.color_fill },
  box: {
    maxHeight: '80%',
    marginHorizontal: themeVars.space_xl * 2,
    borderRadius: themeVars.space_md,
    overflow: 'hidden',
    backgroundColor: themeVars.color_fill,
  },
  full: { flex: 1, backgroundColor: themeVars.color_fill },
  behindClock: { position: 'absolute', top: 0, left: 0, right: 0 },
  layers: { position: 'absolute', pointerEvents: 'box-none' },
});
