import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useOwnTaps } from '../buttons/useOwnTaps';

interface BackdropProps {
  /** A tap beside what lies over the page; nothing happens without it. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The dimmed page under a popup. */
export function Backdrop({ onPress, style }: BackdropProps) {
  const { ref, isOwn } = useOwnTaps();
  return (
    <Pressable
      ref={ref}
      style={[styles.cover, style]}
      accessibilityRole="button"
      accessibilityLabel="关闭"
      onPress={(event) => isOwn(event) && onPress?.()}
    />
  );
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.4)' } });
