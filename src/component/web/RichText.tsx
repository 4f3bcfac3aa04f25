import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { openWithOtherApp } from '~/platform/otherApps';
import { RequestStatusView } from '../status/RequestStatusView';
import { ReaderPage } from './ReaderPage';
import type { WebPageHandle } from './WebPage.types';

interface RichTextProps {
  /** Paths of pictures and links in it lead to the server. */
  html?: string | null;
  /** Told how high the text is, whenever that changes. */
  onHeight?: (height: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** Some texts grow with the place they are given. */
const longest = 30_000;

/**
 * HTML that others wrote, such as guides, introductions and summaries: as high as its text, so that it scrolls with what
 * is around it. One costs as much as a page of the web: rows of a list take plain texts.
 */
export function RichText({ html, onHeight, style }: RichTextProps) {
  const navigation = usePageNavigation();
  const page = useRef<WebPageHandle>(null);
  const isReady = useRef(false);
  const [height, setHeight] = useState(0);
  const fill = () => {
    if (!isReady.current) return;
    page.current?.call('init', `<div>${html}</div>`, getBaseConfig(), '');
    page.current?.call('setOnclickAndGetSrc');
  };
  const latest = useRef(fill);
  useEffect(() => {
    latest.current = fill;
  });
  useEffect(() => latest.current(), [html]);

  if (!html?.trim()) return null;
  return (
    <View style={[{ height: height || 120 }, style]}>
      <ReaderPage
        ref={page}
        reactions={{
          ready() {
            isReady.current = true;
            fill();
            page.current?.call('tellHeight');
          },
          height(value: number) {
            const next = Math.min(value, longest);
            setHeight(next);
            onHeight?.(next);
          },
          link(address: string) {
            if (/^https?:/i.test(address)) navigation.navigate('News', { url: address });
            else void openWithOtherApp(address); // a telephone number, say
          },
        }}
      />
      {!height && (
        <View style={styles.cover} pointerEvents="none">
          <RequestStatusView status="loading" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill } });
