/*
 * Keeps the position of the chosen tab as state and draws the tab row and the page area from it. A
 * press on a tab and a call through the ref take the same path, `goToPage`, which sets the
 * position and then tells the parent. Pages already opened stay mounted in one stack, with all but
 * the chosen one hidden. After a change, an effect scrolls the row, using the places that the tabs
 * reported when they were laid out.
 */
import { Children, useEffect, useImperativeHandle, useRef, useState, type ReactElement, type Ref } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { themeVars } from './theme';
import { WIDTH } from './window';

export interface TabsHandle {
  goToPage(position: number): void;
}

interface TabsProps {
  ref?: Ref<TabsHandle>;
  /** One page each; its `tabLabel` stands on the tab. A page is made when its tab is first chosen, and then kept. */
  children: ReactElement<{ tabLabel: string }>[];
  /**
   * Called for a real change only: not for the page shown at first, nor when the chosen tab is
   * pressed again.
   */
  onChangeTab?: (change: { i: number }) => void;
}

/** Pages side by side under a row of tabs, which scrolls when there are many. */
export function Tabs({ ref, children, onChangeTab }: TabsProps) {
  // `toArray` leaves out null and false children, so positions count only the pages that are
  // there.
  const pages = Children.toArray(children) as ReactElement<{ tabLabel: string }>[];
  const [selected, setSelected] = useState(0);
  // Holds positions, not pages: a child added or removed before others shifts what they refer to.
  const opened = useRef(new Set<number>());
  // Added during render, so that a newly chosen page is drawn in the same pass.
  opened.current.add(selected);

  const goToPage = (position: number) => {
    // A position outside the list finds no page and is ignored.
    if (position === selected || !pages[position]) return;
    setSelected(position);
    onChangeTab?.({ i: position });
  };
  // Without a dependency list the handle is renewed after each render, so its `goToPage` compares
  // with the current selection.
  useImperativeHandle(ref, () => ({ goToPage }));

  // The chosen tab comes to the middle, so that its neighbours can be reached.
  const bar = useRef<ScrollView>(null);
  const places = useRef<{ x: number; width: number }[]>([]);
  useEffect(() => {
    const place = places.current[selected];
    // With a WIDTH of 360, a tab at 300 that is 80 wide scrolls the row to 300 + 40 - 180 = 160;
    // one at 20 would give -120 and stays at 0. A tab not yet measured scrolls nothing.
    if (place) bar.current?.scrollTo({ x: Math.max(0, place.x + place.width / 2 - WIDTH / 2), animated: true });
  }, [selected]);

  return (
    <View style={styles.fill}>
      <ScrollView
        ref={bar}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.bar}
        contentContainerStyle={styles.tabs}
        accessibilityRole="tablist"
      >
        {pages.map(({ props: { tabLabel } }, position) => (
          <Pressable
            key={position}
            style={styles.tab}
            accessibilityRole="tab"
            accessibilityState={{ selected: position === selected }}
            onLayout={({ nativeEvent: { layout } }) => {
              places.current[position] = layout;
            }}
            onPress={() => goToPage(position)}
          >
            <Text style={[styles.label, position === selected && styles.chosen]}>{tabLabel}</Text>
            <View style={[styles.line, position === selected && styles.shown]} />
          </Pressable>
        ))}
      </ScrollView>
      <View style={styles.fill}>
        {pages.map((page, position) =>
          opened.current.has(position) ? (
            <View
              key={position}
              style={[StyleSheet.absoluteFill, position !== selected && styles.hidden]}
              aria-hidden={position !== selected}
              importantForAccessibility={position === selected ? 'auto' : 'no-hide-descendants'}
            >
              {page}
            </View>
          ) : null,
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { flexGrow: 0, flexShrink: 0, backgroundColor: themeVars.color_fill },
  tabs: { flexGrow: 1, paddingHorizontal: themeVars.space_md },
  tab: { flexGrow: 1, minHeight: 44, paddingHorizontal: themeVars.space_lg, alignItems: 'center' },
  label: {
    marginVertical: themeVars.space_lg,
    fontSize: themeVars.font_size_base,
    color: themeVars.color_text_dark_gray,
  },
  chosen: { color: themeVars.color_brand, fontWeight: '500' },
  line: { position: 'absolute', bottom: 0, width: 24, height: 3, borderRadius: 2 },
  shown: { backgroundColor: themeVars.color_brand },
  // laid out still, so that a list stays where it was scrolled to
  hidden: { opacity: 0, pointerEvents: 'none', zIndex: -1 },
});
