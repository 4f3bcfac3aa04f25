/*
 * Draws one row of the feed: a heading that leads to the full list, and below it cards that scroll
 * sideways. The heading takes the customer's name from the store, and the same name travels on as
 * the title of the opened page. Sizes come with each card from `loadLearnFeed`, so one component
 * serves wide pictures and book covers alike.
 */
import { memo, useCallback } from 'react';
import { FlatList, StyleSheet, Text, useWindowDimensions, View, type ListRenderItemInfo } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { BookCoverItem } from '~/container/study/books/components/BookCoverItem';
import type { StudyCardModel } from '~/container/study/cards';
import { StudyCard } from '~/container/study/components/StudyCard';
import { usePageNavigation } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { FeedRow } from '../learnFeed';

/** Two lines of text below a picture, so that a row keeps its height while cards come into view. */
const textHeight = 58;

const Card = memo(function Card({ card }: { card: StudyCardModel }) {
  const navigation = usePageNavigation();
  const { id, title, subTitle, image, link, biXue, style, imageStyle, titleStyle } = card;
  // Books have a cover component of their own, which gets the whole card; the other kinds share
  // `StudyCard`.
  if (card.channelCode === 'yz') {
    return <BookCoverItem item={card} style={style} imageStyle={imageStyle} titleStyle={titleStyle} />;
  }
  return (
    <StudyCard
      style={style}
      imageStyle={imageStyle}
      imageSource={image}
      title={title}
      subTitle={subTitle}
      biXue={biXue}
      onPress={() => navigation.navigate(link!, { title, id, image, showLike: true })}
    />
  );
});

const renderItem = ({ item }: ListRenderItemInfo<StudyCardModel>) => <Card card={item} />;
/**
 * The recommendations mix several kinds, whose ids may coincide, so the link is part of the key.
 */
const keyOf = ({ id, link }: StudyCardModel) => `${link} ${id}`;

/** Cards that are scrolled sideways, and the way to all of their kind. */
export const CardRow = memo(function CardRow({ row }: { row: FeedRow }) {
  const navigation = usePageNavigation();
  const { fontScale } = useWindowDimensions();
  const { key, address, data } = row;
  // `||` rather than `??`, so that an empty alias also falls back to the row's own title.
  const title = useStoreState((state) => state.menuAlias[key]) || row.title;
  // The recommendations have no `address`; their heading is disabled and shows no way to more.
  const open = useCallback(() => address && navigation.navigate(address, { title }), [address, navigation, title]);
  // Needs at least one card, which holds because `loadLearnFeed` drops empty rows. The first card
  // stands for all, as the pictures in a row are equally high. Wide pictures at font scale 1 give
  // 101 + 58 = 159; at 1.5 they give 101 + 87 = 188.
  const height = (data[0]!.imageStyle as { height: number }).height + textHeight * fontScale;
  return (
    <View style={styles.row}>
      <Touch style={styles.heading} disabled={!address} onPress={open}>
        <Text style={styles.title} accessibilityRole="header">
          {title}
        </Text>
        {!!address && <Text style={styles.more}>更多</Text>}
      </Touch>
      <FlatList
        horizontal
        data={data}
        renderItem={renderItem}
        keyExtractor={keyOf}
        initialNumToRender={4}
        windowSize={3}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[styles.cards, { minHeight: height }]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { backgroundColor: themeVars.color_fill },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 20,
    paddingBottom: themeVars.space_sm,
    paddingHorizontal: themeVars.space_xl,
  },
  title: { ...themeText.title, fontWeight: 'bold' },
  more: { ...themeText.body, color: themeVars.color_text_grey },
  cards: { paddingHorizontal: 10 },
});
