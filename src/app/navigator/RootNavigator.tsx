import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { CardStyleInterpolators, createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { memo, useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, Easing } from 'react-native';
import '~/container';
import '~/dev';
import type { RouteTable } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import { useBackKey } from './backKey';
import { forgetAddress, linking } from './linking';
import { PageFrame } from './PageFrame';
import { allPages, type PageKind } from './pages';

const Cards = createStackNavigator();
const Modals = createStackNavigator();

// A full-height card on the web would grow with its content, and lists would draw every row.
const card = { flex: 1, overflow: 'hidden', minHeight: 0 } as const;

const { cardTable, modalTable, kindOf } = allPages();

const screens = (Stack: typeof Cards, table: RouteTable, kind: PageKind) =>
  Object.entries(table).map(([name, entry]) => (
    <Stack.Screen key={name} name={name}>
      {(page) => (
        <PageFrame entry={entry} kind={kind} kindOf={kindOf} navigation={page.navigation} route={page.route} />
      )}
    </Stack.Screen>
  ));

const slide = { animation: 'timing', config: { duration: 280, easing: Easing.out(Easing.cubic) } } as const;

// The kit's own motion differs from one version of the system to the next, and browsers have none.
const common: StackNavigationOptions = {
  headerShown: false,
  cardStyle: card,
  animation: 'default',
  transitionSpec: { open: slide, close: slide },
};

const cardOptions: StackNavigationOptions = {
  ...common,
  cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
  gestureDirection: 'horizontal',
};

const modalOptions: StackNavigationOptions = {
  ...common,
  presentation: 'modal',
  cardStyleInterpolator: CardStyleInterpolators.forVerticalIOS,
};

/** Whoever has asked the phone for less motion gets the next page at once. */
function useMotion(options: StackNavigationOptions): StackNavigationOptions {
  const [still, setStill] = useState(false);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setStill);
    const listener = AccessibilityInfo.addEventListener('reduceMotionChanged', setStill);
    return () => listener.remove();
  }, []);
  return still ? { ...options, animation: 'none' } : options;
}

const CardStack = memo(function CardStack() {
  return (
    <Cards.Navigator initialRouteName="Home" screenOptions={useMotion(cardOptions)}>
      {screens(Cards, cardTable, 'card')}
    </Cards.Navigator>
  );
});

/** All pages of the signed-in app: the modal stack, and in its first page the card stack. */
export const RootNavigator = memo(function RootNavigator() {
  const container = useRef<NavigationContainerRef<{}>>(null);
  useBackKey(container);
  useEffect(
    () => () => {
      if (!store.getState().token) forgetAddress(); // an edit during development draws anew, too
    },
    [],
  );
  return (
    <NavigationContainer ref={container} linking={linking(kindOf)} documentTitle={{ enabled: false }}>
      <Modals.Navigator initialRouteName="APP" screenOptions={useMotion(modalOptions)}>
        <Modals.Screen name="APP" component={CardStack} />
        {screens(Modals, modalTable, 'modal')}
      </Modals.Navigator>
    </NavigationContainer>
  );
});
