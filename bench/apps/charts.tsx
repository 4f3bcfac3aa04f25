// A page of charts, drawn by the app's part and by echarts alone.
import { SVGRenderer } from 'echarts/renderers';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { Chart } from '../../src/component/charts/Chart';
import type { ChartOption } from '../../src/component/charts/chart.types';
import { echarts } from '../../src/component/charts/engine';
import { bars, lines, pie, radar } from '../../src/component/charts/options';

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

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

async function bare(round: number): Promise<number> {
  const began = performance.now();
  const drawn = options(round).map((option) => {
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
    async function own(round: number): Promise<number> {
      const began = performance.now();
      const wanted = options(round);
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
      measure: async (round: number) => {
        if (round % 2) return { own: await own(round), bare: await bare(round) };
        return { bare: await bare(round), own: await own(round) };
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
