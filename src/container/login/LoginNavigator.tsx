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
/** What is shown while nobody is signed in. */
export const LoginNavigator = () => <LightStack pages={pages} first="LoginMy" />;
