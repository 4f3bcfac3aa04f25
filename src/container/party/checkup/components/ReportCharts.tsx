/*
 * Turns three fields of a check-up report into charts of equal height. Each exported chart only
 * builds an option from its field, with helpers shared with the member portraits, and leaves the
 * drawing to ReportChart.
 */
import { StyleSheet } from 'react-native';
import { Chart } from '~/component/charts/Chart';
import type { ChartOption } from '~/component/charts/chart.types';
import { plane, radar } from '~/component/charts/options';
import { along, factors, fieldsOf } from '~/container/members/portraits/axes';
import { cultivationChart } from '~/container/members/portraits/charts';
import { rowsOf } from '~/core/request/getList';
import type { CheckupReport } from '../api';

/**
 * The one place for height and margin, so the charts of the report stay alike.
 */
const ReportChart = ({ option }: { option: ChartOption }) => (
  <Chart height={300} option={option} style={styles.chart} />
);

/** The six cultivations against the average. */
export const CultivationRadarChart = ({ abilities }: { abilities: CheckupReport['partyAbility'] }) => (
  <ReportChart option={cultivationChart(abilities ?? null)} />
);

const ends = { right: ' 感知', top: '行动', bottom: '观察', left: '概念' };
/**
 * The points go through rowsOf first, as the field may be missing from a report.
 */
export const WorkStyleChart = ({ points }: { points: CheckupReport['fourMat'] }) => (
  <ReportChart option={plane(rowsOf(points), 6, ends)} />
);

/**
 * Axis names and figures are both taken from factors and pair up by place, so they must be derived
 * from the same table in the same order.
 */
export const PersonalityRadarChart = ({ figures }: { figures: CheckupReport['kte'] }) => (
  <ReportChart option={radar(Object.values(factors), [{ name: '我的', values: along(fieldsOf(factors), figures) }])} />
);

const styles = StyleSheet.create({ chart: { marginHorizontal: 10 } });
