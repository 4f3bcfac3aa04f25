import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { CardStyleInterpolators, createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { memo, useEffect, useRef } from 'react';
import '../../container';
import '../../dev';
import { useBackKey } from './backKey';
import { forgetAddress, linking } from './linking';
import type { RouteTable } from '../../navigation/navigation.types';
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

const cardOptions: StackNavigationOptions = {
  headerShown: false,
  cardStyle: card,
  cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
  gestureDirection: 'horizontal',
};

const CardStack = memo(function CardStack() {
  return (
    <Cards.Navigator initialRouteName="Home" screenOptions={cardOptions}>
      {screens(Cards, cardTable, 'card')}
    </Cards.Navigator>
  );
});

const modalOptions: StackNavigationOptions = {
  headerShown: false,
  cardStyle: card,
  presentation: 'modal',
  cardStyleInterpolator: CardStyleInterpolators.forVerticalIOS,
};

/** All pages of the signed-in app: the modal stack, and in its first page the card stack. */
export const RootNavigator = memo(function RootNavigator() {
  const container = useRef<NavigationContainerRef<{}>>(null);
  useBackKey(container);
  useEffect(() => forgetAddress, []);
  return (
    <NavigationContainer ref={container} linking={linking(kindOf)} documentTitle={{ enabled: false }}>
      <Modals.Navigator initialRouteName="APP" screenOptions={modalOptions}>
        <Modals.Screen name="APP" component={CardStack} />
        {screens(Modals, modalTable, 'modal')}
      </Modals.Navigator>
    </NavigationContainer>
  );
});
