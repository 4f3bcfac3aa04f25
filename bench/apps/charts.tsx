// A page of charts, drawn by the app's part and by echarts alone.
import { SVGRenderer } from 'echarts/renderers';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { Chart } from '../../src/component/charts/Chart';
import type { ChartOption } from '../../src/component/charts/chart.types';
import { echarts } from '../../src/component/charts/engine';
import { bars, lines, pie, radar } from '../../src/component/charts/options';
import { knowledgeGraph } from '../../src/container/study/knowledge/knowledgeGraph';

echarts.use([SVGRenderer]);

const names = '道德修养 理论修养 作风修养 法纪修养 宗旨修养 政治修养'.split(' ');
const height = 300;

const options = (round: number): ChartOption[] =>
  Array.from({ length: 5 }, (_, part) => {
    const values = names.map((_name, at) => 20 + ((round * 7 + part * 13 + at * 29) % 80));
    return [
      radar(names, [{ name: '我的', values }]),
      bars(names, [{ name: '完成率', values }]),
      lines(names, [{ name: '得分', values }]),
      pie(
        '占比',
        names.map((name, at) => ({ name, value: values[at]! })),
      ),
    ];
  }).flat();

/** The knowledge points of a large course. */
const points = (round: number): ChartOption[] => {
  const nodes = Array.from({ length: 200 }, (_, at) => ({ name: `知识点${round}-${at}` }));
  const links = nodes.slice(1).map(({ name }, at) => ({ source: nodes[at >> 2]!.name, target: name }));
  return [knowledgeGraph({ nodes, links })];
};

const kinds = { charts: options, graph: points };

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

async function bare(made: (round: number) => ChartOption[], round: number): Promise<number> {
  const began = performance.now();
  const drawn = made(round).map((option) => {
    const element = document.body.appendChild(document.createElement('div'));
    element.style.cssText = `width:${innerWidth}px;height:${height}px`;
    const chart = echarts.init(element, undefined, { renderer: 'svg' });
    chart.setOption({ animation: false, ...option });
    return { element, chart };
  });
  await nextFrame();
  const taken = performance.now() - began;
  for (const { element, chart } of drawn) {
    chart.dispose();
    element.remove();
  }
  return taken;
}

export default function Charts() {
  const [shown, setShown] = useState<ChartOption[]>([]);
  useEffect(() => {
    async function own(made: typeof options, round: number): Promise<number> {
      const began = performance.now();
      const wanted = made(round);
      setShown(wanted);
      const isDrawn = () => {
        const charts = [...document.querySelectorAll('[role=img] svg')];
        return charts.length === wanted.length && charts.every((chart) => chart.querySelector('path'));
      };
      while (!isDrawn()) await nextFrame();
      const taken = performance.now() - began;
      setShown([]);
      await nextFrame();
      return taken;
    }
    Object.assign(window, {
      measure: async (kind: keyof typeof kinds, round: number) => {
        const made = kinds[kind];
        if (round % 2) return { own: await own(made, round), bare: await bare(made, round) };
        return { bare: await bare(made, round), own: await own(made, round) };
      },
    });
  }, []);
  return (
    <ScrollView>
      {shown.map((option, place) => (
        <Chart key={place} option={option} height={height} />
      ))}
    </ScrollView>
  );
}
