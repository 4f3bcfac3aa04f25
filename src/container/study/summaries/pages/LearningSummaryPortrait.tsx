/*
 * Loads the portrait of one summary and draws it as three charts, with a view for loading and
 * failure around them. portraitCharts turns the record into the options of the charts. The back
 * button of the bar and the back key both call reopen first, so that a summary which came from the
 * host's editor is shown there again.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Chart } from '~/component/charts/Chart';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { useOwnBackKey } from '~/navigation/useOwnBackKey';
import { titleOf } from '~/store/state';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { summaryPortrait } from '../api';
import { openEditor } from '../openEditor';
import { portraitCharts } from '../portrait';

/** What a published summary tells about its writer. */
export default function LearningSummaryPortrait({ navigation, params }: PageProps<'LearningSummaryPortrait'>) {
  const { id, type, item } = params;
  const title = useStoreState(titleOf('PartySpiritAnalyse'));
  // The empty record lets the charts be built before a reply has come. onFailure does nothing,
  // because the view already shows the failure and offers a retry.
  const { record: portrait = {}, view } = useRecord(() => summaryPortrait(id ?? ''), { onFailure() {} });

  /** Back to the summary in the host's editor, which had to close for this page. */
  const reopen = () => {
    // The item is required as well, since openEditor without a row would begin a new summary.
    if (type === 'RTF' && item) openEditor(item);
    // This answers shouldBack of the bar; the back key's handler ignores it and goes back itself.
    return true;
  };
  useOwnBackKey(true, () => {
    reopen();
    navigation.goBack();
  });

  const charts = portraitCharts(portrait);
  return (
    <>
      <NavBar title="画像" shouldBack={reopen} />
      <RequestStatusView {...view}>
        <ScrollView>
          <SectionTitle title={title} type="party" />
          <Chart option={charts.party} height={300} style={styles.chart} />
          <SectionTitle title="工作风格分析" type="fg" />
          <Chart option={charts.style} height={300} style={styles.chart} />
          <SectionTitle title="性格分析" type="xg" />
          <Chart option={charts.character} height={400} style={styles.chart} />
        </ScrollView>
      </RequestStatusView>
    </>
  );
}

const styles = StyleSheet.create({ chart: { backgroundColor: themeVars.color_fill } });
