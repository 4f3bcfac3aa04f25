/*
 * Fetches the content record, makes sure that the book's file is there, then gives its place to
 * `BOOK`. While the book downloads, `percent` is set and the page shows it instead of the usual
 * loading view.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { getContent } from '~/container/information/reader/api';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { bookDownloadService } from '../bookDownloadService';
import { percentOf } from '../useBookOpening';

/** On the way from a notice to its book: fetches it if it is not on the phone. */
export default function BookTransitionPage({ navigation, params: { id = '' } }: PageProps<'BookTransitionPage'>) {
  /** Only while the book is on its way. */
  const [percent, setPercent] = useState<number>();
  const { view } = useRecord(
    async () => {
      // A further run must not begin with the percentage of the one before.
      setPercent(undefined);
      const item = await getContent(id);
      try {
        await bookDownloadService.exists(id);
      } catch {
        // Whichever code `exists` rejects with, the answer is a download. The 0 brings the
        // percentage up before the first report arrives.
        setPercent(0);
        await bookDownloadService.download({ item, progress: (report) => setPercent(percentOf(report)) });
      }
      // Replacing keeps this page out of the way back from the book. The download may outlast the
      // page, and then no book is opened.
      if (navigation.isOpen()) navigation.replace('BOOK', { id, data: item });
    },
    { onFailure() {} },
  );
  // The record still counts as loading during the download; `success` is passed so that the
  // children are shown meanwhile.
  const isOnItsWay = view.status === 'loading' && percent !== undefined;
  return (
    <RequestStatusView {...view} status={isOnItsWay ? 'success' : view.status}>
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
