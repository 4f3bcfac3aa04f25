/*
 * Draws a row of cards above a set of pages and keeps the two in step. Cards and pages come from
 * the same array, so a place in one is the same place in the other. Pressing a card stores its
 * place for the highlight and turns the pages through their ref. The totals are not counted here:
 * the caller hands them in with the tabs.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Tab } from '~/component/bars/Tab';
import { Tabs, type TabsHandle } from '~/component/bars/Tabs';
import { Touch } from '~/component/buttons/Touch';
import { themeText, themeVars } from '~/theme/theme';
import { look } from '../look';

interface WarningTab {
  /**
   * Also the key of the card and of the page, so no two tabs may share a title.
   */
  title: string;
  /** Unknown until a list has answered. */
  total?: number | null;
  page: ReactNode;
}

/** One's own warnings and those below, each under a card with its number; who has only one of them sees no cards. */
export function WarningTabs({ tabs }: { tabs: WarningTab[] }) {
  const pages = useRef<TabsHandle>(null);
  const [selected, setSelected] = useState(0);
  // This stands after the hooks, which React needs in the same order on every render, even when
  // there are no tabs.
  if (!tabs.length) return null;
  return (
    <>
      {tabs.length > 1 && (
        <View style={styles.cards}>
          {tabs.map(({ title, total }, place) => {
            const color = place === selected ? look.chosen : themeVars.color_text_base;
            return (
              <Touch
                key={title}
                role="tab"
                aria-selected={place === selected}
                style={styles.card}
                onPress={() => {
                  setSelected(place);
                  // The pages draw no bar of their own, so the card has to turn them; setting the
                  // state alone would just recolour the cards.
                  pages.current?.goToPage(place);
                }}
              >
                <Text style={[styles.total, { color }]}>{total ?? '--'}</Text>
                <Text style={[themeText.body, { color }]}>{title}</Text>
              </Touch>
            );
          })}
        </View>
      )}
      <Tabs ref={pages} eager locked scrollWithoutAnimation renderTabBar={false} style={styles.pages}>
        {tabs.map(({ title, page }) => (
          <Tab key={title} tabLabel={title}>
            {page}
          </Tab>
        ))}
      </Tabs>
    </>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', gap: themeVars.space_lg, padding: themeVars.space_xl, paddingTop: 0 },
  card: {
    flex: 1,
    alignItems: 'center',
    padding: themeVars.space_lg,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
  total: { fontSize: themeVars.font_size_figure, fontWeight: 'bold' },
  pages: { flex: 1 },
});
