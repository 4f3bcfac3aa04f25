/*
 * Shows a book's cover and, while the book is being fetched, the percentage over it. A tap marks
 * the book as studied and hands it to `useBookOpening`, whose `percent` comes back as the sign of
 * a running download. Apart from that, a cover that stays mounted for five seconds has the
 * reader's files written ahead of the first opening.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { markStudied } from '~/container/study/api';
import type { StudyCardModel } from '~/container/study/cards';
import { MustStudyBadge } from '~/container/study/components/MustStudyBadge';
import { getBaseConfig } from '~/core/environment';
import { themeText, themeVars } from '~/theme/theme';
import { writeReaderFiles } from '../reader/readerFiles';
import { useBookOpening } from '../useBookOpening';

interface BookCoverItemProps {
  item: StudyCardModel;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** So long the page with the covers has the phone to itself. */
const settling = 5000;

/** The cover of an e-book. A tap opens the book, which is fetched first if need be. */
export function BookCoverItem({ item, style, imageStyle, titleStyle }: BookCoverItemProps) {
  const { id = '', title, image, biXue } = item;
  const { open, percent } = useBookOpening();
  useEffect(() => {
    // A failure may pass unnoticed here, because `BOOK` writes the files again and reports it.
    // Leaving earlier clears the timer, so a page that is merely passed through causes no writing.
    const timer = setTimeout(() => void writeReaderFiles().catch(() => {}), settling);
    return () => clearTimeout(timer);
  }, []);
  const read = () => {
    // Compared with undefined and not by truth: 0 is a download that has just begun, and a second
    // tap must not open the book again.
    if (percent !== undefined) return undefined;
    markStudied(id);
    return open(id, { title, typeImg: image });
  };
  // A path such as `/a.jpg` gets the server's address in front; an image that contains `http` is
  // used as it is. Missing or empty, it leaves the cover without a source.
  const uri = image && !image.includes('http') ? getBaseConfig() + image : image;
  return (
    <Touch style={[styles.tile, style]} onPress={read}>
      <View>
        <CacheableImage source={uri ? { uri } : undefined} style={[styles.cover, imageStyle as StyleProp<ViewStyle>]} />
        {percent !== undefined && (
          <View style={styles.shade}>
            <Text style={styles.download}>下载中</Text>
            <Text style={styles.download}>{percent}%</Text>
          </View>
        )}
        {biXue && <MustStudyBadge />}
      </View>
      <Text style={[styles.title, titleStyle]} numberOfLines={2}>
        {title}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  tile: { width: 108, padding: themeVars.space_sm, paddingBottom: themeVars.space_md },
  cover: { width: 96, height: 134.4 },
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: themeVars.color_shade,
  },
  download: { fontSize: themeVars.font_size_heading, color: themeVars.color_fill },
  title: { ...themeText.body, marginTop: themeVars.space_lg, lineHeight: 18, fontWeight: 'bold' },
});
