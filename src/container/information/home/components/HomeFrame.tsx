import type { ReactNode } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { EmptyListView } from '../../../../component/EmptyListView';
import { themeVars } from '../../../../component/theme';
import { HomeHeader } from './HomeHeader';

interface HomeFrameProps {
  logo?: string | null;
  /** Nothing came. */
  isEmpty: boolean;
  refreshing: boolean;
  onRefresh: () => void;
  children: ReactNode;
}

/** The top bar, and below it one column that can be pulled. */
export const HomeFrame = ({ logo, isEmpty, refreshing, onRefresh, children }: HomeFrameProps) => (
  <View style={styles.page}>
    <HomeHeader logo={logo} />
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.column}
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[themeVars.color_brand]} />}
    >
      {isEmpty ? <EmptyListView /> : children}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  column: { flexGrow: 1 },
});
