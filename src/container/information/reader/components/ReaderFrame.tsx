import { useRef, useState, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Touch } from '~/component/buttons/Touch';
import { WebPage } from '~/component/web/WebPage';
import type { WebPageHandle } from '~/component/web/WebPage.types';
import { usePageNavigation } from '~/navigation/PageContext';
import { useOwnBackKey } from '~/navigation/useOwnBackKey';
import { themeVars } from '~/theme/theme';

interface ReaderFrameProps {
  /** Address of a page of the web. It covers what the reader shows itself, which stays as it is. */
  webUrl?: string;
  /** Goes back from the first page shown there; without it that closes the reader. */
  onWebLeft?: () => void;
  onMessage?: (text: string, address: string) => void;
  loading?: boolean;
  /** Lies over the page, whichever it is. */
  cover?: ReactNode;
  /** At the right of the bar. */
  buttons?: ReactNode;
  /** Below the page. */
  foot?: ReactNode;
  children?: ReactNode;
}

/** The reader's bar, its ways back, and the web page that it shows. */
export function ReaderFrame({
  webUrl,
  onWebLeft,
  onMessage,
  loading = false,
  cover,
  buttons,
  foot,
  children,
}: ReaderFrameProps) {
  const navigation = usePageNavigation();
  const web = useRef<WebPageHandle>(null);
  const [place, setPlace] = useState({ url: '', canGoBack: false });
  const there = place.url === webUrl;

  const goesBackThere = there && place.canGoBack;
  /** Whether there is a page to go back to inside the reader. */
  const goesBack = !!webUrl && (goesBackThere || !!onWebLeft);
  const back = () => {
    if (goesBackThere) web.current?.goBack();
    else onWebLeft?.();
  };
  useOwnBackKey(goesBack, back);

  return (
    <View style={styles.page}>
      <NavBar
        backTitle="返回"
        shouldBack={() => {
          if (goesBack) back();
          return !goesBack;
        }}
        leftComponent={
          <Touch style={styles.close} onPress={() => navigation.pop()}>
            <Text style={styles.closeText}>关闭</Text>
          </Touch>
        }
        rightComponent={<View style={styles.buttons}>{buttons}</View>}
      />
      <View style={styles.content}>
        {children}
        {!!webUrl && (
          <View style={styles.web}>
            <WebPage
              key={webUrl}
              ref={web}
              source={{ uri: webUrl }}
              onMessage={onMessage}
              onNavigate={({ canGoBack, loading: coming }) => {
                if (!coming) setPlace({ url: webUrl, canGoBack });
              }}
            />
          </View>
        )}
        {cover}
        {(webUrl ? !there : loading) && (
          <View style={styles.spinner} pointerEvents="none">
            <ActivityIndicator size="large" color={themeVars.color_text_light_grey} accessibilityLabel="加载中" />
          </View>
        )}
      </View>
      {foot}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  content: { flex: 1 },
  web: { ...StyleSheet.absoluteFill, backgroundColor: themeVars.color_fill },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  close: { height: 44, justifyContent: 'center', paddingHorizontal: themeVars.space_md },
  closeText: { fontSize: themeVars.font_size_heading, color: themeVars.color_fill },
  buttons: { flexDirection: 'row' },
});
