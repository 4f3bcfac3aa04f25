import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { themeVars } from '../../theme/theme';

/** Below the last row: whether more rows may come. */
export const ListFooter = ({ loading }: { loading?: boolean }) => (
  <View style={styles.footer}>
    {loading && <ActivityIndicator size="small" color={themeVars.color_text_light_grey} />}
    <Text style={styles.text}>{loading ? '正在加载...' : '没有更多数据'}</Text>
  </View>
);

const styles = StyleSheet.create({
  footer: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: themeVars.space_md,
  },
  text: { color: themeVars.color_text_light_grey, fontSize: themeVars.font_size_caption_sm },
});
