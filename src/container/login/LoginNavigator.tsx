import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useRef } from 'react';
import { useBackKey } from '../../navigation/backKey';
import { lazyPage } from '../../navigation/lazyPage';
import type { RouteTable } from '../../navigation/navigation.types';
import { PageFrame } from '../../navigation/PageFrame';

const pages: RouteTable = {
  LoginMy: { screen: lazyPage(() => require('./pages/LoginMy')) },
  RetievePassword: { screen: lazyPage(() => require('./pages/RetievePassword')) },
  VerificationCode: { screen: lazyPage(() => require('./pages/VerificationCode')) },
  SetNewPassword: { screen: lazyPage(() => require('./pages/SetNewPassword')) },
  PhoneCodeLoginPage: { screen: lazyPage(() => require('./pages/PhoneCodeLoginPage')) },
  SSOLoginPage: { screen: lazyPage(() => require('./pages/SSOLoginPage')) },
  UserAgreementDetail: { screen: lazyPage(() => require('./pages/UserAgreementDetail')) },
};
const kindOf = (name: string) => (name in pages ? 'modal' : undefined);

const Stack = createStackNavigator();
const cardStyle = { flex: 1, overflow: 'hidden', minHeight: 0 } as const;

/** What is shown while nobody is signed in. */
export function LoginNavigator() {
  const container = useRef<NavigationContainerRef<{}>>(null);
  useBackKey(container);
  return (
    <NavigationContainer ref={container} documentTitle={{ enabled: false }}>
      <Stack.Navigator initialRouteName="LoginMy" screenOptions={{ headerShown: false, cardStyle }}>
        {Object.entries(pages).map(([name, entry]) => (
          <Stack.Screen key={name} name={name}>
            {({ navigation, route }) => (
              <PageFrame entry={entry} kind="modal" kindOf={kindOf} navigation={navigation} route={route} />
            )}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
