import { useLayoutEffect } from 'react';
import { ServerVersion } from '~/core/serverVersion';
import type { PageProps } from '~/navigation/navigation.types';

/** The menus open the user's points by this name; the page made for the server takes its place. */
export default function UserIntergrationRoter({ navigation }: PageProps<'UserIntergrationRoter'>) {
  useLayoutEffect(() => {
    if (ServerVersion.serverIsGreaterThanOrEqualTo('1.9.0')) navigation.replace('UserIntegration');
    else navigation.replace('UserIntegration18', { title: '我的积分' });
  }, [navigation]);
  return null;
}
UserIntergrationRoter.navigationOptions = { header: null };
