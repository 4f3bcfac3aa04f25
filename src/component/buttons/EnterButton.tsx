/*
 * Draws a menu entry as a tile and decides what a tap on it does. Without a mark the tile opens
 * its entry and shows a badge read from the store; with one, the tile itself is disabled, the
 * badge is gone, and a small button in the corner reports to `onEditStatusChange`. The tile does
 * not change its own status: the owner does that by passing new properties. Presses on marks are
 * compared with the last counted one, which the tiles share.
 */
import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View, type GestureResponderEvent } from 'react-native';
import { failureText } from '~/core/request/failure';
import { callOnceInInterval } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import type { MenuEntry } from '~/service/menus/menu.types';
import { openOutside } from '~/service/menus/openOutside';
import { clearMenuBadge } from '~/service/menus/unread';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { CacheableImage } from '../LGWidget/CacheableImage';
import { Toast } from '../LGWidget/Toast';
import { IconFont } from '../pictures/IconFont';
import { shortCount } from '../rows/shortCount';
import { LNG } from '../text/LNG';
import { Touch } from './Touch';

/** Marks of a tile that can be added or taken away. */
export const EnterButtonEditStatus = { plus: 'EnterButtonEditPlus', minus: 'EnterButtonEditminus' } as const;
/**
 * The union of the two strings above, under the same name, so that one import serves as value and
 * as type.
 */
export type EnterButtonEditStatus = (typeof EnterButtonEditStatus)[keyof typeof EnterButtonEditStatus];

type Entry = Pick<MenuEntry, 'title' | 'icon' | 'link' | 'params' | 'isThirdApp' | 'menuKey'>;

interface EnterButtonProps extends Entry {
  /** In place of opening the entry. */
  onPress?: () => void;
  onLongPress?: () => void;
  /** While it is set, only the mark answers to taps. */
  editStatus?: EnterButtonEditStatus;
  /** Of the mark. */
  disabled?: boolean;
  /**
   * Receives the mark that was pressed, not the one that should follow.
   */
  onEditStatusChange?: (status: EnterButtonEditStatus) => void;
}

/**
 * The label is put before the title for a screen reader: 移除 and 投票调查 become 移除投票调查.
 */
const marks = {
  [EnterButtonEditStatus.plus]: { icon: 'plusFilled', color: themeVars.color_status_green, label: '添加' },
  [EnterButtonEditStatus.minus]: { icon: 'partlyChosen', color: themeVars.color_brand, label: '移除' },
};

/**
 * Reads the store in a component of its own, so a new count does not by itself draw the whole tile
 * again.
 */
function Badge({ menuKey }: { menuKey: string }) {
  const entry = useStoreState((state) => state.unreadMessage[menuKey]);
  // Covers both a menu without an entry and a count of 0.
  if (!entry?.count) return null;
  // Kinds other than RED_COUNT get the dot, whatever the count.
  if (entry.showType !== 'RED_COUNT') return <View style={styles.dot} accessibilityLabel="有新内容" />;
  return (
    <Text style={styles.count} allowFontScaling={false}>
      {shortCount(entry.count)}
    </Text>
  );
}

