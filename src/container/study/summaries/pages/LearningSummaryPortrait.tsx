import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { NavBar } from '../../../../component/bars/NavBar';
import { Chart } from '../../../../component/charts/Chart';
import { SectionTitle } from '../../../../component/rows/SectionTitle';
import { RequestStatusView, type RequestStatus } from '../../../../component/status/RequestStatusView';
import type { PageProps } from '../../../../navigation/navigation.types';
import { useOwnBackKey } from '../../../../navigation/useOwnBackKey';
import { useStoreState } from '../../../../store/store';
import { themeVars } from '../../../../theme/theme';
import { summaryPortrait, type SummaryPortrait } from '../api';
import { openEditor } from '../openEditor';
import { portraitCharts } from '../portrait';

const { LOADING, SUCCESS, FAIL } = RequestStatusView.status;

/** What a published summary tells about its writer. */
export default function LearningSummaryPortrait({ navigation, params }: PageProps<'LearningSummaryPortrait'>) {
  const { id, type, item } = params;
  const title = useStoreState(({ partySpiritTitle }) => partySpiritTitle.PartySpiritAnalyse);
  const [portrait, setPortrait] = useState<SummaryPortrait>({});
  const [status, setStatus] = useState<RequestStatus>(LOADING);
  const load = useCallback(() => {
    setStatus(LOADING);
    summaryPortrait(id ?? '').then(
      (found) => {
        setPortrait(found);
        setStatus(SUCCESS);
      },
      () => setStatus(FAIL),
    );
  }, [id]);
  useEffect(load, [load]);

  /** Back to the summary in the host's editor, which had to close for this page. */
  const reopen = () => {
    if (type === 'RTF' && item) openEditor(item);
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
      <RequestStatusView status={status} onReload={load}>
        <ScrollView>
          <SectionTitle title={title || '党建指数分析'} type="party" />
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
