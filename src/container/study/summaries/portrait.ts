/*
 * Turns the scores of a portrait into the options of two radar charts and one plane with two axes.
 * The lists of names fix the order of the radar axes, and each chart takes its range from its own
 * scores.
 */
import type { ChartOption } from '~/component/charts/chart.types';
import { plane, radar } from '~/component/charts/options';
import { look } from '../look';
import type { SummaryPortrait } from './api';

/**
 * Labels of the axes and also the keys of the scores, so they must match the server's names
 * exactly.
 */
const virtues = '道德修养 理论修养 作风修养 法纪修养 宗旨修养 政治修养'.split(' ');
const traits =
  '乐群性 紧张性 自律性 独立性 实验性 忧虑性 世故性 幻想性 怀疑性 敏感性 敢为性 有恒性 兴奋性 恃强性 稳定性 聪慧性'.split(
    ' ',
  );

type Scores = Record<string, number> | undefined;
/**
 * Without any scores the character chart stays empty; if only some traits are missing, those count
 * as 0.
 */
const isEmpty = (scores: Scores) => !Object.keys(scores ?? {}).length;
/**
 * At least 1, so that missing or zero scores still leave a range. Fractions are cut: 85.5 and 40
 * give 85.
 */
const highest = (scores: Scores) => Math.trunc(Math.max(1, ...Object.values(scores ?? {})));

/** The three charts of a portrait. What the server has nothing about stays without values. */
export function portraitCharts({ party, '4mat': habits, kte }: SummaryPortrait): Record<string, ChartOption> {
  // The larger distance from zero sets the range, so X -5 and Y 2 give 5 and the point lies within
  // it.
  const { X: x = 0, Y: y = 0 } = habits ?? {};
  return {
    party: radar(
      virtues,
      [
        {
          name: '',
          values: virtues.map((name) => party?.[name]),
          color: look.virtueLine,
          area: look.virtueArea,
        },
      ],
      highest(party),
    ),
    style: plane(habits ? [{ x, y }] : [], Math.max(1, Math.abs(x), Math.abs(y)), {
      right: '感知',
      top: '行动',
      bottom: '观察',
      left: '概念',
    }),
    character: radar(
      traits,
      [
        {
          name: '性格分析',
          values: isEmpty(kte) ? [] : traits.map((name) => kte![name] ?? 0),
          color: look.trait,
          area: look.trait,
        },
      ],
      highest(kte),
    ),
  };
}
