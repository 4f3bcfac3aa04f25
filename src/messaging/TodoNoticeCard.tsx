import { Image, StyleSheet, Text, View } from 'react-native';
import { Touch } from '../component/buttons/Touch';
import { Toast } from '../component/LGWidget/Toast';
import { jsonRecord } from '../core/jsonRecord';
import { millToString2 } from '../core/timeUtils';
import { PageRegistry, type PageEntry } from '../service/menus/PageRegistry';
import { store } from '../store/store';
import { themeText, themeVars } from '../theme/theme';
import type { NoticeFrame } from './frames';

/** What the user has to do something about. */
const todoPages = [
  'APP_MENU_KEY_LEARN_TEST_TRANSITION',
  'APP_MENU_KEY_PERSONAL_CONSULTATION',
  'APP_MENU_KEY_POLLS',
  'APP_MENU_KEY_ACTIVITY_TRANSITION',
  'APP_MENU_KEY_TZGG',
];

function Card({ notice, page, onOpen }: { notice: NoticeFrame; page: PageEntry; onOpen: () => void }) {
  const { createdAt, content, title } = notice;
  return (
    <View style={styles.card} accessibilityLiveRegion="polite" testID="todo-notice">
      <Text style={styles.heading} accessibilityRole="header">
        新的待办
      </Text>
      <View style={styles.line} />
      <Text style={styles.time}>{typeof createdAt === 'number' ? millToString2(createdAt) : createdAt}</Text>
      <Text style={styles.content} numberOfLines={themeVars.numberOfLines}>
        {content}
      </Text>
      <View style={styles.row}>
        {page.smallIcon && <Image source={page.smallIcon} style={styles.icon} />}
        <Text style={styles.title} numberOfLines={1}>
          {title}
        </Text>
      </View>
      <View style={styles.buttons}>
        <Touch style={styles.button} onPress={Toast.hide}>
          <Text style={styles.later}>我知道了</Text>
        </Touch>
        <Touch style={[styles.button, styles.filled]} onPress={onOpen}>
          <Text style={styles.now}>查看详情</Text>
        </Touch>
      </View>
    </View>
  );
}

/** Tells of a new to-do while the app is open, and offers to open it. */
export const TodoNoticeCard = {
  showNotice(notice: NoticeFrame): void {
    const page = PageRegistry.getPageByPath(notice.topicCode);
    const intro = jsonRecord(notice.intro);
    if (!page || !todoPages.includes(page.pageKey) || !intro) return;
    const open = () => {
      Toast.hide();
      const { nav, token } = store.getState();
      if (token) nav.navigate?.(page.link, { ...page.params, id: intro.id });
    };
    Toast.showCustomElement(<Card notice={notice} page={page} onOpen={open} />, 5);
  },
};

const styles = StyleSheet.create({
  card: {
    marginTop: themeVars.space_sm,
    marginHorizontal: themeVars.space_sm,
    padding: themeVars.space_lg,
    paddingTop: 0,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
    boxShadow: themeVars.shadow,
  },
  heading: {
    color: themeVars.color_brand,
    fontSize: themeVars.font_size_heading,
    fontWeight: 'bold',
    lineHeight: 36,
  },
  line: { height: 1, marginHorizontal: -themeVars.space_lg, backgroundColor: themeVars.color_border },
  time: { ...themeText.body, marginTop: themeVars.space_md, fontWeight: 'bold' },
  content: { ...themeText.title, marginVertical: themeVars.space_md, fontWeight: 'bold' },
  row: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_sm },
  icon: { width: 20, height: 20 },
  title: { flex: 1, color: themeVars.color_text_light_grey, fontSize: themeVars.font_size_base },
  buttons: { flexDirection: 'row', gap: themeVars.space_md, marginTop: themeVars.space_lg },
  button: {
    flex: 1,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: themeVars.color_brand,
    borderRadius: themeVars.radius_sm,
  },
  filled: { backgroundColor: themeVars.color_brand },
  later: { color: themeVars.color_brand, fontSize: themeVars.font_size_base },
  now: { color: themeVars.color_fill, fontSize: themeVars.font_size_base },
});
