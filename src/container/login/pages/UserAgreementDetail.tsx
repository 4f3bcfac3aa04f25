import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { NavBar } from '~/component/bars/NavBar';
import { WebPage } from '~/component/web/WebPage';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';

/** One of the agreements that signing in accepts. */
export default function UserAgreementDetail({ params: { url, title } }: PageProps<'UserAgreementDetail'>) {
  return (
    <SafeAreaView style={styles.page}>
      <NavBar title={title || '协议'} />
      <WebPage source={{ uri: getBaseConfig() + url }} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill } });
