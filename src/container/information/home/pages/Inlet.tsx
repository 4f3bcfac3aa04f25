/*
 * Lists the app's functions in sections and lets the user choose which of them stand on the home
 * page. useMenus supplies the groups and the chosen list, from the page's params or from two
 * requests, and the chosen list is then local state that the tiles edit. The header button first
 * turns editing on and then saves: the ids go to the server, and onSaved hands the list to whoever
 * opened the page.
 */
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { EnterButton, EnterButtonEditStatus } from '~/component/buttons/EnterButton';
import { TextButton } from '~/component/buttons/TextButton';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { Toast } from '~/component/LGWidget/Toast';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { failureText } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import type { MenuEntry, MenuGroup } from '~/service/menus/menu.types';
import { themeVars } from '~/theme/theme';
import { saveShortcuts } from '../api';
import { loadAllMenus, loadShortcuts } from '../content';

/**
 * Without both lists the page asks for them itself; without onSaved only the server learns of the
 * new choice.
 */
export interface InletParams {
  shortcutMenus?: MenuEntry[];
  allMenus?: MenuGroup[];
  onSaved?: (menus: MenuEntry[]) => void;
}

/**
 * The home grid adds one tile of its own for all functions, so 7 + 1 fill two rows of four.
 */
const mostShortcuts = 7;

/** What the home page handed over; asked for anew when it had not everything yet. */
function useMenus({ shortcutMenus, allMenus }: InletParams) {
  const [failTitle, setFailTitle] = useState<string>();
  // A working copy: edits show here at once, while the opener learns of them only through onSaved.
  const [shortCutMenus, setShortCutMenus] = useState(shortcutMenus ?? []);
  const read = async () => {
    // Asked for together, since each tile's mark depends on both lists; if either request fails,
    // the whole read fails.
    const [shortcuts, all] = await Promise.all([loadShortcuts(), loadAllMenus()]);
    setShortCutMenus(shortcuts);
    return all;
  };
  // The && lets the lists count as known only when both were handed over. An empty list is truthy
  // and so counts as handed over.
  const { record: groups = [], view } = useRecord(read, {
    known: shortcutMenus && allMenus,
    onFailure: (error) => setFailTitle(failureText(error, '加载失败')),
  });
  return { view: { ...view, failTitle }, shortCutMenus, setShortCutMenus, groups };
}

/** All functions of the app. Here the user chooses those of the home page. */
export default function Inlet({ navigation, params }: PageProps<'Inlet'>) {
  const { view, shortCutMenus, setShortCutMenus, groups } = useMenus(params);
  const [editing, setEditing] = useState(false);

  const save = useSingleRun(async () => {
    const send = () => saveShortcuts(shortCutMenus.map(({ id }) => id));
    // After a failed save this returns early: the opener isn't told, and editing stays on with the
    // choice intact, ready for another try.
    if (!(await sent('正在保存...', send, '保存成功', { onFailure: () => Toast.fail('保存失败') }))) return;
    params.onSaved?.(shortCutMenus);
    setEditing(false);
  });
  const edit = useCallback(() => setEditing(true), []);
  // The header button is set anew only when editing or isThere changes, yet save closes over
  // shortCutMenus, which changes with each edit. The button therefore calls through this ref;
  // holding save directly, it would send the list as it was when editing began.
  const step = useRef(edit);
  // Has no dependency list on purpose: it must run after each render to store the newest save.
  useEffect(() => {
    step.current = editing ? () => void save() : edit;
  });
  const isThere = view.status === 'success';
  useLayoutEffect(() => {
    const button = <TextButton title={editing ? '保存' : '编辑'} onPress={() => step.current()} />;
    // No button before the lists are there, as saving then could replace the user's choice with an
    // empty list.
    navigation.setOptions({ headerRight: isThere ? button : undefined });
  }, [navigation, editing, isThere]);

  // Both branches build a new array, so React sees the change and the list handed over by the
  // opener stays as it was. With 7 chosen, 7 < 7 is false and an eighth gets the toast; removing
  // works at any count.
  const change = (entry: MenuEntry, mark: EnterButtonEditStatus) => {
    if (mark === EnterButtonEditStatus.minus) {
      setShortCutMenus(shortCutMenus.filter(({ menuKey }) => menuKey !== entry.menuKey));
    } else if (shortCutMenus.length < mostShortcuts) setShortCutMenus([...shortCutMenus, entry]);
    else Toast.fail(`首页最多添加${mostShortcuts}个应用`);
  };

  // A chosen function can stand both in the first section and in its own group. The mark depends
  // on the choice and not on the section, so it shows minus in both places. The key includes the
  // place, which keeps it unique within a section even when ids repeat.
  const tile = (entry: MenuEntry, place: number) => {
    const isShortcut = shortCutMenus.some(({ menuKey }) => menuKey === entry.menuKey);
    const mark = isShortcut ? EnterButtonEditStatus.minus : EnterButtonEditStatus.plus;
    return (
      <View key={`${entry.id}-${place}`} style={styles.cell}>
        <EnterButton
          {...entry}
          onLongPress={edit}
          editStatus={editing ? mark : undefined}
          disabled={isShortcut && !!entry.fixed}
          onEditStatusChange={() => change(entry, mark)}
        />
      </View>
    );
  };

  // The chosen functions come first, straight from the state, so an edit shows in this section and
  // in the marks below with the same render. Sections without children are left out along with
  // their titles.
  const sections = [{ title: '我的应用', children: shortCutMenus }, ...groups];
  return (
    <RequestStatusView {...view}>
      <ScrollView style={styles.page}>
        {sections.map(({ title, children }, place) =>
          children.length ? (
            <View key={place}>
              <SectionTitle title={title} hiddenSpace={!place} />
              <View style={styles.grid}>{children.map(tile)}</View>
            </View>
          ) : null,
        )}
      </ScrollView>
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingVertical: themeVars.space_sm,
    backgroundColor: themeVars.color_fill,
  },
  cell: { width: '25%' },
});
