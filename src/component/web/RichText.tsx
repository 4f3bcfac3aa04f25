import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { getBaseConfig } from '~/core/environment';
import { callOnceInInterval } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { openWithOtherApp } from '~/platform/otherApps';
import { themeVars } from '~/theme/theme';
import { RequestStatusView } from '../status/RequestStatusView';
import { ReaderPage } from './ReaderPage';
import type { WebPageHandle } from './WebPage.types';

interface TextPageProps {
  html: string;
  /** Points around the text. */
  space?: number;
  /** Told how high the text is, whenever that changes. */
  onHeight?: (height: number) => void;
  nestedScrollEnabled?: boolean;
}

function TextPage({ html, space = 0, onHeight, nestedScrollEnabled }: TextPageProps) {
  const navigation = usePageNavigation();
  const page = useRef<WebPageHandle>(null);
  const isReady = useRef(false);
  const [isShown, setShown] = useState(false);
  const fill = () => {
    if (!isReady.current) return;
    page.current?.call('init', `<div style="padding:${space}px">${html}</div>`, getBaseConfig(), '');
    page.current?.call('setOnclickAndGetSrc');
  };
  const latest = useRef(fill);
  useEffect(() => {
    latest.current = fill;
  });
  useEffect(() => latest.current(), [html]);
  return (
    <>
      <ReaderPage
        ref={page}
        nestedScrollEnabled={nestedScrollEnabled}
        reactions={{
          ready() {
            isReady.current = true;
            fill();
            if (onHeight) page.current?.call('tellHeight');
          },
          shown: () => setShown(true),
          height: (value: number) => onHeight?.(value),
          link(address: string) {
            if (/^https?:/i.test(address)) navigation.navigate('News', { url: address });
            else callOnceInInterval(() => void openWithOtherApp(address)); // a telephone number, say
          },
        }}
      />
      {!isShown && (
        <View style={styles.cover} pointerEvents="none">
          <RequestStatusView status="loading" />
        </View>
      )}
    </>
  );
}

interface RichTextProps {
  /** Paths of pictures and links in it lead to the server. */
  html?: string;
  /** Told how high the text is shown, whenever that changes. */
  onHeight?: (height: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** A page that has grown has all its pictures in view at once, and some texts grow with the place they are given. */
const longest = 30_000;

/**
 * HTML that others wrote, such as introductions and summaries: as high as its text, so that it scrolls with what is
 * around it. One costs as much as a page of the web: rows of a list take plain texts, and a page that shows nothing but
 * a text takes `RichPage`.
 */
export function RichText({ html, onHeight, style }: RichTextProps) {
  const screen = useWindowDimensions().height;
  const [height, setHeight] = useState(0);
  // Until another text comes, whatever it says of its height then.
  useEffect(() => setHeight((known) => (known > longest ? 0 : known)), [html]);
  const isTooLong = height > longest;
  // One that scrolls in a place of its own leaves a finger room to move what is around it.
  const shown = isTooLong ? 0.7 * screen : height;
  const told = useRef(onHeight);
  useEffect(() => {
    told.current = onHeight;
  });
  useEffect(() => {
    if (shown) told.current?.(shown);
  }, [shown]);

  if (!html?.trim()) return null;
  return (
    <View style={[{ height: shown || 120 }, style]}>
      <TextPage
        html={html}
        nestedScrollEnabled={isTooLong}
        onHeight={(value) => setHeight((known) => (known > longest ? known : value))}
      />
    </View>
  );
}

/** The same over the whole page, which it scrolls by itself: for guides and whatever else may be long. */
export const RichPage = ({ html }: Pick<RichTextProps, 'html'>) =>
  html?.trim() ? (
    <View style={styles.page}>
      <TextPage html={html} space={themeVars.space_xl} />
    </View>
  ) : null;

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill },
  page: { flex: 1, backgroundColor: themeVars.color_fill },
});
