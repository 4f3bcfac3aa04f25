import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Chart } from '../../../../component/charts/Chart';
import { SectionTitle } from '../../../../component/rows/SectionTitle';
import { loadAsync } from '../../../../store/actions';
import { store, useStoreState } from '../../../../store/store';
import { themeVars } from '../../../../theme/theme';
import { mineTypes } from '../../../mine/types';
import { sharesChart } from '../charts';

const parts = [
  { title: '党员类型', name: '党员类别', slice: 'memberType', short: true, load: mineTypes.GET_MEMBER_TYPE },
  { title: '党员学历', name: '学历分布', slice: 'memberDegree', short: true, load: mineTypes.GET_MEMBER_DEGREE },
  { title: '党龄分布', name: '入党时间', slice: 'memberDate', short: false, load: mineTypes.GET_MEMBER_DATE },
  { title: '年龄分布', name: '年龄分布', slice: 'memberAge', short: false, load: mineTypes.GET_MEMBER_AGE },
  { title: '工作岗位分布', name: '党员结构', slice: 'memberTag', short: false, load: mineTypes.GET_MEMBER_TAG },
] as const;

/** How members are spread over types, degrees, ages and jobs. */
export default function Analysis() {
  const state = useStoreState((whole) => whole);
  useEffect(() => {
    for (const { load } of parts) void store.dispatch(loadAsync(load));
  }, []);
  return (
    <ScrollView style={styles.page}>
      {parts.map(({ title, name, slice, short }, place) => (
        <SectionChart key={slice} title={title} isFirst={!place} option={sharesChart(name, state[slice], short)} />
      ))}
    </ScrollView>
  );
}

interface SectionChartProps {
  title: string;
  isFirst: boolean;
  option: ReturnType<typeof sharesChart>;
}
const SectionChart = ({ title, isFirst, option }: SectionChartProps) => (
  <>
    <SectionTitle title={title} hiddenSpace={isFirst} />
    <Chart height={300} option={option} />
  </>
);

const styles = StyleSheet.create({ page: { backgroundColor: themeVars.color_fill } });
