/*
 * Stacks a video panel, the tabs of an activity and a header that is drawn last. `useOpenActivity`
 * loads the activity and hands back its load status and refresh handler, which are spread into
 * `DetailTabs`. The provider comes from a request of its own and goes to `MeetingInfo`.
 */
import { StyleSheet, View } from 'react-native';
import { useRecord } from '~/component/status/useRecord';
import { videoProvider } from '~/container/app/InnerActivity/planning/api';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { ActivitySignRecordsRow } from '../components/ActivitySignRecordsRow';
import { MeetingInfo } from '../components/BaseInfo';
import { ActivityQrSection, BatchFaceSignInRow } from '../components/CodeRows';
import { DetailTabs } from '../components/DetailTabs';
import { HeaderOverPage } from '../components/HeaderOverPage';
import { VideoPanel } from '../components/VideoPanel';
import { useOpenActivity } from '../useOpenActivity';

/** A video meeting or live broadcast of an older server. */
export default function MeetingDetail({ params: { id } }: PageProps<'MeetingDetail'>) {
  const activity = useOpenActivity(id);
  // The two loads don't wait for each other: until `videoProvider` has answered, `MeetingInfo` is
  // drawn with an empty provider.
  const { record: provider = '' } = useRecord(videoProvider);
  return (
    <View style={styles.page}>
      <VideoPanel />
      <DetailTabs
        {...activity}
        organiserRows={
          <>
            <ActivityQrSection />
            <ActivitySignRecordsRow />
            <BatchFaceSignInRow />
          </>
        }
      >
        <MeetingInfo provider={provider} />
      </DetailTabs>
      <HeaderOverPage hideTitle />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_border } });
