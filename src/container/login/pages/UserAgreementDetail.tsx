/*
 * Shows one agreement as a web page under a bar with its title, or with a general title when none
 * is given. `url` is appended to the configured base address with nothing put between them, so it
 * has to be a path that fits there, not a full address.
 */
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { BarColours } from '~/component/frame/BarColours';
import { WebPage } from '~/component/web/WebPage';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';

/** One of the agreements that signing in accepts. */
export default function UserAgreementDetail({ params: { url, title } }: PageProps<'UserAgreementDetail'>) {
  return (
    <View style={styles.page}>
      <BarColours top={themeVars.color_brand} />
      <NavBar title={title || '协议'} />
      <WebPage source={{ uri: getBaseConfig() + url }} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill } });
