import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { prepared } from '~/component/prepared';
import { getContent } from '~/container/information/reader/api';
import { markStudied } from '~/container/study/api';
import { useBookOpening } from '~/container/study/books/useBookOpening';
import { getBaseConfig } from '~/core/environment';
import { wait } from '~/core/wait';
import { themeVars } from '~/theme/theme';
import type { StudyRecord } from '../api';
import { RecordText } from './RecordText';

/** As the server says it of a book that is gone. */
const gone = '找不到该内容或已下架';
/** A book that is on the phone does not wait longer for a server that is slow to answer. */
const patience = 3000;

/** An e-book that the user reads; one that is not on the phone is fetched first. */
export function MyStudyBookItem({ item }: { item: StudyRecord }) {
  const { open, percent } = useBookOpening();
  const { businessId, title, author, cover } = item;
  /** A book that is on the phone opens without the server. */
  const isOffered = async () => {
    try {
      await Promise.race([getContent(businessId), wait(patience)]);
    } catch (error) {
      if ((error as Error).message === gone) throw error;
    }
    return true;
  };
  const read = async () => {
    markStudied(businessId);
    return (await prepared('', isOffered)) && open(businessId, { title, author, typeImg: cover });
  };
  return (
    <Touch style={styles.row} onPress={read}>
      <CachedImage
        source={cover ? { uri: getBaseConfig() + cover } : undefined}
        fallbackSource={require('~/images/home/bannerPlaceholder.png')}
        showPlaceholder={false}
        resizeMode={cover ? 'contain' : 'cover'}
        style={styles.cover}
      />
      <RecordText record={item} />
      {percent !== undefined && (
        <>
          <View style={[styles.shade, { width: `${percent}%` }]} />
          <View style={styles.download}>
            <Text style={styles.text}>下载中 {percent}%</Text>
          </View>
        </>
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  cover: { width: 52, height: 72 },
  shade: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: themeVars.color_shade },
  download: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  text: {
    fontSize: themeVars.font_size_nav_heading,
    color: themeVars.color_fill,
    paddingVertical: themeVars.space_sm,
    paddingHorizontal: themeVars.space_xl,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_on_picture,
  },
});
