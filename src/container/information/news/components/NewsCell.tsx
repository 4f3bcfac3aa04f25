/*
 * Draws an article's row and handles two taps: one on the row opens the article, one on a video's
 * picture plays the film. The row is memoised by id, comment count and read mark, because its
 * parent builds a new `item` and a new `onRead` at each render. A change to another field, such as
 * the title, is therefore not drawn until one of those three changes too.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { look } from '~/container/information/look';
import { getBaseConfig } from '~/core/environment';
import { callOnceInInterval } from '~/core/tapGuard';
import { millToString2 } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { playFilm } from '~/platform/player';
import { themeText, themeVars } from '~/theme/theme';
import { countView } from '../api';
import type { NewsItemModel } from '../newsItem';
import { CoverPicture, NewsPictures } from './NewsPictures';

interface NewsCellProps {
  item: NewsItemModel;
  /** Called before the article opens. */
  onRead?: () => void;
}

/** An article's row; a tap opens the article. */
export const NewsCell = memo(
  function NewsCell({ item, onRead }: NewsCellProps) {
    const navigation = usePageNavigation();
    const { id, title, pictureType, discussCount } = item;

    // `onRead` is not awaited, so the article opens without waiting for the read list to be
    // stored.
    const open = () => {
      onRead?.();
      navigation.navigate('News', { title: '', id, showLike: true, showWatermark: true });
    };
    // Playing does not call `onRead`, so the title keeps its colour. With an empty `files` the tap
    // opens the article instead, which does mark it.
    const play = () => {
      const [video] = item.files;
      if (!video) return open();
      // The view is counted beside the playback: a failed count is swallowed and does not stop the
      // film.
      countView(id).catch(() => {});
      return playFilm({ url: getBaseConfig() + video.origin });
    };

    // This type has its picture at the right of the text and leaves out the comment count: with 3
    // comments a 'BIG_1' row says 3人评论, a 'SINGLE' row does not.
    const single = pictureType === 'SINGLE';
    return (
      <Touch style={styles.row} onPress={open}>
        <View style={styles.block}>
          <Text style={[styles.title, item.read && styles.read]} numberOfLines={2}>
            {title}
          </Text>
          <NewsPictures item={item} onPlay={() => callOnceInInterval(play)} />
          <View style={styles.foot}>
            <View style={styles.about}>
              <Text style={[styles.small, styles.byline]} numberOfLines={1}>
                {item.source || item.author}
              </Text>
              {!!discussCount && !single && <Text style={styles.small}>{discussCount}人评论</Text>}
            </View>
            <Text style={styles.small}>{millToString2(item.releaseDate)}</Text>
          </View>
        </View>
        {single && <CoverPicture picture={item.picture} />}
      </Touch>
    );
  },
  ({ item: old }, { item }) => old.id === item.id && old.discussCount === item.discussCount && old.read === item.read,
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: themeVars.space_xl,
    paddingBottom: themeVars.space_lg,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  block: { flex: 1 },
  title: { ...themeText.title, fontFamily: 'SourceHanSerifSC-Bold', lineHeight: 27 },
  read: { color: look.read },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap', // with large letters the time gets a line of its own
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: themeVars.space_lg,
    marginTop: themeVars.space_md,
  },
  about: { flexDirection: 'row', gap: themeVars.space_lg },
  small: themeText.fact,
  byline: { maxWidth: 110 },
});
