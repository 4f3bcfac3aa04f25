/*
 * A two-column list for any source of study cards: the caller brings the pages and the conversion
 * to card models, and this adds layout and navigation. Unlike the cards in the feed, these hand on
 * only title and id.
 */
import { useCallback } from 'react';
import { StyleSheet, type ListRenderItemInfo } from 'react-native';
import type { PageSource } from '~/component/lists/pageSource';
import { RefreshList } from '~/component/lists/RefreshList';
import type { StudyCardModel } from '~/container/study/cards';
import { StudyCard } from '~/container/study/components/StudyCard';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';

/** Cards in two columns; a tap opens what they are about. */
export function StudyCardGrid<Item>(source: PageSource<Item, StudyCardModel>) {
  const navigation = usePageNavigation();
  const renderItem = useCallback(
    ({ item: { id, title, subTitle, image, link, biXue }, index }: ListRenderItemInfo<StudyCardModel>) => (
      <StudyCard
        style={[styles.card, index % 2 ? styles.right : styles.left]}
        imageStyle={styles.picture}
        imageSource={image}
        title={title}
        subTitle={subTitle}
        biXue={biXue}
        onPress={() => navigation.navigate(link!, { title, id })}
      />
    ),
    [navigation],
  );
  // `size` comes after the spread and so wins over one in `source`. Twenty is even, so a full page
  // ends with a full row.
  return <RefreshList {...source} size={20} numColumns={2} renderItem={renderItem} style={styles.page} />;
}

const styles = StyleSheet.create({
  page: { backgroundColor: themeVars.color_fill },
  card: { width: '50%', paddingTop: themeVars.space_lg, paddingBottom: themeVars.space_md },
  left: { paddingLeft: themeVars.space_xl, paddingRight: themeVars.space_sm },
  right: { paddingLeft: themeVars.space_sm, paddingRight: themeVars.space_xl },
  picture: { width: '100%', height: 'auto', aspectRatio: 16 / 9 },
});
