/*
 * Lists the interaction menus from the store below the chat rows, each with a mark for what is
 * unread. The marks are looked up in the unread map by the entry's `menuKey`, and a press opens
 * the entry's page and clears the mark under that same key. Nothing is loaded here; the tab
 * redraws when the store changes.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { HeaderAvatar } from '~/component/pictures/HeaderAvatar';
import { ListItem } from '~/component/rows/ListItem';
import { shortCount } from '~/component/rows/shortCount';
import { UnreadDot } from '~/component/rows/UnreadDot';
import { AppText } from '~/component/text/AppText';
import { ChatRows } from '~/container/interaction/chat/components/ChatRows';
import { PushManager } from '~/messaging/PushManager';
import type { PageProps } from '~/navigation/navigation.types';
import type { MenuEntry } from '~/service/menus/menu.types';
import type { UnreadMap } from '~/store/state';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';

/** New comments count at the share circle; everything else that is new shows as a dot. */
function Badge({ menuKey, unread }: { menuKey: string; unread: UnreadMap }) {
  // False for other entries, and undefined or 0 without comments; all of these go on to the dot
  // below. With 3 comments the share circle shows 3, and its own unread count is not looked at.
  const comments = menuKey === 'APP_MENU_KEY_RED_SHARE' && unread.TOPIC_CODE_RS_DISCUSS?.count;
  if (comments) {
    return (
      <View style={styles.badge}>
        <AppText style={styles.count}>{shortCount(comments)}</AppText>
      </View>
    );
  }
  // A count of 0 gives no dot, just like a missing key.
  return unread[menuKey]?.count ? <UnreadDot /> : null;
}

/** The interaction tab, which servers before 2.0.0 have. */
export default function Interaction({ navigation, showNav, navTitle }: PageProps) {
  const menus = useStoreState((state) => state.interactionMenus);
  const unread = useStoreState((state) => state.unreadMessage);

  const open = ({ menuKey, link, title }: MenuEntry) => {
    // An entry without a link has no page to open, so a press just clears its mark. With a link,
    // the mark stays if `navigate` returns false. Only the title is passed on, not the entry's own
    // `params`.
    if (!link || navigation.navigate(link, { title })) PushManager.clearMenuBadge(menuKey);
  };

  return (
    <View style={styles.page}>
      {showNav && <NavBar title={navTitle} showBackButton={false} leftComponent={<HeaderAvatar />} />}
      <ScrollView contentContainerStyle={styles.rows}>
        <ChatRows />
        {menus.map((entry) => (
          <ListItem
            key={entry.id || entry.menuKey}
            style={styles.row}
            showSpliter={false}
            leftComponent={<CacheableImage source={entry.icon} style={styles.icon} />}
            title={entry.title}
            rightComponent={<Badge menuKey={entry.menuKey} unread={unread} />}
            showRightArrow
            onPress={() => open(entry)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The badge is 20 high with a radius of 10: one digit makes a circle, and longer text such as 99+
 * widens it to a pill.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  rows: { gap: themeVars.space_md, paddingVertical: themeVars.space_md },
  row: { minHeight: 56 },
  icon: { width: 32, height: 32, marginRight: themeVars.space_lg },
  badge: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: themeVars.space_xs,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: themeVars.color_brand,
  },
  count: { fontSize: themeVars.font_size_badge, lineHeight: 20, color: themeVars.color_fill },
});
