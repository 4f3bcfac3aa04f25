/*
 * Follows an option through its stages: `chartText` for what is read out, `prepare` for what is
 * drawn, and `Chart` for when a new drawing is due. The first two are tested as plain functions;
 * the last is rendered, given a size and then handed one option after another.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Chart } from './Chart';
import type { ChartOption, Part } from './chart.types';
import { chartText } from './chartText';
import { bars, graph, lines, pie, plane, radar } from './options';
import { prepare } from './prepare';

const ends = { right: '感知', top: '行动', bottom: '观察', left: '概念' };

describe('what a chart says', () => {
  it.each<[string, ChartOption, string]>([
    [
      'a radar',
      radar(
        ['道德', '理论'],
        [
          { name: '我的', values: [58, null] },
          { name: '平均', values: [] },
        ],
      ),
      '我的：道德 58',
    ],
    ['bars', bars(['一支部', '二支部'], [{ name: '完成率', values: [0, 81.5] }]), '完成率：一支部 0，二支部 81.5'],
    ['lines of nothing', lines(['七月'], [{ name: '得分', values: [undefined] }]), ''],
    [
      'a pie',
      pie('类别', [
        { name: '正式', value: 3 },
        { name: '预备', value: 0 },
      ]),
      '类别：正式 3',
    ],
    ['an empty pie', pie('类别', [{ name: '正式', value: 0 }]), ''],
    ['a plane', plane([{ x: -3, y: 0 }], 6, ends), '-3, 0'],
    ['an empty plane', plane([], 6, ends), ''],
    ['a graph', graph([{ name: '党章' }, { name: '党史' }], []), '党章，党史'],
    [
      'lying bars of echarts',
      { xAxis: {}, yAxis: { type: 'category', data: ['甲'] }, series: { type: 'bar', data: ['7'] } },
      '甲 7',
    ],
  ])('%s', (_kind, option, text) => expect(chartText(option)).toBe(text));
});

describe('how an option is drawn', () => {
  // `prepare` replaces the template by a function; this calls it as a tooltip would, with the item
  // that was hit.
  const formatted = (formatter: string, item: object) =>
    ((prepare({ tooltip: { formatter } }, 360, 1).tooltip as Part).formatter as (item: object) => string)(item);

  it('writes templates for HTML as text, whatever a name holds', () => {
    // The name holds markup of its own, which must come out letter for letter, while the `<br/>`
    // of the template becomes a line break.
    const item = { seriesName: '类别', name: '<b>预备&正式</b>', value: 0, percent: 12.5 };
    expect(formatted('{a} <br/>{b} : {c} ({d}%)', item)).toBe('类别 \n<b>预备&正式</b> : 0 (12.5%)');
  });

  const names = (data: string[], width: number) => (prepare(bars(data, []), width, 1).xAxis as Part).axisLabel;
  it.each([
    [
      'shows every Chinese name where lines have room',
      Array(5).fill('离退休干部党支部'),
      360,
      { interval: 0, width: 50.8 },
    ],
    ['turns and cuts them where lines have none', Array(12).fill('离退休干部党支部'), 360, { rotate: 60, width: 84 }],
    ['never breaks a month', ['2026-07', '2026-08'], 360, undefined],
  ])('%s', (_case, data, width, label) => {
    // Without an expected label, `prepare` must have left the axis without any `axisLabel`.
    if (label) expect(names(data, width)).toMatchObject(label);
    else expect(names(data, width)).toBeUndefined();
  });

  // At a width of 160 a line takes ten signs: the name of thirteen breaks after the tenth, the one
  // of exactly ten stays whole.
  it('tells a whole name in lines that fit', () => {
    const { axisPointer } = prepare(bars(['中共江城区委组织部机关支部'], []), 160, 1).xAxis as Part;
    const { formatter } = axisPointer.label;
    expect(formatter({ value: '中共江城区委组织部机关支部' })).toBe('中共江城区委组织部机\n关支部');
    expect(formatter({ value: '城区委组织部机关支部' })).toBe('城区委组织部机关支部');
  });

  // 14 × 1.3 = 18.2 becomes 18, and 9 × 1.3 = 11.7 becomes 12. The data value 14 must stay, as it
  // is no font size.
  it('enlarges what a page wrote, to whole points', () => {
    const option = {
      title: { textStyle: { fontSize: 14 } },
      series: [{ type: 'pie', data: [{ value: 14, label: { fontSize: 9 } }] }],
    };
    expect(prepare(option as ChartOption, 360, 1.3)).toMatchObject({
      title: { textStyle: { fontSize: 18 } },
      series: [{ data: [{ value: 14, label: { fontSize: 12 } }] }],
    });
  });
});

it('is drawn anew only when something in it changed', async () => {
  // Makes a new object at each call, as pages do, so equal content never means the same reference.
  const option = (value: number) => pie('类别', [{ name: '正式', value }]);
  const shown = () => screen.UNSAFE_getByType('ChartView' as never).props.option;
  render(<Chart height={200} option={option(3)} />);
  // `Chart` draws nothing while its width is 0, and no layout comes by itself in a test. It rounds
  // 360.5 down to 360.
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width: 360.5 } } });
  // Gives the lazily imported view time to arrive.
  await act(async () => {});
  const first = shown();
  screen.rerender(<Chart height={200} option={option(3)} />);
  // Compares references: equal content has to keep the very object that was prepared before.
  expect(shown()).toBe(first);
  screen.rerender(<Chart height={200} option={option(4)} />);
  expect(shown()).not.toBe(first);
  // A pie of zeros has an option but no text, so the empty notice stands over it.
  screen.rerender(<Chart height={200} option={option(0)} />);
  screen.getByText('暂无数据');
  // No option at all means that the data is still on its way, which shows the loading state
  // instead.
  screen.rerender(<Chart height={200} />);
  screen.getByLabelText('加载中');
});
