/*
 * Shows a bell that carries the unread count from the store and opens the notification page for
 * the server's version. What PushManager.getBadgeCount returns isn't used here, so the badge
 * changes only when the store does.
 */
import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { ServerVersion, type VersionRouteTable } from '~/core/serverVersion';
import { PushManager } from '~/messaging/PushManager';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';

const centres: VersionRouteTable = {
  '1.8.0': { routeName: 'UserNotificationCenter' },
  '1.9.0': { routeName: 'V19UserNotificationTypeList' },
};

/** The bell with the number of unread notices. */
export function MessageBell() {
  const badgeCount = useStoreState((state) => state.badgeCount);
  // Runs after mounting and again after each change of the count. A failed request is swallowed,
  // and the bell goes on showing the count that the store holds.
  useEffect(() => {
    PushManager.getBadgeCount().catch(() => {});
  }, [badgeCount]);
  const open = () => {
    PushManager.getBadgeCount().catch(() => {});
    ServerVersion.navigateByConfig(centres);
  };
  // The badge is cut at 99 but the spoken label isn't: with 120 unread it draws "99+" and reads
  // out 120. At 0 the badge is left out.
  return (
    <Touch
      accessibilityLabel={badgeCount > 0 ? `消息，${badgeCount}条未读` : '消息'}
      style={styles.button}
      onPress={open}
    >
      <IconFont name="message" size={24} color={themeVars.color_fill} />
      {badgeCount > 0 && <Text style={styles.count}>{badgeCount > 99 ? '99+' : badgeCount}</Text>}
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  count: {
    position: 'absolute',
    top: 4,
    right: 6,
    minWidth: 14,
    paddingHorizontal: 3,
    borderRadius: 7,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: themeVars.font_size_badge,
    lineHeight: 14,
    color: themeVars.color_fill,
    backgroundColor: themeVars.color_status_yellow,
  },
});
