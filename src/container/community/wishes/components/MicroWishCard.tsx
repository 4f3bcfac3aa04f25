/*
 * Draws one wish as a card, with its cover and texts above and its type, deadline and status
 * below. The codes for type and status go through `kinds.ts`, which has a tag for unknown values
 * too, so the card needs no checks of its own. A tap hands both the id and the whole wish to the
 * detail page.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { Tag } from '~/container/community/components/Tag';
import { getBaseConfig } from '~/core/environment';
import { millToString } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import type { MicroWish } from '../api';
import { statusTag, typeTag } from '../kinds';

/** One wish of a list; a tap opens it. */
export const MicroWishCard = memo(function MicroWishCard({ wish }: { wish: MicroWish }) {
  // The navigation comes from the context, so `memo` has only `wish` to compare: the same object
  // skips a render, and a changed wish has to arrive as a new object.
  const navigation = usePageNavigation();
  const { id, title, description, cover, endAt, type, status } = wish;
  // A wish without a cover must not ask for the bare base address as a picture, hence the test
  // before the two are joined.
  return (
    <Touch style={styles.card} onPress={() => navigation.navigate('HelpParirsDetailPage', { id, detailData: wish })}>
      <View style={styles.top}>
        <CachedImage source={{ uri: cover && getBaseConfig() + cover }} style={styles.cover} />
        <View style={styles.texts}>
          <Text style={styles.title} numberOfLines={lines(2)}>
            {title}
          </Text>
          <Text style={styles.description} numberOfLines={2}>
            {description}
          </Text>
        </View>
      </View>
      <View style={styles.foot}>
        <Tag {...typeTag(type)} />
        <Text style={styles.end}>截止时间:{millToString(endAt)}</Text>
        <View style={styles.status}>
          <Tag {...statusTag(status)} />
        </View>
      </View>
    </Touch>
  );
});

/**
 * Only the top margin parts one card from the next. The cover's 102 by 68 is the 3:2 shape to
 * which `PicturePickRow` crops a single picture.
 */
const styles = StyleSheet.create({
  card: {
    margin: themeVars.space_lg,
    marginBottom: 0,
    padding: themeVars.space_lg,
    gap: themeVars.space_md,
    borderRadius: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  top: { flexDirection: 'row', gap: themeVars.space_lg },
  cover: { width: 102, height: 68, borderRadius: themeVars.radius_sm, overflow: 'hidden' },
  texts: { flex: 1, gap: themeVars.space_xs },
  title: { ...themeText.title, fontWeight: 'bold' },
  description: { ...themeText.secondary, lineHeight: 20 },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: themeVars.space_md },
  end: themeText.fact,
  status: { marginLeft: 'auto' },
});
