/*
 * Lists all e-books as covers in three columns, page by page. `renderItem` needs nothing from the
 * component, so it stands outside and stays the same function between renders. A page of 24 fills
 * eight whole rows.
 */
import { StyleSheet, type ListRenderItemInfo } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { BookCoverItem } from '~/container/study/books/components/BookCoverItem';
import { BookListDataToModel, type StudyCardModel } from '~/container/study/cards';
import { themeVars } from '~/theme/theme';
import { contents } from '../api';

const renderItem = ({ item }: ListRenderItemInfo<StudyCardModel>) => (
  <BookCoverItem item={item} style={styles.book} imageStyle={styles.cover} />
);

/** All e-books. */
export default function BookList() {
  return (
    <RefreshList
      {...contents('yz')}
      dataToModel={BookListDataToModel}
      size={24}
      numColumns={3}
      renderItem={renderItem}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: themeVars.color_fill },
  book: { width: '33.33%', paddingTop: 20, paddingHorizontal: themeVars.space_xl, paddingBottom: themeVars.space_xl },
  cover: { width: '100%', height: 'auto', aspectRatio: 1 / 1.4 },
});
