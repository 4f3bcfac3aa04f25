import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { RequestStatusView, type RequestStatus } from '~/component/status/RequestStatusView';
import { getContent } from '~/container/information/reader/api';
import { isRefusal } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { bookDownloadService } from '../bookDownloadService';
import { percentOf } from '../useBookOpening';

/** On the way from a notice to its book: fetches it if it is not on the phone. */
export default function BookTransitionPage({ navigation, params: { id = '' } }: PageProps<'BookTransitionPage'>) {
  const [status, setStatus] = useState<RequestStatus>('loading');
  /** The server's own words: another try would not help. */
  const [refusal, setRefusal] = useState<string>();
  const [percent, setPercent] = useState(0);
  const isShown = useRef(true);

  const load = async () => {
    setStatus('loading');
    setPercent(0);
    try {
      const item = await getContent(id);
      try {
        await bookDownloadService.exists(id);
      } catch {
        setStatus('success');
        await bookDownloadService.download({ item, progress: (report) => setPercent(percentOf(report)) });
      }
      if (isShown.current) navigation.replace('BOOK', { id, data: item });
    } catch (error) {
      setRefusal(isRefusal(error) ? error.message : undefined);
      setStatus(isRefusal(error) ? 'failWithoutReload' : 'fail');
    }
  };
  useEffect(() => {
    isShown.current = true;
    void load();
    return () => {
      isShown.current = false;
    };
  }, [id]); // eslint-disable-line react-hooks/exhaustive-deps

  return (
    <RequestStatusView status={status} failWithoutReloadTitle={refusal} onReload={load}>
      <View style={styles.page}>
        <Text style={styles.text}>正在下载...</Text>
        <Text style={styles.text}>{percent}%</Text>
      </View>
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_fill },
  text: { ...themeText.body, fontSize: themeVars.font_size_heading },
});
