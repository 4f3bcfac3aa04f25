import { useEffect } from 'react';
import { prepareSignedInApp } from '../../app/SignedInApp';
import { lazyPage } from '../../navigation/lazyPage';
import { LightStack } from '../../navigation/LightStack';
import type { RouteTable } from '../../navigation/navigation.types';

const pages: RouteTable = {
  LoginMy: { screen: lazyPage(() => require('./pages/LoginMy')) },
  RetievePassword: { screen: lazyPage(() => require('./pages/RetievePassword')) },
  VerificationCode: { screen: lazyPage(() => require('./pages/VerificationCode')) },
  SetNewPassword: { screen: lazyPage(() => require('./pages/SetNewPassword')) },
  PhoneCodeLoginPage: { screen: lazyPage(() => require('./pages/PhoneCodeLoginPage')) },
  SSOLoginPage: { screen: lazyPage(() => require('./pages/SSOLoginPage')) },
  UserAgreementDetail: { screen: lazyPage(() => require('./pages/UserAgreementDetail')) },
};
/** What is shown while nobody is signed in. What comes after it is fetched while the user types. */
export function LoginNavigator() {
  useEffect(() => {
    const timer = setTimeout(prepareSignedInApp, 1000);
    return () => clearTimeout(timer);
  }, []);
  return <LightStack pages={pages} first="LoginMy" />;
}
