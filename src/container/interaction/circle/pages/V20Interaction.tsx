/*
 * Builds its tabs from the menus in the store: a menu whose key stands in `pages` becomes a tab,
 * and others are dropped. The index that `Tabs` reports picks the entry whose category code goes
 * to the publish button. Without a known menu an empty view replaces the tabs.
 */
import { useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { shortCount } from '~/component/rows/shortCount';
import { EmptyListView } from '~/component/status/EmptyListView';
import type { PageProps } from '~/navigation/navigation.types';
import type { UnreadMap } from '~/store/state';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { boards } from '../api';
import { PublishButton } from '../components/PublishButton';
import PovertyAlleviationPage from './PovertyAlleviationPage';
import RedCircle from './RedCircle';
import VolunteersPage from './VolunteersPage';

/**
 * Looked up by a menu's key. The value type admits undefined, so that the lookup has to deal with
 * unknown keys.
 */
const pages: Record<string, { Page: ComponentType; categoryCode: string } | undefined> = {
  APP_MENU_KEY_RED_SHARE: { Page: RedCircle, categoryCode: '' },
  APP_MENU_KEY_SUPPORT: { Page: PovertyAlleviationPage, categoryCode: boards.help },
  APP_MENU_KEY_VOLUNTEERS: { Page: VolunteersPage, categoryCode: boards.volunteers },
};

/** How many comments and likes of the user's own posts are new; empty for none. */
export function getRedShareBadgeText(unread: UnreadMap): string {
  const count = unread.APP_CUSTOM_REA_SHARE_DISCUSS_AND_PRAISE?.count;
  return count ? shortCount(count) : '';
}

/** The share circle and its boards, as far as the server grants them. */
export default function V20Interaction({ navigation, params }: PageProps<'V20Interaction'>) {
  const menus = useStoreState(({ interactionMenus }) => interactionMenus);
  const unread = useStoreState(({ unreadMessage }) => unreadMessage);
  const [selected, setSelected] = useState(0);

  // Filters and maps in one pass and keeps the menus' order. `selected` counts the tabs that
  // remain: with an unknown menu first and the support menu second, index 0 is the support page.
  const tabs = menus.flatMap(({ menuKey, title }) => {
    const known = pages[menuKey];
    return known ? [{ ...known, menuKey, title }] : [];
  });
  // The share circle shows the number of new comments and likes if there are some. Otherwise the
  // empty text falls through to the menu's own count, which gives only true or false: 0 comments
  // and a menu count of 3 give true.
  const badgeOf = (menuKey: string) =>
    (menuKey === 'APP_MENU_KEY_RED_SHARE' && getRedShareBadgeText(unread)) || !!unread[menuKey]?.count;
  // Undefined without tabs, and also when the menus have shrunk below the selected index; the
  // button is then left out.
  const shown = tabs[selected];
  return (
    <View style={styles.page}>
      <NavBar
        title={params.title}
        rightComponent={shown && <PublishButton navigation={navigation} categoryCode={shown.categoryCode} />}
      />
      {tabs.length ? (
        <Tabs onChangeTab={({ i }) => setSelected(i)}>
          {tabs.map(({ Page, menuKey, title }) => (
            <Tab key={menuKey} tabLabel={title} tabBadge={badgeOf(menuKey)}>
              <Page />
            </Tab>
          ))}
        </Tabs>
      ) : (
        <EmptyListView />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill } });
