/*
 * Loads the report of one check-up and lays it out as a scrolling page: the head with the score,
 * the parts of the score, the advice and three charts. The record stays in this component through
 * useRecord and is handed down in pieces to ReportHead, ReportParts and the charts. Until there is
 * a score, a plain waiting text takes the place of the page.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { look } from '~/container/party/look';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { CheckupReport } from '../api';
import { partyConsultationTypes as types } from '../types';
import { CultivationRadarChart, PersonalityRadarChart, WorkStyleChart } from './ReportCharts';
import { ReportHead } from './ReportHead';
import { ReportParts } from './ReportParts';

/**
 * The role lets a screen reader announce the title as a heading and jump between the sections.
 */
const Heading = ({ title }: { title: string }) => (
  <View style={styles.heading}>
    <View style={styles.bar} />
    <Text style={styles.title} accessibilityRole="header">
      {title}
    </Text>
  </View>
);

/** What a check-up found. It is made anew whenever it is opened. */
export function Report({ id }: { id?: string }) {
  // The dispatched load resolves to the report itself, which is kept here as the record and not
  // read from the store.
  const { record: report, view } = useRecord<CheckupReport>(() =>
    store.dispatch(loadAsync(types.GET_REPORT, { attendanceId: id })),
  );
  // Failures and other states come first. Loading is let through on purpose, because the waiting
  // text below serves for it.
  if (view.status !== 'success' && view.status !== 'loading') return <RequestStatusView {...view} />;
  // This covers both no report yet and a report that has come without a score, so a successful
  // load may still show the waiting text. A score of 0 is a score and opens the page.
  if (report?.score === undefined) {
    return (
      <View style={styles.waiting}>
        <Text style={themeText.secondary}>正在生成报告</Text>
      </View>
    );
  }
  // The charts take their fields as they are, even when undefined; each chart deals with missing
  // figures on its own.
  return (
    <ScrollView style={styles.page}>
      <ReportHead report={report} />
      <Heading title="党员体检结果分析" />
      <ReportParts report={report} />
      <View style={styles.advice}>
        <Text style={styles.label}>总评建议</Text>
        <Text style={themeText.reading}>{report.suggest}</Text>
      </View>
      <Heading title="党员素养图" />
      <CultivationRadarChart abilities={report.partyAbility} />
      <Heading title="工作风格分析" />
      <WorkStyleChart points={report.fourMat} />
      <Heading title="性格分析" />
      <PersonalityRadarChart figures={report.kte} />
    </ScrollView>
  );
}

/**
 * The label needs its overflow hidden: on iOS the background of a Text is otherwise not cut to the
 * rounded corners. The bar, the dashed frame and the label share one colour, look.sick, and should
 * be changed together.
 */
const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  heading: { flexDirection: 'row', alignItems: 'center', padding: themeVars.space_xl, gap: themeVars.space_md },
  bar: { width: 4, height: 16, borderRadius: 2, backgroundColor: look.sick },
  title: { ...themeText.title, fontWeight: 'bold' },
  advice: {
    marginHorizontal: themeVars.space_xl,
    marginTop: themeVars.space_xl,
    padding: themeVars.space_xl,
    gap: themeVars.space_md,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: look.sick,
    borderRadius: themeVars.radius_sm,
  },
  label: {
    ...themeText.body,
    alignSelf: 'flex-start',
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_xs,
    borderRadius: themeVars.radius_sm,
    overflow: 'hidden',
    color: themeVars.color_fill,
    backgroundColor: look.sick,
  },
});
