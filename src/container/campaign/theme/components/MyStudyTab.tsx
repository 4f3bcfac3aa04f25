/*
 * Puts a heading with a filter over the user's study list. The chosen filter is kept as a place in
 * a fixed table, from which come both the text in the heading and the code handed to the list.
 * Choosing from the action sheet sets the place and then asks the list, through its ref, to
 * refresh.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { TabLabelProps } from '~/component/bars/Tab';
import { Touch } from '~/component/buttons/Touch';
import type { RefreshListHandle } from '~/component/lists/RefreshList';
import { IconFont } from '~/component/pictures/IconFont';
import { Action } from '~/component/popups/Action';
import { MyStudyList } from '~/container/study/records/components/MyStudyList';
import { themeText, themeVars } from '~/theme/theme';

/**
 * The order matters twice: the sheet shows the names in it and answers with a place in it, and the
 * first entry is the one the tab starts with.
 */
const filters = [
  ['待我学', '0'],
  ['我已学', '1'],
  ['我在学', '2'],
] as const;

/** What the user studies, narrowed down by how far it is. */
export function MyStudyTab(_tab: Partial<TabLabelProps>) {
  const [place, setPlace] = useState(0);
  const list = useRef<Pick<RefreshListHandle, 'refresh'>>(null);
  // The place can't leave the table, since it starts at 0 and is set only after the check in
  // choose; the assertion rests on that.
  const [text, isEnd] = filters[place]!;
  const choose = () =>
    Action.showActionSheetWithOptions({ options: filters.map(([name]) => name) }, (chosen) => {
      // An answer that is no place in the table, such as one for a sheet closed without a choice,
      // leaves filter and list as they are.
      if (!filters[chosen]) return;
      setPlace(chosen);
      list.current?.refresh();
    });
  return (
    <>
      <View style={styles.head}>
        <Text style={styles.title}>我的学习</Text>
        <Touch style={styles.filter} onPress={choose}>
          <Text style={themeText.secondary}>{text}</Text>
          <IconFont name="triangle" size={12} color={themeVars.color_text_dark_gray} />
        </Touch>
      </View>
      <MyStudyList ref={list} isEnd={isEnd} />
    </>
  );
}

const styles = StyleSheet.create({
  head: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  title: { ...themeText.title, flex: 1, fontWeight: 'bold' },
  filter: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_sm,
    paddingHorizontal: themeVars.space_xl,
  },
});
