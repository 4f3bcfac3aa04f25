/*
 * Places its children one window width to the right and moves them to their own position within
 * 220 milliseconds, once per mount. The native driver keeps the motion independent of work on the
 * JavaScript thread.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Dimensions } from 'react-native';

/** Comes in from the right. */
export function SlideIn({ style, children }: { style: any; children: ReactNode }) {
  const [from] = useState(() => new Animated.Value(Dimensions.get('window').width));
  useEffect(() => {
    Animated.timing(from, { toValue: 0, duration: 220, useNativeDriver: true }).start();
  }, [from]);
  return <Animated.View style={[style, { transform: [{ translateX: from }] }]}>{children}</Animated.View>;
}
