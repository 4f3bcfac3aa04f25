import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { mineTypes } from '~/container/mine/types';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { organisationChart, organisationFactors, trendChart } from '../charts';
import { StoredChart } from '../components/StoredChart';

const periods = 6;

/** An organisation beside its members. */
export default function OrgPortait({ params: { orgId } }: PageProps<'OrgPortait'>) {
  const { width } = useWindowDimensions();
  const { orgCharacter, partyTrend, orgKte, partySpiritTitle } = useStoreState((state) => state);
  useLayoutEffect(() => {
    const of = orgId ? { orgId } : {};
    void store.dispatch(loadAsync(mineTypes.GET_ORG_CHARACTER, of));
    void store.dispatch(loadAsync(mineTypes.GET_PARTY_TREND, { ...of, offset: periods }));
    void store.dispatch(loadAsync(mineTypes.GET_ORG_KTE, of));
  }, [orgId]);
  return (
    <ScrollView style={styles.page}>
      <SectionTitle hiddenSpace title={partySpiritTitle.PartySpiritRadar} />
      <StoredChart height={300} option={organisationChart(orgCharacter)} load={mineTypes.GET_ORG_CHARACTER} />
      <SectionTitle title={partySpiritTitle.PartySpiritTrend} />
      <StoredChart height={width + 40} option={trendChart(partyTrend)} load={mineTypes.GET_PARTY_TREND} />
      <SectionTitle title="党组织性格分析" />
      <StoredChart height={300} option={organisationFactors(orgKte)} load={mineTypes.GET_ORG_KTE} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: themeVars.color_fill } });
