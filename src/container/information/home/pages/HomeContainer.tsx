import { useEffect, useMemo, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { HeaderAvatar } from '~/component/pictures/HeaderAvatar';
import { PageBoundary } from '~/component/status/PageBoundary';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { HomeTabItem } from '~/container/information/components/HomeTabItem';
import { Crypto } from '~/core/crypto';
import { GET_MY_MESSAGE } from '~/core/profile';
import { failureText } from '~/core/request/failure';
import { ServerVersion } from '~/core/serverVersion';
import { PushManager } from '~/messaging/PushManager';
import { InView } from '~/navigation/InView';
import type { PageProps } from '~/navigation/navigation.types';
import { hiddenPage } from '~/platform/hiddenPage';
import { MenuManager } from '~/service/menus/MenuManager';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { askHomeEarly } from '../askHome';
import { onGoToPage } from '../goToPage';
import { tabsFor } from '../tabs';

/** A network that answers sooner needs no head start. */
const earlyDelay = 50;

/** The tabs of one day, and which of them have been selected. */
const newDay = () => ({ date: new Date().toDateString(), opened: new Set<string>() });

/** Settles what the server is and offers, then shows the tab pages above the bottom bar. */
export default function HomeContainer({ navigation }: PageProps<'Home'>) {
  const [failTitle, setFailTitle] = useState<string>();
  const [selectedTab, selectTab] = useState<string>();
  const menus = useStoreState((state) => state.menus);
  const unread = useStoreState((state) => state.unreadMessage);

  const begin = async () => {
    const version = await ServerVersion.updateServerVersion();
    PushManager.updateMenuBadgeCount(); // only now is it known whether this server counts
    await Crypto.getPublicKey();
    const early = setTimeout(askHomeEarly, earlyDelay); // behind the menus in the queue
    await MenuManager.init(version);
    clearTimeout(early);
  };
  const { status: requestStatus, load } = useRecord(begin, {
    onFailure: (error) => setFailTitle(failureText(error, '加载失败')),
  });

  /** On a slow network several at once would keep the pages waiting. */
  const catchUp = useSingleRun(MenuManager.catchUp);

  // What came while the app was away is counted, and functions that couldn't be had are asked for again. Left open
  // overnight, the tabs begin anew, with what the user may do by now; pages above them stay.
  const [day, setDay] = useState(newDay);
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      PushManager.recount();
      const today = newDay();
      if (today.date === day.date) return void catchUp();
      setDay(today);
      void MenuManager.init(ServerVersion.serverCurrentVersion());
      void store.dispatch(loadAsync(GET_MY_MESSAGE));
    });
    return () => listener.remove();
  }, [day.date, catchUp]);

  // A release that becomes known later counts once its functions have come.
  const childrenPages = useMemo(() => (requestStatus === 'success' ? tabsFor(menus) : []), [requestStatus, menus]);
  const offersNothing = requestStatus === 'success' && !childrenPages.length;
  const selected = childrenPages.find(({ key }) => key === selectedTab) ?? childrenPages[0];

  useEffect(() =>
    onGoToPage((menuKey) => {
      const tab = childrenPages.findLast((page) => page.menuKey === menuKey);
      if (tab) selectTab(tab.key);
    }),
  );

  // A page is made when its tab is first selected, and stays as the user left it.
  if (selected) day.opened.add(selected.key);

  return (
    <View style={styles.page}>
      {offersNothing && <NavBar title="首页" showBackButton={false} leftComponent={<HeaderAvatar />} />}
      <View style={styles.pages}>
        <RequestStatusView
          status={offersNothing ? 'fail' : requestStatus}
          failTitle={offersNothing ? '暂无可用功能，请联系管理员' : failTitle}
          onReload={() => void load()}
        >
          {childrenPages.map(({ key, screen: Screen, navigationOptions: { title } }) =>
            day.opened.has(key) ? (
              <View
                key={`${day.date} ${key}`}
                style={[StyleSheet.absoluteFill, key !== selected?.key && hiddenPage]}
                aria-hidden={key !== selected?.key}
                importantForAccessibility={key === selected?.key ? 'auto' : 'no-hide-descendants'}
              >
                <InView.Provider value={key === selected?.key}>
                  <PageBoundary title={title} isFirst>
                    <Screen showNav navTitle={title} navigation={navigation} params={{}} />
                  </PageBoundary>
                </InView.Provider>
              </View>
            ) : null,
          )}
        </RequestStatusView>
      </View>
      <View style={styles.bar} accessibilityRole="tablist">
        {childrenPages.map(({ key, menuKey, navigationOptions: { title, tabBarIcon, dot } }) => (
          <HomeTabItem
            key={key}
            title={title}
            focused={key === selected?.key}
            selImage={tabBarIcon(true)}
            nonImage={tabBarIcon(false)}
            dot={!!dot?.(unread)}
            onPress={() => {
              selectTab(key);
              if (menuKey) PushManager.clearMenuBadge(menuKey);
              void catchUp();
            }}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  pages: { flex: 1 },
  bar: {
    flexDirection: 'row',
    minHeight: 50,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: themeVars.color_bar_line,
    backgroundColor: themeVars.color_fill,
  },
});
