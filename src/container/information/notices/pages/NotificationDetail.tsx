/*
 * Shows a notice's text between a heading and a remark that the app cannot handle this kind.
 * `v19PageOfNotice` falls back to this page when a notice's topic has none registered. Without a
 * text the heading and the remark still stand, and the container's `gap` leaves no hole between
 * them.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';

/** The text of a notice that this version has no page for. */
export default function NotificationDetail({ params: { content } }: PageProps<'NotificationDetail'>) {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text style={styles.heading}>消息内容：</Text>
      {!!content && (
        <Text selectable style={styles.text}>
          {content}
        </Text>
      )}
      <Text style={styles.remark}>当前版本APP不支持该类型消息，请在管理端查看，或升级APP后尝试。</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  content: { gap: themeVars.space_lg, padding: themeVars.space_xl },
  heading: { ...themeText.title, fontWeight: 'bold' },
  text: { ...themeText.reading, lineHeight: 26 },
  remark: { ...themeText.hint, lineHeight: 18 },
});
