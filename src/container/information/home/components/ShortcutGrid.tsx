import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EnterButton } from '~/component/buttons/EnterButton';
import { ServerVersion } from '~/core/serverVersion';
import { PushManager } from '~/messaging/PushManager';
import type { MenuEntry, MenuGroup } from '~/service/menus/menu.types';
import { MenuManager } from '~/service/menus/MenuManager';
import { themeVars } from '~/theme/theme';
import { goToPage } from '../goToPage';

const newsKey = 'APP_MENU_KEY_NEWS';

function showNewsTab(): void {
  goToPage(newsKey);
  PushManager.clearMenuBadge(newsKey);
}

interface ShortcutGridProps {
  data: MenuEntry[];
  /** What the app centre offers; it asks for itself while this is missing. */
  allMenus?: MenuGroup[];
}

/** The functions that the user has put on the home page, and the way to all others. */
export const ShortcutGrid = memo(function ShortcutGrid({ data, allMenus }: ShortcutGridProps) {
  const hasNewsTab = ServerVersion.compatible_2_0_0();
  // What was chosen in the app centre holds until the server's list has come anew.
  const [chosen, setChosen] = useState<{ instead: MenuEntry[]; menus: MenuEntry[] }>();
  const shown = chosen?.instead === data ? chosen.menus : data;
  const onSaved = (menus: MenuEntry[]) => setChosen({ instead: data, menus });
  const more = MenuManager.getMenuByPath('allMenu')!;
  return (
    <View style={styles.grid}>
      {shown.map((entry) => (
        <View key={entry.id || entry.menuKey} style={styles.cell}>
          <EnterButton {...entry} onPress={hasNewsTab && entry.menuKey === newsKey ? showNewsTab : undefined} />
        </View>
      ))}
      <View style={styles.cell}>
        <EnterButton {...more} params={{ shortcutMenus: shown, allMenus, onSaved }} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingVertical: themeVars.space_sm,
    backgroundColor: themeVars.color_fill,
  },
  cell: { width: '25%' },
});
