/*
 * Draws the lower bar of the reader: the read-aloud button, a row of tabs and at most one open
 * panel above them. The choice of panel lives here, while place and reading state come in as
 * props. A new place goes straight to the web page; a theme or font size goes three ways, to the
 * store, to the page and to the kept settings. BookReader unmounts the bar when menus are hidden,
 * and the open panel is forgotten with it.
 */
import { useState, type RefObject } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Slider } from '~/component/fields/Slider';
import { IconFont } from '~/component/pictures/IconFont';
import { look, readerThemes, type ReaderTheme } from '~/container/study/look';
import { studyJobTypes as types } from '~/container/study/types';
import { loadData } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { ReadAloudButton } from '../aloud/ReadAloudButton';
import { bookSettingsStore } from '../bookSettingsStore';
import type { ReaderCommands } from './ReaderWebView';

interface ReaderMenuBarProps {
  theme: ReaderTheme;
  percent: number;
  /**
   * While false, the progress panel shows a spinner in place of the slider.
   */
  locationLoaded: boolean;
  reading: boolean;
  /**
   * Handed over as a ref, not as its value: the commands are looked up at the moment of a touch,
   * and a missing page is skipped by `?.`.
   */
  page: RefObject<ReaderCommands | null>;
  onRead: () => void;
  onCatalog: () => void;
}

/**
 * `as const` keeps the names as literals, from which `Panel` is derived. A new entry gets its tab
 * by itself but needs its own `open === ...` block below to show anything.
 */
const panels = [
  { name: 'progress', label: '进度', icon: 'progress' },
  { name: 'theme', label: '主题', icon: 'palette' },
  { name: 'font', label: '文字', icon: 'letters' },
] as const;
type Panel = (typeof panels)[number]['name'];

/** At the reader's lower edge: the way to the contents, and panels for place, colours and letters. */
export function ReaderMenuBar(props: ReaderMenuBarProps) {
  const { theme, percent, locationLoaded, reading, page, onRead, onCatalog } = props;
  const [open, setOpen] = useState<Panel>();
  const fontSize = useStoreState((state) => state.bookFontsize);
  const { color, ground, border, name } = theme;

  // All three need the same name: the store's colours the bars and is read again by ReaderWebView
  // when the page reloads. Nothing is waited for, so the page is told at once.
  const changeTheme = (chosen: string) => {
    void store.dispatch(loadData(types.CHANGE_THEME, chosen));
    page.current?.changeTheme(chosen);
    void bookSettingsStore.changeTheme(chosen);
  };
  // A fraction from the slider is rounded, 15.6 to 16. The size goes out unscaled: ReaderWebView
  // multiplies by the phone's font scale for the page, and scaling here would count twice.
  const changeFont = (value: number) => {
    const size = Math.round(value);
    void store.dispatch(loadData(types.CHANGE_FONTSIZE, size));
    page.current?.changeFont(size);
    void bookSettingsStore.changeFont(size);
  };
  // The label is also the React key, so no two tabs may share one.
  const tab = (label: string, icon: string, isOpen: boolean, onPress: () => void) => (
    <Touch key={label} style={styles.tab} aria-selected={isOpen} onPress={onPress}>
      <IconFont name={icon} size={24} color={isOpen ? look.chosenTab : color} />
      <Text style={[styles.label, { color: isOpen ? look.chosenTab : color }]}>{label}</Text>
    </Touch>
  );

  // `box-none` lets touches beside the button and the panels through to the book. A second touch
  // on an open panel's tab closes it. The released place is rounded to two decimals: 62.3456
  // becomes 6235 / 100 = 62.35.
  return (
    <View style={styles.bar} pointerEvents="box-none">
      <ReadAloudButton reading={reading} dark={name === 'dark'} onPress={onRead} />
      <View style={[styles.panels, { backgroundColor: ground, borderColor: border }]}>
        {open === 'progress' && (
          <View style={styles.panel}>
            {locationLoaded ? (
              <Slider
                accessibilityLabel="阅读进度"
                style={styles.slider}
                value={percent}
                onRelease={(value) => page.current?.changeProgress(Math.round(value * 100) / 100)}
              />
            ) : (
              <ActivityIndicator size="large" color={color} accessibilityLabel="加载中" />
            )}
          </View>
        )}
        {open === 'theme' && (
          <View style={styles.panel}>
            {readerThemes.map((one) => (
              <Touch
                key={one.name}
                accessibilityLabel={one.label}
                aria-selected={one === theme}
                style={[styles.swatch, { backgroundColor: one.ground }, one === theme && styles.chosen]}
                onPress={() => changeTheme(one.name)}
              />
            ))}
          </View>
        )}
        {open === 'font' && (
          <View style={styles.panel}>
            <Text style={[styles.small, { color }]}>A</Text>
            <Slider
              accessibilityLabel="文字大小"
              style={styles.slider}
              minimum={12}
              maximum={24}
              value={fontSize}
              onRelease={changeFont}
            />
            <Text style={[styles.large, { color }]}>A</Text>
          </View>
        )}
        <View style={styles.tabs}>
          {tab('目录', 'catalog', false, onCatalog)}
          {panels.map(({ name: panel, label, icon }) =>
            tab(label, icon, open === panel, () => setOpen(open === panel ? undefined : panel)),
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  panels: { borderTopWidth: StyleSheet.hairlineWidth, boxShadow: look.panelShadow },
  panel: {
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingHorizontal: themeVars.space_xl,
  },
  slider: { flex: 1, marginHorizontal: themeVars.space_lg },
  swatch: { width: '20%', height: 24 },
  chosen: { borderWidth: 1, borderColor: look.swatchFrame },
  small: { fontSize: themeVars.font_size_base },
  large: { fontSize: look.largestLetter },
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', paddingVertical: themeVars.space_md },
  label: { marginTop: themeVars.space_xs, fontSize: themeVars.font_size_caption },
});
