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
  const above = useRef<View>(null);
  const block = useRef<View>(null);
  const [room, setRoom] = useState(0);
  useLayoutEffect(() => {
    if (isPart) return;
    block.current?.measureInWindow((_x, _y, _width, own) =>
      above.current?.measureInWindow((_left, top) => {
        const free = height / 2 - toastReach - own - top;
        setRoom(Math.max(0, free > 0 ? free / 2 : height / 2 + toastReach - top));
      }),
    );
  }, [isPart, height, fontScale]);

  const button = [styles.button, { borderColor: color }];
  const word = <Text style={[styles.retry, { color }]}>{retry}</Text>;
  return (
    <>
      {/* gives way where the place is too low for it */}
      {!isPart && <View ref={above} collapsable={false} style={[styles.above, { height: room }]} />}
      <View ref={block} style={[styles.block, !isPart && styles.atTop]}>
        <Text style={[styles.title, titleStyle]}>{title}</Text>
        {onRetry ? (
          <Touch style={button} onPress={onRetry}>
            {word}
          </Touch>
        ) : (
          <View style={button}>{word}</View>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  above: { flexShrink: 1 },
  block: { alignItems: 'center' },
  atTop: { marginBottom: 'auto' },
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
