import SvgChart, { SVGRenderer, type SVGVNode } from '@wuba/react-native-echarts/svgChart';
import { useRef } from 'react';
import { View } from 'react-native';
import type { ChartViewProps } from './chart.types';
import { echarts, useEngine } from './engine';

echarts.use([SVGRenderer]);

/**
 * The phone's SVG centres a text by "alignment-baseline", where a browser reads "dominant-baseline"; what the package puts
 * there lifts Chinese signs above their place. It also misses a font that is written in one piece.
 */
const forPhone = (node: SVGVNode): SVGVNode => ({
  ...node,
  attrs:
    node.tag === 'text'
      ? {
          ...node.attrs,
          'alignment-baseline': 'central',
          style: String(node.attrs.style).replace(/^font: (\d+)px (.+)$/, 'font-size:$1px;font-family:$2'),
        }
      : node.attrs,
  children: node.children?.map(forPhone),
});

export default function ChartView({ label, ...props }: ChartViewProps) {
  const root = useRef<any>(null);
  useEngine(props, () => {
    const { elm, ...rest } = root.current;
    return { ...rest, elm: { ...elm, patch: (old: SVGVNode, next: SVGVNode) => elm.patch(old, forPhone(next)) } };
  });
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={label}>
      <SvgChart ref={root} />
    </View>
  );
}
