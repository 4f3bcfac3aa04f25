/*
 * Shows the picture viewer and the two picture elements, CachedImage and CacheableImage, with
 * pictures that exist, that have no address and that fail to load. The samples are the header of
 * one long FlatList, so they scroll away with the 300 picture rows beneath them. Server addresses
 * are put together here from the configured base and a path, while the fallback picture comes with
 * the app.
 */
import { FlatList, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { CacheableImage, PlaceHolderType } from '~/component/LGWidget/CacheableImage';
import { PullControl } from '~/component/lists/PullControl';
import { ListCell } from '~/component/rows/ListCell';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { Example } from '../Example';

const head = require('~/images/head_88x88.png') as ImageSourcePropType;
/**
 * The base is read at each call. Samples built while rendering therefore use the base of that
 * moment, but `missing` keeps the one found when the module was loaded.
 */
const at = (path: string) => ({ uri: getBaseConfig() + path });
const missing = at('/storage/none.png');

/** Fifty pictures over and over, half of them in each of the two elements. */
const rows = Array.from({ length: 300 }, (_, index) => index);

/**
 * Names count from 0: row(3) gives row-0.jpg, row-1.jpg and row-2.jpg.
 */
const row = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ url: `${getBaseConfig()}/storage/picture/row-${index}.jpg` }));

const Viewer = () => {
  const { navigate } = usePageNavigation();
  // Calling `open` only prepares the press handler; navigation waits for the press. The index
  // counts from 0, so 1 starts at the second picture, and without one `undefined` is passed on.
  const open = (images: { url: string }[], index?: number) => () => navigate('LGImageViewer', { images, index });
  return (
    <Example title="LGImageViewer">
      <ListCell title="三张图片，从第二张开始" onPress={open(row(3), 1)} />
      <ListCell title="一张图片" onPress={open(row(1))} />
      <ListCell title="两百张图片" onPress={open(row(200), 100)} />
      <ListCell title="加载失败" onPress={open([{ url: missing.uri }])} />
    </Example>
  );
};

/**
 * `styles` is declared further down, which works because it is read only when this renders, after
 * the module has finished loading.
 */
const States = () => (
  <>
    <Viewer />
    <Example title="CachedImage：图片、无地址、加载失败（有、无备用图）、圆角" style={styles.line}>
      <CachedImage source={at('/storage/picture/news-1x256.jpg')} style={styles.picture} />
      <CachedImage source={{ uri: null }} fallbackSource={head} style={styles.picture} />
      <CachedImage source={missing} fallbackSource={head} style={styles.picture} />
      <CachedImage source={missing} style={styles.picture} />
      <CachedImage source={at('/storage/avatar/1.jpg')} style={[styles.picture, styles.round]} />
    </Example>
    <Example title="第一次加载失败：下拉或再次进入时重新加载" style={styles.line}>
      <CachedImage source={at('/storage/unsteady/1.png')} fallbackSource={head} style={styles.picture} />
      <CacheableImage source={at('/storage/unsteady/2.png')} style={styles.picture} />
    </Example>
    <Example title="CacheableImage：图片、占位图（小、大、无、自定）" style={styles.line}>
      <CacheableImage source={at('/storage/picture/news-2x256.jpg')} style={[styles.picture, styles.round]} />
      <CacheableImage source={missing} style={styles.picture} />
      <CacheableImage source={missing} style={styles.picture} placeholderType={PlaceHolderType.big} />
      <CacheableImage source={missing} style={styles.picture} placeholderType={PlaceHolderType.not} />
      <CacheableImage source={missing} style={styles.picture} placeholderSource={head} />
    </Example>
  </>
);

const Row = ({ item }: { item: number }) => {
  // 300 rows share 50 pictures, six rows to each. As 50 is even, a picture stays with one element:
  // number 7 is used by rows 7, 57, 107 and so on, all odd, so CachedImage draws it every time.
  const picture = { source: at(`/storage/picture/list-${item % 50}x256.jpg`), style: styles.cover };
  return (
    <View style={styles.row}>
      {item % 2 ? <CachedImage {...picture} /> : <CacheableImage {...picture} />}
      <Text style={styles.title}>第 {item + 1} 行</Text>
    </View>
  );
};

/**
 * The items are distinct numbers, so `String` alone gives unique keys: item 7 becomes "7".
 */
export default function Pictures() {
  return (
    <FlatList
      data={rows}
      keyExtractor={String}
      renderItem={Row}
      ListHeaderComponent={States}
      refreshControl={<PullControl refreshing={false} />}
    />
  );
}

/**
 * The radius of 30 in `round` is half of the 60 in `picture`, which makes a circle; change them
 * together.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: themeVars.space_md, paddingHorizontal: themeVars.space_xl },
  picture: { width: 60, height: 60 },
  round: { borderRadius: 30 },
  row: { flexDirection: 'row', alignItems: 'center', padding: themeVars.space_lg },
  cover: { width: 96, height: 54, marginRight: themeVars.space_lg, borderRadius: themeVars.radius_sm },
  title: { fontSize: themeVars.font_size_base, color: themeVars.color_text_base },
});
