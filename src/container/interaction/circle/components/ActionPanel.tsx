/*
 * Shows an icon that opens a small panel with two answers, like and discuss, which slides in from
 * the right over the rest of the line. The open state mounts the panel, and an animated offset
 * moves it between hidden (134) and in place (0). While open, the component listens for
 * CLOSE_SWIPE_ACTION, so code elsewhere can shut it without holding a reference to it. Both
 * answers and the opener call closeActionPanels before they do their own work.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, DeviceEventEmitter, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { look } from '~/container/interaction/look';
import { callOnceInInterval } from '~/core/tapGuard';
import { themeText, themeVars } from '~/theme/theme';
import { CLOSE_SWIPE_ACTION, closeActionPanels } from '../actionPanels';

interface ActionPanelProps {
  /** Whether the user likes the post already. */
  like: boolean;
  onLike: () => void;
  onDiscuss: () => void;
}

/**
 * Serves as the panel's least width and as its starting offset: shifted right by 134, a panel of
 * that width lies outside the frame, whose hidden overflow clips it.
 */
const width = 134;

/** The two answers to a post, behind the icon at the end of its line. */
export function ActionPanel({ like, onLike, onDiscuss }: ActionPanelProps) {
  const [open, setOpen] = useState(false);
  const place = useRef(new Animated.Value(width)).current;

  useEffect(() => {
    // A closed panel has no listener, so in a long list just the open ones react to the event.
    if (!open) return undefined;
    const slide = (toValue: number) => Animated.timing(place, { toValue, duration: 50, useNativeDriver: true });
    slide(0).start();
    const listener = DeviceEventEmitter.addListener(CLOSE_SWIPE_ACTION, (animate?: boolean) => {
      // The panel stays mounted until the slide has ended; setting the state first would remove it
      // before the movement could be seen.
      if (animate) slide(width).start(() => setOpen(false));
      else setOpen(false);
    });
    // Putting the offset back to 134 lets the next opening slide in again instead of starting in
    // place.
    return () => {
      listener.remove();
      place.setValue(width);
    };
  }, [open, place]);

  const answer = (act: () => void) => () => {
    closeActionPanels(true);
    act();
  };
  return (
    <View style={styles.row}>
      {open && (
        <View style={styles.frame}>
          <Animated.View style={[styles.panel, { transform: [{ translateX: place }] }]}>
            <Touch style={styles.button} onPress={answer(() => callOnceInInterval(onLike))}>
              <IconFont name="like" size={16} color={themeVars.color_fill} />
              <Text style={styles.text}>{like ? '取消' : '点赞'}</Text>
            </Touch>
            <View style={styles.line} />
            <Touch style={styles.button} onPress={answer(onDiscuss)}>
              <IconFont name="pinglun" size={16} color={themeVars.color_fill} />
              <Text style={styles.text}>评论</Text>
            </Touch>
          </Animated.View>
        </View>
      )}
      <Touch
        style={styles.opener}
        accessibilityLabel="点赞或评论"
        aria-expanded={open}
        onPress={() => {
          // The state here is the one from before the tap: a tap on an open panel just closes it,
          // and a tap on a closed one opens it after the close call has gone out.
          closeActionPanels(true);
          if (!open) setOpen(true);
        }}
      >
        <IconFont name="pinglun" size={20} color={themeVars.color_text_dark_gray} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // over the rest of the line, so that nothing in it has to move; wide enough for large letters
  frame: {
    position: 'absolute',
    right: 32,
    width: 240,
    alignItems: 'flex-end',
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  panel: {
    minWidth: width,
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: themeVars.radius_sm,
    backgroundColor: look.panel,
  },
  button: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: themeVars.space_xs,
    paddingHorizontal: themeVars.space_md,
  },
  text: { ...themeText.fact, color: themeVars.color_fill },
  line: { width: 1, height: 16, backgroundColor: look.panelLine },
  opener: { minHeight: 32, paddingLeft: themeVars.space_lg, justifyContent: 'center' },
});
