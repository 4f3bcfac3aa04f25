/*
 * Shows the points and the members of one group entirely from the route's params, without a
 * request of its own. V21Lodge fills them from the group that was tapped, so the figures are as
 * old as that page's data. The rows are plain, so tapping a member does nothing here. A member
 * without an id gets its place in the list as key.
 */
import { StyleSheet, Text, View } from 'react-native';
import { HeaderBackgroundImage } from '~/component/bars/HeaderBackgroundImage';
import { NavBar } from '~/component/bars/NavBar';
import { RowList } from '~/component/lists/RowList';
import { SectionTitle } from '~/component/rows/SectionTitle';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { BranchMemberRow } from '../components/BranchMemberRow';

/** A party group: its points and its members. */
export default function GroupPeople({ params }: PageProps<'GroupPeople'>) {
  // Every param may be left out: users then becomes an empty list, and a missing score is shown as
  // 0.
  const { title, users = [], score } = params;
  return (
    <View style={styles.page}>
      <HeaderBackgroundImage>
        <NavBar title={title} style={styles.bar} />
        <View style={styles.points}>
          <Text style={styles.score}>{score || '0'}</Text>
          <Text style={styles.unit}>积分</Text>
        </View>
      </HeaderBackgroundImage>
      <SectionTitle hiddenSpace title="小组成员" />
      <RowList
        data={users}
        keyExtractor={({ id }, place) => id ?? String(place)}
        renderItem={({ item }) => <BranchMemberRow isPlain member={item} />}
      />
    </View>
  );
}

/**
 * The bar is transparent so that the picture behind it shows through.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  bar: { backgroundColor: 'transparent' },
  points: { minHeight: 100, flexDirection: 'row', alignItems: 'baseline', justifyContent: 'center' },
  score: { fontSize: themeVars.font_size_total, color: themeVars.color_fill },
  unit: { ...themeText.fact, marginLeft: themeVars.space_xs, color: themeVars.color_fill },
});
