import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';

export interface ListFooterProps {
  loading?: boolean;
  /** Asks again for the rows that could not be had. */
  onRetry?: () => void;
  /** Said while more rows may come. */
  loadingText?: string;
  /** Said below the last row of all. */
  endText?: string;
}

export const footerHeight = 64;

/** What the footers of some lists say instead. */
export const plainFooter = { loadingText: '加载中...', endText: '到底啦！' };

/** Below the last row: whether more rows may come. */
export const ListFooter = ({
  loading,
  onRetry,
  loadingText = '正在加载...',
  endText = '没有更多数据',
}: ListFooterProps) =>
  onRetry ? (
    <Touch style={styles.footer} onPress={onRetry}>
      <Text style={styles.text}>加载失败</Text>
      <Text style={[styles.text, styles.retry]}>点击重试</Text>
    </Touch>
  ) : (
    <View style={styles.footer}>
      {loading && <ActivityIndicator size="small" color={themeVars.color_text_light_grey} />}
      <Text style={styles.text}>{loading ? loadingText : endText}</Text>
    </View>
  );

const styles = StyleSheet.create({
  footer: {
    height: footerHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: themeVars.space_md,
  },
  text: { color: themeVars.color_text_light_grey, fontSize: themeVars.font_size_caption_sm },
  retry: { color: themeVars.color_brand },
});
