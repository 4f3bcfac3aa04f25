/*
 * Lays the book's contents over the reader as a drawer. The tree of chapters and the current one
 * come from the store, where `flatten` turns the tree into rows with a depth for the indent;
 * cover, title and author come from the route's `book`. A tap on a row hands its `href` to
 * `onChoose`, and a press beside the drawer closes it. The drawer is drawn after the backdrop and
 * so lies on top of it.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { isHeldBack } from '~/component/isHeldBack';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { Backdrop } from '~/component/popups/Backdrop';
import { Popup } from '~/component/popups/Popup';
import { look, type ReaderTheme } from '~/container/study/look';
import { getBaseConfig } from '~/core/environment';
import type { Routes } from '~/navigation/routes';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { flatten } from './catalog';

interface BookCatalogDrawerProps {
  visible: boolean;
  theme: ReaderTheme;
  book: Routes['BOOK']['data'];
  onChoose: (section: string) => void;
  onClose: () => void;
}

/**
 * Also the height in the row's style: `getItemLayout` reckons offsets from it without measuring,
 * so row 10 begins at 540. Were the two to differ, the list would open at the wrong row.
 */
const rowHeight = 54;
/**
 * Taken off the window's height to tell whether the rows fit. In a window 800 high 681 remain: 12
 * rows take 648 and fit, 13 take 702 and scroll.
 */
const headHeight = 119;

/** The book's cover and contents, from the left over the reader. */
export function BookCatalogDrawer({ visible, theme, book = {}, onChoose, onClose }: BookCatalogDrawerProps) {
  const catalog = useStoreState((state) => state.bookCatalog);
  const current = useStoreState((state) => state.currentCatalog);
  const { title, author, typeImg } = book;
  const { color, ground, border } = theme;
  const rows = flatten(catalog);
  // A list that fits has nothing to scroll: it would leave out what lies before its first row.
  const isLong = rows.length * rowHeight > useWindowDimensions().height - headHeight;
  // Is -1 when no row has the current `href`. A long list opens two rows above the chosen one, so
  // 10 gives 8, while 1 and -1 are both raised to 0.
  const chosen = rows.findIndex(({ href }) => href === current);
  // The same rule as for the covers: a bare path gets the server's address, and without an image
  // there is no source.
  const uri = typeImg && !typeImg.includes('http') ? getBaseConfig() + typeImg : typeImg;
  return (
    <Popup visible={visible} kind="full" style={styles.window} onClose={onClose}>
      <Backdrop onPress={onClose} />
      <View style={[styles.drawer, { backgroundColor: ground }]}>
        <View style={styles.head}>
          <CachedImage source={uri ? { uri } : undefined} style={styles.cover} />
          <View style={styles.about}>
            <Text style={[styles.title, { color }]}>{title}</Text>
            {!!author && <Text style={[styles.title, { color }]}>{author}</Text>}
          </View>
        </View>
        <SimpleFlatList
          data={rows}
          keyExtractor={(_row, place) => String(place)}
          getItemLayout={(_rows, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
          initialScrollIndex={isLong ? Math.max(0, chosen - 2) : 0}
          initialNumToRender={20}
          renderItem={({ item: { href, label, depth } }) => (
            <Touch style={[styles.row, { borderColor: border }]} onPress={() => isHeldBack() || onChoose(href)}>
              <Text
                numberOfLines={1}
                style={[styles.label, { marginLeft: depth * 16, color: href === current ? look.chosenTab : color }]}
              >
                {label.trim()}
              </Text>
            </Touch>
          )}
        />
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  window: { backgroundColor: 'transparent' },
  drawer: { flex: 1, width: '80%' },
  head: { flexDirection: 'row', padding: themeVars.space_xl },
  cover: { width: 64, height: 86.86, boxShadow: look.coverShadow },
  about: { flex: 1, marginLeft: themeVars.space_xl, gap: themeVars.space_md },
  title: { fontSize: themeVars.font_size_nav_heading },
  row: { height: rowHeight, justifyContent: 'center', marginHorizontal: themeVars.space_xl, borderTopWidth: 1 },
  label: { fontSize: themeVars.font_size_heading },
});
