/*
 * Draws sample charts by passing data through the option builders and handing the result to Chart.
 * The numbers come mostly from a small formula instead of a random source, so rendering again
 * yields the same picture. One counter in state feeds the first radar, and its button changes that
 * chart's data while the others keep theirs. The last samples leave out the option, pass empty
 * data, or give a plain echarts option without a builder.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { Chart } from '~/component/charts/Chart';
import { bars, graph, lines, pie, plane, radar } from '~/component/charts/options';
import { Toast } from '~/component/LGWidget/Toast';
import { themeVars } from '~/theme/theme';
import { Example } from '../Example';

/**
 * Six names for six axes; the value lists made with some(6, …) match them by position. The line
 * chart uses the same names for its six series.
 */
const virtues = ['道德修养', '理论修养', '作风修养', '法纪修养', '宗旨修养', '政治修养'];
const traits =
  '乐群性 紧张性 自律性 独立性 实验性 忧虑性 世故性 幻想性 怀疑性 敏感性 敢为性 有恒性 兴奋性 恃强性 稳定性 聪慧性'.split(
    ' ',
  );
/**
 * Five names, so the bar values come as some(5, …) or as a list of five written out. Adding a
 * branch means adding a value to each.
 */
const branches = ['机关第一党支部', '离退休干部党支部', '园区联合党支部', '社区党总支', '青年突击队临时党支部'];
const months = ['2026-07', '2026-08', '2026-09', '2026-10', '2026-11', '2026-12'];
/**
 * Repeatable values from 35 to 94, as the remainder runs from 0 to 59. For some(3, 1) the
 * remainders are 23, 0 and 37, giving 58, 35 and 72.
 */
const some = (count: number, seed: number) =>
  Array.from({ length: count }, (_, at) => 35 + ((at * 37 + seed * 23) % 60));
const ends = { right: '感知', top: '行动', bottom: '观察', left: '概念' };
/**
 * Without as const the pairs would be arrays of string or number, and name and value would lose
 * their separate types when taken apart. The ring shows the first four entries.
 */
const jobs = [
  ['专业技术人员', 128],
  ['企事业单位管理人员', 64],
  ['党政机关工作人员', 31],
  ['离退休人员', 22],
  ['工勤技能人员', 12],
  ['学生', 9],
  ['农牧渔民', 4],
  ['其他职业人员', 2],
] as const;
/**
 * The graph links these as a binary tree: the entry after the first at position at hangs on
 * points[at >> 1]. Entries 1 and 2 thus hang on 0, entries 3 and 4 on 1, and entry 7 on 3. Links
 * refer to names, so names must not repeat.
 */
const points = '党的性质和宗旨 党员的权利 党员的义务 组织生活 三会一课 主题党日 民主评议 批评与自我批评'.split(' ');

/** A tap tells the value in each of them. */
export default function Charts() {
  // Only the first radar's own series reads the seed; its average stays at seed 5. Going from 1 to
  // 2 moves the first value from 58 to 81.
  const [seed, setSeed] = useState(1);
  return (
    <>
      <Example title="radar: two entries" style={styles.frame}>
        <Chart
          height={300}
          option={radar(virtues, [
            { name: '我的', values: some(6, seed) },
            { name: '平均水平', values: some(6, 5), dashed: true },
          ])}
        />
      </Example>
      <PrimaryButton title="换一组数据" hollow onPress={() => setSeed(seed + 1)} />
      <Example title="radar: sixteen axes, some values missing" style={styles.frame}>
        <Chart height={400} option={radar(traits, [{ name: '我的', values: [...some(12, 3), null] }])} />
      </Example>
      <Example title="lines: six in six months" style={styles.frame}>
        <Chart
          height={360}
          option={lines(
            months,
            virtues.map((name, at) => ({ name, values: some(6, at) })),
            100,
          )}
        />
      </Example>
      <Example title="bars: long names" style={styles.frame}>
        <Chart height={260} option={bars(branches, [{ name: '完成率', values: some(5, 2) }])} />
      </Example>
      <Example title="bars: two measures" style={styles.frame}>
        <Chart
          height={280}
          option={bars(branches, [
            { name: '完成率(%)', values: some(5, 4) },
            { name: '完成数量', values: [1250, 800, 430, 96, 12], right: true },
          ])}
        />
      </Example>
      <Example title="pie: many parts, onPress" style={styles.frame}>
        <Chart
          height={300}
          option={pie(
            '党员结构',
            jobs.map(([name, value]) => ({ name, value })),
          )}
          onPress={({ name }) => Toast.info(name)}
        />
      </Example>
      <Example title="pie: a ring" style={styles.frame}>
        <Chart
          height={240}
          option={pie(
            '工作态度',
            jobs.slice(0, 4).map(([name, value]) => ({ name, value })),
            { ring: true },
          )}
        />
      </Example>
      <Example title="plane" style={styles.frame}>
        <Chart
          height={300}
          option={plane(
            [
              { x: 3.2, y: 1 },
              { x: -4, y: 2.5 },
            ],
            6,
            ends,
          )}
        />
      </Example>
      <Example title="graph: drag and pinch it" style={styles.frame}>
        <Chart
          height={320}
          option={graph(
            points.map((name) => ({ name })),
            points.slice(1).map((target, at) => ({ source: points[at >> 1]!, target })),
          )}
        />
      </Example>
      <Example title="on its way" style={styles.frame}>
        <Chart height={160} />
      </Example>
      <Example title="without values" style={styles.frame}>
        <Chart height={220} option={radar(virtues, [{ name: '我的', values: [] }])} />
        <Chart height={200} option={bars([], [{ name: '完成率', values: [] }])} />
        <Chart height={200} option={pie('党员类别', [{ name: '正式党员', value: 0 }])} />
      </Example>
      <Example title="any option of echarts" style={styles.frame}>
        <Chart
          height={220}
          option={{
            title: { text: '党委考核排名（top5）' },
            xAxis: {},
            yAxis: { type: 'category', data: branches },
            grid: { left: 0, right: 24, top: 40, bottom: 0 },
            series: [{ type: 'bar', data: some(5, 7), barWidth: '60%' }],
          }}
        />
      </Example>
    </>
  );
}

const styles = StyleSheet.create({ frame: { backgroundColor: themeVars.color_fill } });
