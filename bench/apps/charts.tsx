// A page of charts or with a map, drawn by the app's parts and by echarts alone.
import { SVGRenderer } from 'echarts/renderers';
import { useEffect, useState, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Chart } from '../../src/component/charts/Chart';
import type { ChartOption } from '../../src/component/charts/chart.types';
import { echarts } from '../../src/component/charts/engine';
import { bars, lines, pie, radar } from '../../src/component/charts/options';
import { themeOf } from '../../src/component/charts/prepare';
import { WebPage } from '../../src/component/web/WebPage';
import { levelOf, mapOption } from '../../src/container/members/map/areas';
import { MapChartWebView } from '../../src/container/members/map/components/MapChartWebView';
import { factors, virtues } from '../../src/container/members/portraits/axes';
import { cultivationChart, factorsChart, fourMatChart } from '../../src/container/members/portraits/charts';
import { knowledgeGraph } from '../../src/container/study/knowledge/knowledgeGraph';
import bareMap from './bareMap.html';

// Has to run before `bare` calls `echarts.init` with the svg renderer, which must be registered by
// then.
echarts.use([SVGRenderer]);

const names = '道德修养 理论修养 作风修养 法纪修养 宗旨修养 政治修养'.split(' ');
const height = 300;

/**
 * Five parts of four kinds make 20 charts. The same round gives the same numbers, so both ways of
 * drawing get equal work, while the next round brings other values.
 */
const options = (round: number): ChartOption[] =>
  Array.from({ length: 5 }, (_, part) => {
    // Stays between 20 and 99. Round 1, part 2, at 3: 7 + 26 + 87 = 120, the remainder by 80 is
    // 40, the value 60.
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
  // A tree with up to four links from a node. `slice(1)` shifts the count by one: at 0 to 3 links
  // nodes 1 to 4 to node 0, at 4 to 7 links nodes 5 to 8 to node 1.
  const links = nodes.slice(1).map(({ name }, at) => ({ source: nodes[at >> 2]!.name, target: name }));
  return [knowledgeGraph({ nodes, links })];
};

/** What a member's portrait shows. */
const portrait = (round: number): ChartOption[] => {
  const scores = (axes: object, step: number) =>
    Object.fromEntries(Object.keys(axes).map((field, at) => [field, 20 + ((round * 7 + at * step) % 80)]));
  // The two steps make the member's scores differ from the organisation's, save on the first axis,
  // where `at` is 0.
  const both = (axes: object) => ({ user: scores(axes, 29), org: scores(axes, 13) });
  return [cultivationChart(both(virtues)), fourMatChart([{ x: round % 6, y: -2.5 }]), factorsChart(both(factors))];
};

const kinds = { charts: options, graph: points, portrait };

/** Ten by ten areas, whose borders have as many corners as real ones. */
const areas = Array.from({ length: 100 }, (_, at) => {
  // The middle of the area, on a grid 0.1 degrees apart: area 37 lies at 120.7, 30.3.
  const [x, y] = [120 + (at % 10) / 10, 30 + Math.floor(at / 10) / 10];
  // Step 200 wraps to 0, so the last corner equals the first exactly, as a GeoJSON ring requires.
  const ring = Array.from({ length: 201 }, (_corner, step) => {
    const angle = ((step % 200) / 100) * Math.PI;
    // Nine waves between 0.041 and 0.049, less than half the grid's spacing, so neighbours don't
    // overlap.
    const reach = 0.045 + 0.004 * Math.sin(angle * 9);
    return [x + reach * Math.cos(angle), y + reach * Math.sin(angle)];
  });
  const name = `第${at}区`;
  const geometry = { type: 'Polygon', coordinates: [ring] };
  const outline = JSON.stringify({ type: 'Feature', properties: { name }, geometry });
  return { id: String(at), parentId: 'all', name, level: 2, longitude: x, latitude: y, geometry: outline };
});

function mapOf(kind: 'own' | 'bare'): ReactNode {
  const level = levelOf(areas, []);
  const option = mapOption(level);
  if (kind === 'own') {
    return <MapChartWebView option={option} regiData={level.outlines} name="all" height={600} onPress={() => {}} />;
  }
  // Put in by a function, because in a plain replacement string a "$&" within the data would be
  // read as a pattern.
  const data = JSON.stringify({ name: 'all', features: level.outlines, option });
  return (
    <View style={{ height: 600 }}>
      <WebPage source={{ html: bareMap.replace('= MAP;', () => `= ${data};`) }} />
    </View>
  );
}

/**
 * The frame callback runs before the browser paints, the timeout after it, so the promise ends
 * about when the frame is on the screen.
 */
const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/**
 * Making the options counts towards the time, as it does in `own`. The clock is read before the
 * charts are disposed of, so clearing up doesn't count.
 */
async function bare(made: (round: number) => ChartOption[], round: number): Promise<number> {
  const began = performance.now();
  const drawn = made(round).map((option) => {
    const element = document.body.appendChild(document.createElement('div'));
    element.style.cssText = `width:${innerWidth}px;height:${height}px`;
    // the app's look has more to draw than that of echarts, whoever draws it
    const chart = echarts.init(element, themeOf(1), { renderer: 'svg' });
    chart.setOption(option);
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
  const [shown, setShown] = useState<(ChartOption | undefined)[]>([]);
  const [map, setMap] = useState<ReactNode>();
  useEffect(() => {
    async function own(made: typeof options, round: number): Promise<number> {
      // as on pages, where a chart has its place before its data comes
      setShown(made(round).map(() => undefined));
      // A chart without an option is expected to show a progress bar; the three frames after that
      // let the placeholders settle before the clock starts.
      while (!document.querySelector('[role=progressbar]')) await nextFrame();
      for (let frame = 0; frame < 3; frame++) await nextFrame();
      const began = performance.now();
      const wanted = made(round);
      setShown(wanted);
      // An svg alone isn't enough, it needs a path in it. The number must match exactly, so any
      // other svg inside an image role on the page would keep the loop below waiting.
      const isDrawn = () => {
        const charts = [...document.querySelectorAll('[role=img] svg')];
        return charts.length === wanted.length && charts.every((chart) => chart.querySelector('path'));
      };
      while (!isDrawn()) await nextFrame();
      const taken = performance.now() - began;
      // Takes the charts away and waits a frame, so that they neither burden `bare` nor count in
      // the next round.
      setShown([]);
      await nextFrame();
      return taken;
    }
    // Callable from outside once the page has mounted. `showMap` without a kind takes the map
    // away.
    Object.assign(window, {
      showMap: (kind?: 'own' | 'bare') => setMap(kind && mapOf(kind)),
      measure: async (kind: keyof typeof kinds, round: number) => {
        const made = kinds[kind];
        // Odd rounds draw the app's charts first, even ones the bare charts, so that neither side
        // always gains from what the other has warmed up. The awaits run in the order written,
        // never at once.
        if (round % 2) return { own: await own(made, round), bare: await bare(made, round) };
        return { bare: await bare(made, round), own: await own(made, round) };
      },
    });
  }, []);
  return (
    <ScrollView>
      {map}
      {shown.map((option, place) => (
        <Chart key={place} option={option} height={height} />
      ))}
    </ScrollView>
  );
}
