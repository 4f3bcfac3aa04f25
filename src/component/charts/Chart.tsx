import { useMemo, useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeText } from '~/theme/theme';
import { lazyPart } from '../lazyPage';
import { RequestStatusView } from '../status/RequestStatusView';
import type { RecordView } from '../status/useRecord';
import type { ChartItem, ChartOption } from './chart.types';
import { chartText } from './chartText';
import { isSame } from './isSame';
import { growth, prepare } from './prepare';

interface ChartProps {
  /**
   * What `radar`, `bars`, `lines`, `pie`, `plane` and `graph` make, or any option of echarts. Without one the data is still
   * on its way.
   */
  option?: ChartOption;
  /** Of the record that it shows, see `useRecord`: a failure stands in the chart's place. */
  view?: RecordView;
  height: number;
  /** Stands over a chart that has no values; an empty text says nothing. */
  emptyText?: string;
  /** Beside the value that a tap shows. */
  onPress?: (item: ChartItem) => void;
  /** false: its letters keep their size, as those of a `Text` do. */
  allowFontScaling?: boolean;
  style?: StyleProp<ViewStyle>;
}

const ChartView = lazyPart(() => import('./ChartView'));

/** Numbers as a picture, as wide as its place. A tap on a part of it tells the value. */
export function Chart({
  option,
  view,
  height,
  emptyText = '暂无数据',
  onPress,
  allowFontScaling = true,
  style,
}: ChartProps) {
  const { fontScale } = useWindowDimensions();
  const [width, setWidth] = useState(0);
  const factor = allowFontScaling ? growth(fontScale) : 1;
  // Pages make their option anew each time they draw; the chart is drawn anew when something in it has changed.
  const kept = useRef(option);
  if (!isSame(kept.current, option)) kept.current = option;
  const { current } = kept;
  const drawn = useMemo(() => current && prepare(current, width, factor), [current, width, factor]);
  const text = useMemo(() => (current ? chartText(current) : ''), [current]);
  return (
    <View style={[{ height }, style]} onLayout={({ nativeEvent: { layout } }) => setWidth(Math.floor(layout.width))}>
      {!drawn && <RequestStatusView isPart status="loading" {...view} />}
      {drawn && width > 0 && (
        <ChartView
          key={factor}
          option={drawn}
          label={text}
          width={width}
          height={height}
          factor={factor}
          onPress={onPress}
        />
      )}
      {drawn && !!emptyText && !text && (
        <View style={styles.empty} pointerEvents="none">
          <Text style={styles.emptyText}>{emptyText}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  emptyText: themeText.secondary,
});
