/*
 * Lists the articles of one channel, ten to a page, and opens the pressed one as News. The `path`
 * of the channel is what the request takes as channelCode; `channelArticles` supplies the loading
 * props that RefreshList spreads, and Article draws a row.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { plainFooter } from '~/component/lists/ListFooter';
import { RefreshList } from '~/component/lists/RefreshList';
import type { CmsChannel } from '~/container/information/news/api';
import { channelArticles, type CmsContentRow } from '~/container/study/channels/api';
import { getBaseConfig } from '~/core/environment';
import { millToDate } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';

function Article({ article }: { article: CmsContentRow }) {
  const navigation = usePageNavigation();
  const { id, title, shortTxt, description, typeImg, coverPicture, releaseDate } = article;
  // The type's picture comes first, and `||` also passes over an empty one to the cover. The
  // result is a path on the server, so the base address is put in front below.
  const picture = typeImg || coverPicture;
  // Optional parts are tested with `!!`, which turns an empty text into false, and React draws
  // nothing for that.
  return (
    <Touch style={styles.row} onPress={() => navigation.navigate('News', { id, title: '' })}>
      {!!picture && (
        <CachedImage source={{ uri: getBaseConfig() + picture }} resizeMode="contain" style={styles.picture} />
      )}
      <View style={styles.texts}>
        <Text style={themeText.reading} numberOfLines={3}>
          {title}
        </Text>
        {!!shortTxt && (
          <Text style={themeText.secondary} numberOfLines={2}>
            {shortTxt}
          </Text>
        )}
        {!!description && <Text style={[themeText.secondary, styles.right]}>{description}</Text>}
        <Text style={[themeText.fact, styles.right]}>{millToDate(releaseDate)}</Text>
      </View>
    </Touch>
  );
}

/** The articles of one channel. */
export const ChannelArticleList = ({ params }: { params: Pick<CmsChannel, 'path'> }) => (
  <RefreshList
    {...channelArticles({ channelCode: params.path })}
    size={10}
    nodataTitle="暂无数据"
    {...plainFooter}
    renderItem={({ item }) => <Article article={item} />}
  />
);

/**
 * `texts` takes the width that the 120 wide picture leaves, or the whole row without one.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: themeVars.space_lg,
    padding: themeVars.space_lg,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_line,
    backgroundColor: themeVars.color_fill,
  },
  picture: { width: 120, height: 78 },
  texts: { flex: 1, gap: themeVars.space_xs },
  right: { textAlign: 'right' },
});
