/*
 * Ends the check-up page with the way to the report. When the check-up is over, the card shows
 * score and grade with a button to the report; before that, its button opens a popup with the
 * steps still to be done. Both ways to the report run through openReport, which closes the popup,
 * waits a moment and then navigates.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { AttendanceDetail } from '../api';
import { healthConfig } from '../states';
import { ReportStepsPopup } from './ReportStepsPopup';

/** The popup must have gone before the next page comes. */
const goingAway = 300;

/** The way to the report, or what is still missing for it. */
export function ReportCard({ detail }: { detail: Partial<AttendanceDetail> }) {
  const navigation = usePageNavigation();
  const [steps, showSteps] = useState(false);
  // Kept in a ref, because the timer must outlive redraws and changing it need not cause one.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, leaving the page within the 300 ms would still push the report on top of
  // whatever came next.
  useEffect(() => () => clearTimeout(timer.current), []);
  // Also used by the button on the card, where no popup is open; the short wait then applies all
  // the same.
  const openReport = () => {
    showSteps(false);
    // A second press within the wait replaces the first timer, so the report is opened once and
    // not twice.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => navigation.navigate('ConsultationReport', { id: detail.id }), goingAway);
  };
  // A grade without an entry in healthConfig leaves its place in the sentence empty. The popup is
  // mounted in both cases and gets the same detail, from which it decides itself whether its
  // button leads to the report or merely closes it.
  return (
    <View style={styles.card}>
      {detail.status === 'OVER' ? (
        <>
          <Text style={styles.heading}>体检报告</Text>
          <Text style={styles.score}>
            {detail.score}
            <Text style={styles.unit}>分</Text>
          </Text>
          <Text style={styles.grade}>本次体检状况为：{healthConfig[detail.healthStatus ?? '']?.value}</Text>
          <PrimaryButton title="查看详细报告" onPress={openReport} />
        </>
      ) : (
        <PrimaryButton title="生成报告" onPress={() => showSteps(true)} />
      )}
      <ReportStepsPopup visible={steps} detail={detail} onClose={() => showSteps(false)} onReport={openReport} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginVertical: themeVars.space_md,
    padding: themeVars.space_xl,
    gap: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  heading: { ...themeText.title, fontWeight: 'bold' },
  score: { fontSize: themeVars.font_size_total, color: themeVars.color_brand, textAlign: 'center' },
  unit: themeText.body,
  grade: { ...themeText.secondary, textAlign: 'center' },
});
