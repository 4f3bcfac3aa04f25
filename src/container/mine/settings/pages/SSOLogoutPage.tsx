import { useEffect } from 'react';
import { NavBar } from '~/component/bars/NavBar';
import { WebPage } from '~/component/web/WebPage';
import { getBaseConfig } from '~/core/environment';
import { AppManager } from '~/life/AppManager';
import type { PageProps } from '~/navigation/navigation.types';
import { useOwnBackKey } from '~/navigation/useOwnBackKey';

/** So long the customer's page may take. */
const patience = 10_000;

/** Ends the customer's single sign-on, which knows the user by the cookies that signing out here clears. */
export default function SSOLogoutPage({ params }: PageProps<'SSOLogoutPage'>) {
  useEffect(() => {
    const timer = setTimeout(AppManager.userLogout, patience);
    return () => clearTimeout(timer);
  }, []);
  useOwnBackKey(true, AppManager.userLogout); // the login has ended at the server: there is no way back
  return (
    <>
      <NavBar title="退出登录" showBackButton={false} />
      <WebPage
        source={{ uri: `${params.ssoUrl}service=${getBaseConfig()}` }}
        onNavigate={({ loading }) => loading || AppManager.userLogout()}
      />
    </>
  );
}
SSOLogoutPage.navigationOptions = { header: null };
