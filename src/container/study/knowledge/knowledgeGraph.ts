import type { ChartOption } from '~/component/charts/chart.types';
import { look } from '../look';

/** The points of a course and what ties them together, as the server's analysis sends them: a graph of echarts. */
export interface Knowledge {
  nodes?: object[];
  links?: object[];
}

type Point = { id?: unknown; name?: unknown };

/** Each point once: a second one of the same name would end the drawing. */
const points = (nodes: Knowledge['nodes']): object[] => [
  ...new Map((nodes ?? []).map((node) => [String((node as Point).id ?? (node as Point).name), node])).values(),
];

export const knowledgeGraph = ({ nodes, links }: Knowledge): ChartOption => ({
  series: [
    {
      type: 'graph',
      name: '知识图谱',
      layout: 'force',
      force: { repulsion: 300, gravity: 0.5, edgeLength: 20, layoutAnimation: false },
      roam: 'scale',
      nodeScaleRatio: 0.6,
      draggable: true,
      emphasis: { focus: 'adjacency', scale: true },
      legendHoverLink: true,
      edgeSymbol: ['none', 'none'],
      itemStyle: { color: look.point, opacity: 1, borderColor: look.pointEdge, borderType: 'solid', borderWidth: 2 },
      lineStyle: { color: look.point, width: 2, type: 'solid', curveness: 0.3, opacity: 1 },
      edgeLabel: { show: false },
      label: { show: true, position: ['0%', '100%'], color: look.pointName },
      labelLayout: { hideOverlap: true },
      categories: ['rect', 'rect', 'roundRect', 'roundRect', 'roundRect'].map((symbol) => ({ symbol })),
      data: points(nodes).map((node) => ({ ...node, symbol: 'circle', symbolSize: 15 })),
      links: [...(links ?? [])],
    },
  ],
});
