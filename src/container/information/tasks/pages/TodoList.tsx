/*
 * Keeps two lists of reminders mounted, one above the other, and lets the tabs choose which of
 * them can be seen and touched. One filter serves both: a new `type` changes what the lists ask
 * for, and an effect then has both refresh. A row that was pinned refreshes just the list that it
 * stands in.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { IconFont } from '~/component/pictures/IconFont';
import { Action } from '~/component/popups/Action';
import { InView } from '~/navigation/InView';
import { themeText, themeVars } from '~/theme/theme';
import { reminders } from '../api';
import { DailyTaskCell } from '../components/DailyTaskCell';
import { TodoListDataToModel, type DailyTask } from '../dailyTask';

/**
 * The second text goes to the server as `type`, and the empty one means no filter. The action
 * sheet shows these in the same order, one place further down.
 */
const filters: [title: string, type: string][] = [
  ['学习考试', 'EXAM'],
  ['活动', 'ACTIVITY'],
  ['党员会诊', 'APPOINTMENT'],
  ['党费交纳', 'PAY'],
  ['投票调查', 'VOTE'],
  ['全部', ''],
];
/**
 * The order counts: place 0 belongs to `all` and place 1 to `own`, for which `ownOnly` is set.
 */
const tabs = ['全部', '我创建的'];

/** The user's reminders, all of them and those that the user made. */
export default function TodoList() {
  const [shown, setShown] = useState(0);
  const [type, setType] = useState('');
  const all = useRef<RefreshListHandle<DailyTask>>(null);
  const own = useRef<RefreshListHandle<DailyTask>>(null);
  // The type that the lists were last refreshed for. It equals `type` at first, so that the effect
  // does nothing when the page opens.
  const filtered = useRef(type);
  useEffect(() => {
    // An effect runs after the render, so the lists already have the new `type` in their props
    // when they refresh. Done in `choose`, the refresh would still ask with the old one.
    if (filtered.current !== type) for (const list of [all, own]) list.current?.refresh();
    filtered.current = type;
  }, [type]);

  // The sheet's destructive entry marks the filter in force. "Cancel" takes place 0, so each
  // filter is moved by one: with "PAY", at place 3 of `filters`, entry 4 is marked.
  const choose = () =>
    Action.showActionSheetWithOptions(
      {
        options: ['取消', ...filters.map(([title]) => title)],
        cancelButtonIndex: 0,
        destructiveButtonIndex: 1 + filters.findIndex(([, code]) => code === type),
      },
      (index) => {
        // Place 0 is "cancel" and changes nothing. Entry 3 gives `filters[2]`, which is
        // "APPOINTMENT".
        if (index > 0) setType(filters[index - 1]![1]);
      },
    );

  // The list out of sight is also kept from screen readers, and `InView` tells it that it isn't
  // shown.
  return (
    <View style={styles.page}>
      <View style={styles.bar} accessibilityRole="tablist">
        {tabs.map((title, place) => (
          <Touch
            key={title}
            accessibilityRole="tab"
            aria-selected={place === shown}
            style={styles.tab}
            onPress={() => setShown(place)}
          >
            <Text style={[styles.title, place === shown && styles.chosen]}>{title}</Text>
          </Touch>
        ))}
        <View style={styles.divider} />
        <Touch style={styles.filter} onPress={choose}>
          <Text style={styles.title}>筛选</Text>
          <IconFont name="filter" size={16} color={themeVars.color_text_dark_gray} />
        </Touch>
      </View>
      <View style={styles.page}>
        {[all, own].map((list, place) => (
          <View
            key={tabs[place]}
            style={[StyleSheet.absoluteFill, place !== shown && styles.hidden]}
            aria-hidden={place !== shown}
            importantForAccessibility={place === shown ? 'auto' : 'no-hide-descendants'}
          >
            <InView.Provider value={place === shown}>
              <RefreshList
                {...reminders({ type, ownOnly: place === 1 })}
                ref={list}
                renewsOnReturn
                dataToModel={TodoListDataToModel}
                renderItem={({ item }) => <DailyTaskCell data={item} refresh={() => list.current?.refresh(true)} />}
              />
            </InView.Provider>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  tab: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  title: themeText.secondary,
  chosen: { fontWeight: '500', color: themeVars.color_brand },
  divider: { width: 1, height: 16, backgroundColor: themeVars.color_bar_line },
  filter: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_xs,
    paddingHorizontal: themeVars.space_xl,
  },
  // laid out still, so that each list stays where it was scrolled to
  hidden: { opacity: 0, pointerEvents: 'none', zIndex: -1 },
});
