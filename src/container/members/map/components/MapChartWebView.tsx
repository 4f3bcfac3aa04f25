import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { readMessage } from '~/component/web/readMessage';
import { WebPage } from '~/component/web/WebPage';
import type { WebPageHandle } from '~/component/web/WebPage.types';
import template from '../../../../../assets/map/MapChartTemplate.html';
import type { Outline } from '../areas';

export interface MapHandle {
  /** From what fingers have made of it. */
  enlarge(by: number): void;
}

interface MapChartWebViewProps {
  /** Of echarts; drawn anew when it is another one. */
  option: object;
  regiData: Outline[];
  /** Of the map that the option draws. */
  name: string;
  /** How large a map is when it is drawn. */
  zoom?: number;
  /** Told what `enlarge` made of it. */
  onZoom?: (zoom: number) => void;
  height?: number;
  /** What was tapped; neither id nor name beside the areas. */
  onPress: (item: { id?: string; name?: string }) => void;
  ref?: Ref<MapHandle>;
}

const source = { html: template };
const pause = 500;

/** A map that the finger moves, in a page of its own. */
export function MapChartWebView({
  option,
  regiData,
  name,
  zoom = 1,
  onZoom,
  height = 400,
  onPress,
  ref,
}: MapChartWebViewProps) {
  const page = useRef<WebPageHandle>(null);
  /** How often the page has begun: a phone short of memory may end it, and it comes back empty. */
  const [begun, setBegun] = useState(0);
  const pressed = useRef(-Infinity);
  const next = useRef(zoom);
  useLayoutEffect(() => {
    next.current = zoom;
  });
  useImperativeHandle(ref, () => ({ enlarge: (by) => page.current?.call('enlarge', by) }));
  useEffect(() => {
    if (begun) page.current?.call('outline', name, regiData);
  }, [begun, name, regiData]);
  useEffect(() => {
    if (begun) page.current?.call('draw', option, next.current);
  }, [begun, option]);
  return (
    <View style={{ height }}>
      <WebPage
        ref={page}
        source={source}
        onMessage={(text) => {
          const { type, value } = readMessage(text);
          if (type === 'ready') setBegun((count) => count + 1);
          if (type === 'zoom') onZoom?.(value);
          if (type !== 'tap' || Math.abs(Date.now() - pressed.current) < pause) return;
          pressed.current = Date.now();
          onPress(value ?? {});
        }}
      />
      {!begun && <RequestStatusView status="loading" style={styles.wait} />}
    </View>
  );
}

const styles = StyleSheet.create({ wait: StyleSheet.absoluteFill });
