import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View, type StyleProp, type TextStyle } from 'react-native';
import { letterEdge, themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';

interface FailureProps {
  title?: string;
  retry?: string;
  /** Without it the whole place answers to a tap, and this only looks like the button. */
  onRetry?: () => void;
  /** Only a part of the page failed: it stays in the middle of that. */
  isPart?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /** Of the way out. */
  color?: string;
}

/** From the middle of the window, as far as a toast with two lines of large letters reaches. */
const toastReach = 76;

/**
 * What a failed load leaves in its place, and the way out: above the toast that tells why it failed, or below it where there
 * is no room above.
 */
export function Failure({
  title = '加载失败',
  retry = '点击重试',
  onRetry,
  isPart,
  titleStyle,
  color = '#E4322B',
}: FailureProps) {
  const { height, fontScale } = useWindowDimensions();
  const block = useRef<View>(null);
  const [marginTop, setMarginTop] = useState(0);
  const moved = useRef(0);
  useLayoutEffect(() => {
    if (isPart) return;
    block.current?.measureInWindow((_x, y, _width, own) => {
      const top = y - moved.current;
      const room = height / 2 - toastReach - own - top;
      moved.current = Math.max(0, room > 0 ? room / 2 : height / 2 + toastReach - top);
      setMarginTop(moved.current);
    });
  }, [isPart, height, fontScale]);

  const button = [styles.button, { borderColor: color }];
  const word = <Text style={[styles.retry, { color }]}>{retry}</Text>;
  return (
    <View ref={block} style={[styles.block, !isPart && { marginTop, marginBottom: 'auto' }]}>
      <Text style={[styles.title, titleStyle]}>{title}</Text>
      {onRetry ? (
        <Touch style={button} onPress={onRetry}>
          {word}
        </Touch>
      ) : (
        <View style={button}>{word}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  // so pale that it needs an edge
  title: {
    fontSize: 20,
    textAlign: 'center',
    color: '#cdcdcd',
    ...letterEdge,
    textShadowColor: themeVars.color_text_black,
    textShadowRadius: 1,
  },
  button: {
    marginTop: 24,
    padding: themeVars.space_xl,
    borderWidth: 1,
    borderRadius: themeVars.radius_xs,
    backgroundColor: themeVars.color_fill,
  },
  retry: { fontSize: 15, textAlign: 'center' },
});
