import { useEffect, useRef, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { PageBoundary } from '~/component/status/PageBoundary';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { HomeTabItem } from '~/container/information/components/HomeTabItem';
import { Crypto } from '~/core/crypto';
import { failureText } from '~/core/request/failure';
import { ServerVersion } from '~/core/serverVersion';
import { PushManager } from '~/messaging/PushManager';
import { InView } from '~/navigation/InView';
import type { PageProps } from '~/navigation/navigation.types';
import { hiddenPage } from '~/platform/hiddenPage';
import { MenuManager } from '~/service/menus/MenuManager';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { askHomeEarly } from '../askHome';
import { onGoToPage } from '../goToPage';
import { tabsFor } from '../tabs';

/** A network that answers sooner needs no head start. */
const earlyDelay = 50;

/** The tabs of one day, and which of them have been selected. */
const newDay = () => ({ date: new Date().toDateString(), opened: new Set<number>() });

/** Settles what the server is and offers, then shows the tab pages above the bottom bar. */
export default function HomeContainer({ navigation }: PageProps<'Home'>) {
  const [failTitle, setFailTitle] = useState<string>();
  const [selectedIndex, setSelectedIndex] = useState(0);
  const menus = useStoreState((state) => state.menus);
  const unread = useStoreState((state) => state.unreadMessage);
  const version = useRef<string>(undefined);

  const begin = async () => {
    version.current ??= await ServerVersion.updateServerVersion();
    PushManager.updateMenuBadgeCount(); // only now is it known whether this server counts
    await Crypto.getPublicKey();
    const early = setTimeout(askHomeEarly, earlyDelay); // behind the menus in the queue
    await MenuManager.init(version.current);
    clearTimeout(early);
  };
  const { status: requestStatus, load } = useRecord(begin, {
    onFailure: (error) => setFailTitle(failureText(error, '加载失败')),
  });

  // What came while the app was away is counted. Left open overnight, the tabs begin anew; pages above them stay.
  const [day, setDay] = useState(newDay);
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      PushManager.recount();
      const today = newDay();
      setDay((before) => (before.date === today.date ? before : today));
    });
    return () => listener.remove();
  }, []);

  const childrenPages = requestStatus === 'success' ? tabsFor(menus) : [];
  const offersNothing = requestStatus === 'success' && !childrenPages.length;
  const selected = Math.min(selectedIndex, Math.max(0, childrenPages.length - 1));

  useEffect(() =>
    onGoToPage((menuKey) => {
      const position = childrenPages.findLastIndex((tab) => tab.menuKey === menuKey);
      if (position >= 0) setSelectedIndex(position);
    }),
  );

  // A page is made when its tab is first selected, and stays as the user left it.
  day.opened.add(selected);

  return (
    <View style={styles.page}>
      <View style={styles.pages}>
        <RequestStatusView
          status={offersNothing ? 'fail' : requestStatus}
          failTitle={offersNothing ? '暂无可用功能，请联系管理员' : failTitle}
          onReload={() => void load()}
        >
          {childrenPages.map(({ screen: Screen, navigationOptions: { title } }, position) =>
            day.opened.has(position) ? (
              <View
                key={`${day.date} ${position}`}
                style={[StyleSheet.absoluteFill, position !== selected && hiddenPage]}
                aria-hidden={position !== selected}
                importantForAccessibility={position === selected ? 'auto' : 'no-hide-descendants'}
              >
                <InView.Provider value={position === selected}>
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
        {childrenPages.map(({ navigationOptions: { title, tabBarIcon, dot } }, position) => (
          <HomeTabItem
            key={position}
            title={title}
            focused={position === selected}
            selImage={tabBarIcon(true)}
            nonImage={tabBarIcon(false)}
            dot={!!dot?.(unread)}
            onPress={() => setSelectedIndex(position)}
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