/** A function of the app as a tile: its picture, its name, and what is new behind it. */
export const EnterButton = memo(function EnterButton({
  title,
  icon,
  link,
  params,
  isThirdApp,
  menuKey,
  onPress,
  onLongPress,
  editStatus,
  disabled = false,
  onEditStatusChange,
}: EnterButtonProps) {
  const navigation = usePageNavigation();
  const { fontScale } = useWindowDimensions();
  // Only a source with an address has `uri`; such a picture is drawn smaller, 42 instead of 48,
  // and with round corners.
  const isRemote = !!(icon as { uri?: string } | undefined)?.uri;
  const mark = editStatus && marks[editStatus];

  // The first case that fits wins: the caller's `onPress`, then an outside app, then a page. Only
  // the last clears the badge, when there is no link or `navigate` succeeds; a navigation that is
  // refused leaves it. The title stands after `params` and so replaces a title in them.
  const open = () => {
    if (onPress) onPress();
    else if (isThirdApp) {
      // A failed opening ends in a toast here, as nobody waits for the promise.
      callOnceInInterval(() => void openOutside({ title, params }).catch((error) => Toast.fail(failureText(error))));
    } else if (!link || navigation.navigate(link, { ...params, title })) clearMenuBadge(menuKey);
  };

  // Drops a press only if it is both soon and near. After a press at 200, 300, one at 205, 300
  // within 600 ms is dropped; one at 300, 300 counts at once, and after the pause any place does.
  const turn = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
    const isElsewhere = Math.hypot(x - marked.x, y - marked.y) > markReach;
    // Without `Math.abs`, a clock set back would give a negative difference and block presses
    // nearby until it had caught up.
    if (Math.abs(Date.now() - marked.at) < markPause && !isElsewhere) return;
    // Only counted presses are stored, so repeated tapping does not lengthen the pause.
    marked = { at: Date.now(), x, y };
    // `editStatus` is set here, because the button that calls this is drawn only with a mark.
    onEditStatusChange?.(editStatus!);
  };

  // The mark lies beside the tile's `Touch`, not inside it, so disabling the tile leaves the mark
  // working.
  return (
    <View style={styles.tile}>
      <Touch disabled={!!mark} style={styles.content} onPress={open} onLongPress={onLongPress}>
        <View style={styles.place}>
          <CacheableImage source={icon} placeholderType="not" style={isRemote ? styles.remote : styles.icon} />
          {!mark && <Badge menuKey={menuKey} />}
        </View>
        <Text style={styles.title} numberOfLines={fontScale > 1 ? 2 : 1}>
          {LNG(title)}
        </Text>
      </Touch>
      {mark && (
        <Touch accessibilityLabel={`${mark.label}${title}`} disabled={disabled} style={styles.mark} onPress={turn}>
          <IconFont name={mark.icon} size={markSize} color={disabled ? themeVars.color_text_light_grey : mark.color} />
        </Touch>
      )}
    </View>
  );
});

const markSize = 18;
/**
 * Two presses so soon and so near each other count once, in milliseconds and points: what was marked may have gone, and the
 * next tile have moved under the finger.
 */
const markPause = 600;
/**
 * Must stay below the distance between the marks of neighbouring tiles, or quick marking of
 * several would lose presses.
 */
const markReach = 40;
/**
 * Kept outside the component, since the tile that moves under the finger is another instance. The
 * -Infinity makes the first press count wherever it falls.
 */
let marked = { at: -Infinity, x: 0, y: 0 };

/**
 * `count` is fixed at its left edge, 34 of the 48 points, so a longer number grows to the right
 * and not over the picture.
 */
const styles = StyleSheet.create({
  tile: { width: '100%' },
  content: { alignItems: 'center', paddingVertical: themeVars.space_md },
  place: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 48, height: 48 },
  remote: { width: 42, height: 42, borderRadius: themeVars.space_md },
  title: {
    width: '100%',
    marginTop: themeVars.space_sm,
    paddingHorizontal: themeVars.space_xs,
    textAlign: 'center',
    fontSize: 13,
    lineHeight: 18,
    color: themeVars.color_text_base,
  },
  dot: {
    position: 'absolute',
    top: -2,
    right: -2,
    width: 10,
    height: 10,
    borderWidth: 1,
    borderColor: themeVars.color_fill,
    borderRadius: 5,
    backgroundColor: themeVars.color_brand,
  },
  count: {
    position: 'absolute',
    top: -4,
    left: 34,
    minWidth: 18,
    paddingHorizontal: themeVars.space_xs,
    borderWidth: 1,
    borderColor: themeVars.color_fill,
    borderRadius: 9,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: 10,
    lineHeight: 16,
    color: themeVars.color_fill,
    backgroundColor: themeVars.color_brand,
  },
  // its middle lies on the corner of the picture
  mark: {
    position: 'absolute',
    top: -12,
    right: '4%',
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
