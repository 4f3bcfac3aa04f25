/*
 * Shows a card for an incoming notice and opens the page it is about when the user asks for that.
 * The notice's topic code is looked up in `PageRegistry`, and the page key found there decides
 * whether there is a card at all, which lists are told of a change and how an open page is
 * recognised. The card then waits until `Toast` is free; `waiting` is shared by the whole module,
 * so at most one card waits. Its second button leads through `openTodo` to `PushManager`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touch } from '../component/buttons/Touch';
import { Toast } from '../component/LGWidget/Toast';
import { changedElsewhere, type Subject } from '../core/changes';
import { jsonRecord } from '../core/jsonRecord';
import { millToString2 } from '../core/timeUtils';
import type { PageNavigation } from '../navigation/navigation.types';
import type { RouteName } from '../navigation/routes';
import { topPage } from '../navigation/topPage';
import { PageRegistry, type PageEntry } from '../service/menus/PageRegistry';
import { store } from '../store/store';
import { themeText, themeVars } from '../theme/theme';
import type { NoticeFrame } from './frames';
import { PushManager } from './PushManager';

type Shows = (page: PageNavigation['state'], id: unknown) => boolean;
/**
 * `satisfies` rejects a name that is no route, while the wider declared type lets `includes` take
 * any string.
 */
const activityPages: readonly string[] = [
  'V20ActivityDetail',
  'ActivityDetailPage',
  'MeetingDetail',
] satisfies RouteName[];

/** What the user has to do something about, and whether a page shows just that already. */
const todoPages: Record<string, Shows | undefined> = {
  // Ids are compared strictly, so 7 and '7' count as different exams. A page without `fromItem`
  // counts as showing something else.
  APP_MENU_KEY_LEARN_TEST_TRANSITION: ({ routeName, params }, id) =>
    routeName === 'StudyExamDetail' && params.fromItem?.examId === id,
  // The id plays no part: an open consultation page is replaced whichever consultation it shows.
  APP_MENU_KEY_PERSONAL_CONSULTATION: ({ routeName }) => routeName === 'PartyConsultation',
  APP_MENU_KEY_POLLS: () => false, // what is being answered stays below
  APP_MENU_KEY_ACTIVITY_TRANSITION: ({ routeName, params }, id) =>
    activityPages.includes(routeName) && params.id === id,
  APP_MENU_KEY_TZGG: ({ routeName, params }, id) =>
    routeName === 'News' && params.replaceType === 'notiDetail' && params.id === id,
};

/** What lists show of it: the notice may tell of a new one. */
const listed: Record<string, Subject | undefined> = {
  APP_MENU_KEY_PERSONAL_CONSULTATION: 'checkups',
  APP_MENU_KEY_POLLS: 'vote',
  APP_MENU_KEY_ACTIVITY_TRANSITION: 'activities',
  APP_MENU_KEY_TZGG: 'announcement',
};

/** Opens what a notice is about. Where it is open already, the notice may tell of a change: it is loaded anew there. */
function openTodo({ link, params, pageKey }: PageEntry, id: unknown): void {
  const top = topPage();
  // `id` comes last, so the notice's own wins over one in the registered `params`.
  const opened = { ...params, id };
  // Without a top page, or with anything else on top, this navigates. An activity that is open
  // already stays in place and is told of the change; other pages are replaced by themselves with
  // the new params.
  if (!top || !todoPages[pageKey]?.(top.state, id)) store.getState().nav.navigate?.(link, opened);
  else if (activityPages.includes(top.state.routeName)) changedElsewhere('activity');
  else top.replace(link, opened);
}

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

/** Of the card that waits for its time. A newer one takes its place. */
let waiting: ReturnType<typeof setTimeout>;

/** Tells of a new to-do while the app is open, and offers to open it. */
export const TodoNoticeCard = {
  showNotice(notice: NoticeFrame): void {
    const page = PageRegistry.getPageByPath(notice.topicCode);
    const intro = jsonRecord(notice.intro);
    // A notice that ends here tells no list of a change and leaves a card that is already waiting
    // alone.
    if (!page || !(page.pageKey in todoPages) || !intro) return;
    const shownIn = listed[page.pageKey];
    // Comes before the card, so the lists hear of it even when the card has to wait or is given
    // up.
    if (shownIn) changedElsewhere(shownIn);
    // Reads the token again at the press: after a sign-out the card still goes away, but nothing
    // is opened.
    const open = () => {
      Toast.hide();
      if (!store.getState().token) return;
      openTodo(page, intro.id);
      PushManager.openMessage(notice);
    };
    // Kept for `show` to compare: once the token has changed, the waiting card is dropped and no
    // further timer is set.
    const { token } = store.getState();
    /** Under a mask something of the user's may be on its way. The word that follows it has its time, too. */
    const show = (wasFree = true) => {
      if (store.getState().token !== token) return;
      // After a busy check, two free ones in a row are needed. Busy at 0 ms, free at 2500 ms:
      // `wasFree` is false, so it waits again; still free at 5000 ms: the card appears. If the
      // very first check is free, the default shows the card at once.
      const isFree = !Toast.isWaiting();
      if (isFree && wasFree) Toast.showCustomElement(<Card notice={notice} page={page} onOpen={open} />, 5);
      else waiting = setTimeout(show, 2500, isFree);
    };
    // Has to come before `show`, which may set the timer anew; otherwise an older card could still
    // appear after this one.
    clearTimeout(waiting);
    show();
  },
};

/**
 * The negative margin of `line` equals the card's side padding, so the line reaches both edges.
 */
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
  title: { ...themeText.secondary, flex: 1 },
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
