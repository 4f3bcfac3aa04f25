import { StyleSheet, Text } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import type { RequestStatus } from './RequestStatusView';
import type { LoadStatus } from './StatusView';

/** What `useRecord` gives, or something that the store loads. */
interface Part {
  status: RequestStatus | LoadStatus;
  refusal?: string;
  load: () => unknown;
}

/**
 * For a page that is fed by several requests: says that some of them have failed, where the page can't show it in their
 * own place, and sends these again. What the server refuses is left out.
 */
export function FailedParts({ parts }: { parts: readonly Part[] }) {
  const failed = parts.filter(({ status, refusal }) => status === 'fail' && !refusal);
  if (!failed.length) return null;
  return (
    <Touch style={styles.line} onPress={() => failed.forEach(({ load }) => void load())}>
      <Text style={styles.text}>
        部分内容加载失败，<Text style={styles.retry}>点击重试</Text>
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  line: { alignItems: 'center', padding: themeVars.space_lg, backgroundColor: themeVars.color_fill },
  text: { ...themeText.secondary },
  retry: { color: themeVars.color_brand },
});
