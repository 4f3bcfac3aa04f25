/*
 * Stacks three charts of one organisation: its character, its trend and its factors. Each names
 * the action that loads it, the query that goes with it, an empty value to begin with and the
 * function that turns the answer into a chart. The first two headings come from the store, the
 * third is fixed.
 */
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { growth } from '~/component/charts/prepare';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { mineTypes } from '~/container/mine/types';
import type { PageProps } from '~/navigation/navigation.types';
import { titleOf } from '~/store/state';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { organisationChart, organisationFactors, trendChart } from '../charts';
import { LoadedChart } from '../components/LoadedChart';

/**
 * Sent as `offset` with the trend request only.
 */
const periods = 6;

/** An organisation beside its members. */
export default function OrgPortait({ params: { orgId } }: PageProps<'OrgPortait'>) {
  // The width sets the height of the trend chart, so 360 gives 400; the font scale stretches the
  // last chart.
  const { width, fontScale } = useWindowDimensions();
  const radarTitle = useStoreState(titleOf('PartySpiritRadar'));
  const trendTitle = useStoreState(titleOf('PartySpiritTrend'));
  // Without an id the key is left out altogether instead of being sent as undefined.
  const of = orgId ? { orgId } : {};
  return (
    <ScrollView style={styles.page}>
      <SectionTitle hiddenSpace title={radarTitle} />
      <LoadedChart height={300} load={mineTypes.GET_ORG_CHARACTER} of={of} before={{}} draw={organisationChart} />
      <SectionTitle title={trendTitle} />
      <LoadedChart
        height={width + 40}
        load={mineTypes.GET_PARTY_TREND}
        of={{ ...of, offset: periods }}
        before={[]}
        draw={trendChart}
      />
      <SectionTitle title="党组织性格分析" />
      {/* larger letters would else lie over each other */}
      <LoadedChart
        height={300 * growth(fontScale)}
        load={mineTypes.GET_ORG_KTE}
        of={of}
        before={{}}
        draw={organisationFactors}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: themeVars.color_fill } });
