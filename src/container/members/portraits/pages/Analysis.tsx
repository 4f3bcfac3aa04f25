/*
 * Draws one titled chart for each entry of a table. The entry says which store field holds the
 * shares shown before the load, which action loads them anew, and how `sharesChart` is to label
 * them. A further chart of the same kind needs only a further entry.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { mineTypes } from '~/container/mine/types';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { sharesChart } from '../charts';
import { LoadedChart } from '../components/LoadedChart';

/**
 * `slice` has to be a field of the store's state and also serves as React key, so it must not
 * occur twice. `as const` keeps the literal names, which lets `state[slice]` be typed.
 */
const parts = [
  { title: '党员类型', name: '党员类别', slice: 'memberType', short: true, load: mineTypes.GET_MEMBER_TYPE },
  { title: '党员学历', name: '学历分布', slice: 'memberDegree', short: true, load: mineTypes.GET_MEMBER_DEGREE },
  { title: '党龄分布', name: '入党时间', slice: 'memberDate', short: false, load: mineTypes.GET_MEMBER_DATE },
  { title: '年龄分布', name: '年龄分布', slice: 'memberAge', short: false, load: mineTypes.GET_MEMBER_AGE },
  { title: '工作岗位分布', name: '党员结构', slice: 'memberTag', short: false, load: mineTypes.GET_MEMBER_TAG },
] as const;

/** How members are spread over types, degrees, ages and jobs. */
export default function Analysis() {
  // The whole state is taken because the slices are looked up by name inside the loop.
  const state = useStoreState((whole) => whole);
  return (
    <ScrollView style={styles.page}>
      {parts.map(({ title, name, slice, short, load }, place) => (
        <Fragment key={slice}>
          <SectionTitle title={title} hiddenSpace={!place} />
          <LoadedChart
            height={300}
            load={load}
            before={state[slice]}
            draw={(buckets) => sharesChart(name, buckets, short)}
          />
        </Fragment>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: themeVars.color_fill } });
