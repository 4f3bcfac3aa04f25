import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Tabs } from '~/component/bars/Tabs';
import { HeaderAvatar } from '~/component/pictures/HeaderAvatar';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { getChannels } from '../api';
import { ChannelPage } from '../components/ChannelPage';

/** Articles by channel: a tab of the home page, and a page of its own for other groups of channels. */
export default function Information({ params, showNav, navTitle }: PageProps<'Information'>) {
  const { channel } = params;
  const { record: channels = [], status, load } = useRecord(() => getChannels(channel), { onFailure() {} });
  const isEmpty = status === 'success' && !channels.length;
  return (
    <View style={styles.page}>
      {showNav && <NavBar title={navTitle} showBackButton={false} leftComponent={<HeaderAvatar />} />}
      {/* a tab stays where it is: another try must always be possible */}
      <RequestStatusView status={isEmpty ? 'fail' : status} onReload={() => void load()}>
        <Tabs locked>
          {channels.map((entry) => (
            <ChannelPage key={entry.id} tabLabel={entry.alias || entry.name} channel={entry} parent={channel} />
          ))}
        </Tabs>
      </RequestStatusView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
