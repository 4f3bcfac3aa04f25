import { useEffect, useRef, type ReactNode } from 'react';
import { Animated, BackHandler, Modal, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { dropHeldPress } from './dropPress';
import { themeVars } from '../../theme/theme';
import { BOTTOM, HEIGHT } from '../../theme/window';

interface SlideUpProps {
  visible: boolean;
  /** Called by a tap outside and by the back key; the owner then hides it. */
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A sheet that slides up from the bottom edge, over the dimmed page. */
export function SlideUp({ visible, onClose, style, children }: SlideUpProps) {
  const place = useRef(new Animated.Value(1)).current;
  const latest = useRef(onClose);
  useEffect(() => {
    latest.current = onClose;
  });
  useEffect(() => {
    if (!visible) return undefined;
    dropHeldPress();
    place.setValue(1);
    Animated.timing(place, { toValue: 0, duration: 220, useNativeDriver: true }).start();
    // The phone hands the key to the sheet itself, a browser to the page below it.
    const key = BackHandler.addEventListener('hardwareBackPress', () => {
      latest.current();
      return true;
    });
    return () => key.remove();
  }, [place, visible]);

  return (
    <Modal transparent visible={visible} animationType="fade" onRequestClose={onClose}>
      <Pressable style={styles.mask} accessibilityRole="button" accessibilityLabel="关闭" onPress={onClose} />
      <Animated.View
        style={[
          styles.sheet,
          style,
          { transform: [{ translateY: place.interpolate({ inputRange: [0, 1], outputRange: [0, HEIGHT / 2] }) }] },
        ]}
      >
        {children}
      </Animated.View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  mask: { flex: 1, backgroundColor: 'rgba(0,0,0,0.4)' },
  sheet: { maxHeight: '70%', paddingBottom: BOTTOM, backgroundColor: themeVars.color_fill },
});
