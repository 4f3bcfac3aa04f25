/*
 * Lists the pages that can be opened before sign-in and renders them in a LightStack with LoginMy
 * at the bottom. Each page's require sits inside a function, so importing this module does not in
 * itself load the pages.
 */
import { page } from '~/component/lazyPage';
import type { RouteTable } from '~/navigation/navigation.types';
import type { NoParams } from '~/navigation/routes';
import { LightStack } from './LightStack';
import type { NewPasswordParams } from './pages/SetNewPassword';
import type { VerificationParams } from './pages/VerificationCode';

const pages: RouteTable = {
  LoginMy: page(() => require('./pages/LoginMy')),
  RetievePassword: page(() => require('./pages/RetievePassword')),
  VerificationCode: page(() => require('./pages/VerificationCode')),
  SetNewPassword: page(() => require('./pages/SetNewPassword')),
  PhoneCodeLoginPage: page(() => require('./pages/PhoneCodeLoginPage')),
  SSOLoginPage: page(() => require('./pages/SSOLoginPage')),
  UserAgreementDetail: page(() => require('./pages/UserAgreementDetail')),
};

/** What is shown while nobody is signed in. */
export const LoginNavigator = () => <LightStack pages={pages} first="LoginMy" />;

/**
 * Merges these entries into the shared Routes interface and has no effect at run time.
 * SSOLoginPage, for example, must be given both ssoUrl and referer, while RetievePassword may go
 * without an account.
 */
declare module '~/navigation/routes' {
  interface Routes {
    LoginMy: NoParams;
    RetievePassword: { account?: string };
    VerificationCode: VerificationParams;
    SetNewPassword: NewPasswordParams;
    PhoneCodeLoginPage: NoParams;
    SSOLoginPage: { ssoUrl: string; referer: string };
    UserAgreementDetail: { url: string; title?: string };
  }
}
