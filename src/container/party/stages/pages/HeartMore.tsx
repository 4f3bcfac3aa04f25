/*
 * Lists a channel's articles as a grid of pictures with shortened titles, ten to a page, and opens
 * an article on a touch. The channel comes from a params object nested in the route's own params;
 * without one the list is still built, with a fallback id.
 */
import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { plainFooter } from '~/component/lists/ListFooter';
import { RefreshList } from '~/component/lists/RefreshList';
import { channelArticles } from '~/container/study/channels/api';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';

/** All articles of a channel, two in a row. */
export default function HeartMore({ navigation, params: { params: channel } }: PageProps<'HeartMore'>) {
  const { width } = useWindowDimensions();
  // Counts the 16-point steps that fit into half the screen less the cell's two paddings of 5,
  // takes three lines of them and leaves 2 for the dots. At a width of 375 that is 3 * 11 - 2 =
  // 31: a title of 31 characters stays whole, one of 32 is cut to 31.
  const longest = 3 * Math.floor((width / 2 - 10) / 16) - 2;
  return (
    <RefreshList
      {...channelArticles({ channelId: channel?.id ?? '' })}
      size={10}
      numColumns={2}
      contentContainerStyle={styles.list}
      nodataTitle="暂无数据"
      {...plainFooter}
      renderItem={({ item: { id, title, coverPicture } }) => (
        <Touch style={styles.cell} onPress={() => navigation.navigate('News', { id, title: '' })}>
          <CachedImage
            source={{ uri: coverPicture && getBaseConfig() + coverPicture }}
            fallbackSource={require('~/images/home/bannerPlaceholder.png')}
            resizeMode="contain"
            style={styles.picture}
          />
          <Text style={themeText.reading}>
            {title && title.length > longest ? `${title.slice(0, longest)}......` : title}
          </Text>
        </Touch>
      )}
    />
  );
}

/**
 * The cells may grow from 40% but not past 50%, so a single article in the last row keeps to its
 * half.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 11 }, // with that of the cells 16, as everywhere
  cell: { flexGrow: 1, minWidth: '40%', maxWidth: '50%', flexBasis: '40%', padding: 5 },
  picture: { width: '100%', height: 100, backgroundColor: themeVars.color_place },
});
