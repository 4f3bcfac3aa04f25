/*
 * Offers areas as chips and gives the pressed one back to the page that opened this one. That page
 * passes `getData` as a parameter; `choose` calls it through `useHandBack`, so the choice is
 * handed over and this page left in one step. The user's own area comes first, followed by the
 * groups in the order of the data.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { NoDataView } from '~/component/status/NoDataView';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { themeText, themeVars } from '~/theme/theme';
import type { GisNode } from '../api';

interface SectionProps {
  /**
   * Missing for a group that is a village itself, since its only chip already bears the name.
   */
  title?: string;
  areas: GisNode[];
  onChoose: (area: GisNode) => void;
}

const Section = ({ title, areas, onChoose }: SectionProps) => (
  <View style={styles.section}>
    {!!title && <Text style={styles.title}>{title}</Text>}
    <View style={styles.areas}>
      {areas.map((area) => (
        <Touch key={area.id} style={styles.area} onPress={() => onChoose(area)}>
          <Text style={themeText.body}>{area.gisName}</Text>
        </Touch>
      ))}
    </View>
  </View>
);

/** Chooses the area whose disclosure is shown: the user's own, or another one that he may look at. */
export default function SelectVillage({
  params: { data, belongVillageName, belongOrgName, getData },
}: PageProps<'SelectVillage'>) {
  const handBack = useHandBack();
  // Only missing data ends here; an empty list still offers the user's own area.
  if (!data) return <NoDataView message="没有数据" />;
  const choose = (area: GisNode) => handBack(() => getData?.(area));
  const gisName = belongVillageName || belongOrgName;
  // Made up here, as the server's groups don't contain it. The caller takes it like any other
  // area, so this fixed id is what later goes out as `gisId`.
  const own = gisName ? [{ id: 'swgkBelongFlag', gisName, parentId: '', village: true }] : [];
  return (
    <ScrollView>
      {own.length > 0 && <Section title="我的归属" areas={own} onChoose={choose} />}
      {data.map(
        (group) =>
          group.children &&
          (group.village ? (
            <Section key={group.id} areas={[group]} onChoose={choose} />
          ) : (
            <Section key={group.id} title={group.gisName} areas={group.children} onChoose={choose} />
          )),
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: themeVars.space_lg,
    padding: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_line,
    backgroundColor: themeVars.color_fill,
  },
  title: { ...themeText.title, fontWeight: 'bold' },
  areas: { flexDirection: 'row', flexWrap: 'wrap', gap: themeVars.space_lg },
  area: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_md,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill_base,
  },
});
