/*
 * Serves three uses from one route, told apart by the params: an organisation's introduction, an
 * area's leaders, or a table of an organisation's leaders. The first two are records of HTML and
 * share `Written`, which is handed the request to make; the table builds its lines from a list.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { HeaderBackgroundImage } from '~/component/bars/HeaderBackgroundImage';
import { EmptyListView } from '~/component/status/EmptyListView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { RichPage } from '~/component/web/RichText';
import { getLeaders } from '~/container/members/branch/api';
import type { PageProps } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import { getAreaLeaders, getOrganisationIntro, isArea, type HtmlRecord } from '../api';

/**
 * Whether there is content is judged by the record's `id`, not by its HTML: a record without one
 * shows the words for no content.
 */
function Written({ read }: { read: () => Promise<HtmlRecord> }) {
  const { record, view } = useRecord(read);
  return (
    <View style={styles.page}>
      <HeaderBackgroundImage />
      <View style={styles.box}>
        <RequestStatusView {...view}>
          {record?.id ? <RichPage html={record.html} /> : <Text style={styles.nothing}>暂无内容</Text>}
        </RequestStatusView>
      </View>
    </View>
  );
}

function LeaderTable({ orgId }: { orgId: string }) {
  // servers take no id for all
  const { record: leaders, view } = useRecord(async () => (orgId ? getLeaders(orgId) : []));
  // The order of the two checks matters: no record yet means loading or failed, while an empty
  // list is an answer and gets the empty view.
  if (!leaders) return <RequestStatusView {...view} />;
  if (!leaders.length) return <EmptyListView />;
  // Just the first post is shown. Someone without posts keeps a line with an empty second cell.
  const rows = leaders.map(({ userName = '', postList }) => [userName, postList?.[0] ?? '']);
  return (
    <ScrollView style={styles.table}>
      {[['姓名', '党内职务'], ...rows].map((cells, place) => (
        <View key={place} style={styles.row}>
          {cells.map((cell, at) => (
            <Text key={at} numberOfLines={lines(1)} style={[styles.cell, !place && styles.strong]}>
              {cell}
            </Text>
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

/** Who leads an area or an organisation; or the organisation in its own words. */
export default function LeaderIntroPage({ params }: PageProps<'LeaderIntroPage'>) {
  const { id, orgId, isOrgRegionIntro } = params;
  // Asked first, because it must win over the kind of place; the params of an organisation's
  // introduction would otherwise lead to the leader table.
  if (isOrgRegionIntro) return <Written read={() => getOrganisationIntro(orgId)} />;
  if (isArea(params)) return <Written read={() => getAreaLeaders(id)} />;
  // Falls back to the user's own organisation from the store. If that is missing as well, the
  // empty text makes the table skip the request and show its empty view.
  return <LeaderTable orgId={orgId || store.getState().myMes.belongOrg || ''} />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  box: {
    flex: 1,
    overflow: 'hidden',
    marginTop: 100,
    marginHorizontal: themeVars.space_xl,
    marginBottom: 10,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
  nothing: { ...themeText.secondary, padding: 2 * themeVars.space_xl, textAlign: 'center' },
  table: { backgroundColor: themeVars.color_fill },
  row: {
    minHeight: 55,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  cell: { ...themeText.body, flex: 1 },
  strong: { fontWeight: 'bold' },
});
