/*
 * Puts together the detail page of an activity from its id: general information, tabs and a
 * header. useOpenActivity yields the record, whose fields are spread into the tabs; the other
 * parts get no props here. The rows for organisers are handed over as a prop, so DetailTabs
 * decides about showing them. The header comes last because later siblings are drawn over earlier
 * ones.
 */
import { StyleSheet, View } from 'react-native';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { ActivityLeaveStatus } from '../components/ActivityLeaveStatus';
import { ActivitySignRecordsRow } from '../components/ActivitySignRecordsRow';
import { CommonInfo } from '../components/BaseInfo';
import { ActivityQrSection, BatchFaceSignInRow } from '../components/CodeRows';
import { DetailTabs } from '../components/DetailTabs';
import { HeaderOverPage } from '../components/HeaderOverPage';
import { useOpenActivity } from '../useOpenActivity';

/** A common activity of an older server. */
export default function ActivityDetailPage({ params: { id } }: PageProps<'ActivityDetailPage'>) {
  const activity = useOpenActivity(id);
  return (
    <View style={styles.page}>
      <CommonInfo />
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
        <ActivityLeaveStatus />
      </DetailTabs>
      <HeaderOverPage />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_border } });
