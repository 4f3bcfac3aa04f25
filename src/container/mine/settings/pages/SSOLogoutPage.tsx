import { NavBar } from '~/component/bars/NavBar';
import { WebPage } from '~/component/web/WebPage';
import { getBaseConfig } from '~/core/environment';
import { AppManager } from '~/life/AppManager';
import type { PageProps } from '~/navigation/navigation.types';

/** Ends the customer's single sign-on. The user is signed out here as soon as its page begins to load. */
export default function SSOLogoutPage({ params }: PageProps<'SSOLogoutPage'>) {
  return (
    <>
      <NavBar title="退出登录" showBackButton={false} />
      <WebPage source={{ uri: `${params.ssoUrl}service=${getBaseConfig()}` }} onNavigate={AppManager.userLogout} />
    </>
  );
}
SSOLogoutPage.navigationOptions = { header: null };
