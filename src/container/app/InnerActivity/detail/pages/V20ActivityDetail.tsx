/*
 * Stacks a header, a status banner, a picture or video panel and the tabs. `useOpenActivity`
 * starts the load by id and supplies the tabs with status and refreshing, while `useActivity`
 * reads the record, whose type decides between cover and video. The upper part can therefore
 * change when the record arrives.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { ActivityDetailHeader } from '~/container/app/InnerActivity/components/ActivityDetailHeader';
import { useActivity } from '~/container/app/InnerActivity/useActivity';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { ActivityLeaveStatus } from '../components/ActivityLeaveStatus';
import { ActivitySignRecordsRow } from '../components/ActivitySignRecordsRow';
import { V20ActivityBaseInfo } from '../components/BaseInfo';
import { V20ActivityQrSection } from '../components/CodeRows';
import { DetailTabs } from '../components/DetailTabs';
import { StatusBanner } from '../components/StatusBanner';
import { V20VideoPanel } from '../components/VideoPanel';
import { coverOf, standingHeight } from '../cover';
import { useOpenActivity } from '../useOpenActivity';

/** An activity of any kind. */
export default function V20ActivityDetail({ params: { id } }: PageProps<'V20ActivityDetail'>) {
  const activity = useOpenActivity(id);
  // Read with a hook, so that the cover's height is worked out anew when the window turns or is
  // resized.
  const window = useWindowDimensions();
  // Before the record is there, `type` counts as 'COMMON', so a video activity too starts with the
  // cover; a missing `cover` is left to `coverOf`.
  const { type = 'COMMON', cover } = useActivity();
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <ActivityDetailHeader />
      </View>
      <StatusBanner />
      {type === 'COMMON' ? (
        <CacheableImage source={coverOf(cover)} style={{ height: standingHeight(window) }} />
      ) : (
        <V20VideoPanel />
      )}
      <DetailTabs
        {...activity}
        organiserRows={
          <>
            <ActivitySignRecordsRow />
            <V20ActivityQrSection />
          </>
        }
      >
        <V20ActivityBaseInfo />
        {DrawSepLine(8)}
        <ActivityLeaveStatus />
      </DetailTabs>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_border },
  header: { backgroundColor: themeVars.color_brand },
});
