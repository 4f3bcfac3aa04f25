/*
 * Shows the menu groups as a grid and lets the user put entries away. The draft is also the switch
 * between the modes: undefined means viewing, while a list of ids, even an empty one, means
 * editing. Editing starts from the hidden ids in the store. Saving dispatches the draft, and the
 * task behind it puts it into the store before the server is asked, so the grid follows at once.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { EnterButton, EnterButtonEditStatus as marks } from '~/component/buttons/EnterButton';
import { HeaderAvatar } from '~/component/pictures/HeaderAvatar';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { MissingMenus } from '~/component/status/MissingMenus';
import type { PageProps } from '~/navigation/navigation.types';
import type { MenuEntry } from '~/service/menus/menu.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { editPartySpiritTypes as types } from '../store';

/**
 * Entries without an id share one fallback, so hiding one of them hides them all.
 */
const idOf = ({ id }: MenuEntry) => id ?? '';

/** Everything that the organisation offers its member, less what he has put away. */
export default function PartySpirit({ showNav, navTitle }: Pick<PageProps, 'showNav' | 'navTitle'>) {
  const groups = useStoreState(({ groupMenus }) => groupMenus);
  const hidden = useStoreState(({ hiddenMenu }) => hiddenMenu);
  const ready = useStoreState(({ initMenuState }) => initMenuState === 'success');
  /** Ids that will be hidden, while the grid is being edited. */
  const [draft, setDraft] = useState<readonly string[]>();
  useEffect(() => void store.dispatch(loadAsync(types.GET_HIDDEN_MENU)), []);
  // This has to stay below the hooks, which React needs in the same order on each render. A grid
  // drawn before the hidden ids are known would briefly show entries that were put away.
  if (!ready) return null;

  const switchEdit = () => {
    setDraft(draft ? undefined : hidden);
    // draft is the value of this render, so it is still the edited list although setDraft has just
    // cleared it.
    if (draft) void store.dispatch(loadAsync(types.SET_HIDDEN_MENU, draft));
  };
  // Builds a new array each time, since the draft begins as the very array in the store. With a
  // and b hidden, moving b leaves a, and moving c gives a, b and c.
  const move = (id: string) =>
    setDraft((ids = []) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));
  // While editing, hidden entries show too, so that they can be brought back; otherwise a group
  // whose entries are all hidden disappears along with its title.
  const sections = groups
    .map(({ title, children }) => ({
      title,
      entries: draft ? children : children.filter((entry) => !hidden.includes(idOf(entry))),
    }))
    .filter(({ entries }) => entries.length);

  return (
    <View style={styles.page}>
      {showNav && (
        <NavBar
          title={navTitle}
          showBackButton={false}
          leftComponent={<HeaderAvatar />}
          rightTitle={draft ? '保存' : '编辑'}
          rightOnPress={switchEdit}
        />
      )}
      <ScrollView contentContainerStyle={styles.content}>
        {!sections.length && <MissingMenus />}
        {sections.map(({ title, entries }, place) => (
          <View key={`${place}${title}`}>
            <SectionTitle title={title} hiddenSpace={!place} />
            <View style={styles.grid}>
              {entries.map((entry, at) => (
                <View key={`${idOf(entry)}${at}`} style={styles.cell}>
                  <EnterButton
                    {...entry}
                    editStatus={draft && (draft.includes(idOf(entry)) ? marks.plus : marks.minus)}
                    onEditStatusChange={() => move(idOf(entry))}
                  />
                </View>
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  content: { flexGrow: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: themeVars.color_fill },
  cell: { width: '25%', minHeight: 80, alignItems: 'center', justifyContent: 'center' },
});
