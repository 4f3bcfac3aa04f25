/*
 * Turns an article's comma-separated picture paths into images, laid out by the picture type.
 * 'SINGLE' belongs to `CoverPicture`, beside the text; `NewsPictures` draws three thumbnails, one
 * big picture or a video's picture with a play sign, and gives null for other types. Both split
 * the paths in the same way and put the server's base address before them.
 */
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { GetThumbnail } from '~/component/pictures/GetThumbnail';
import { AppText } from '~/component/text/AppText';
import { getBaseConfig } from '~/core/environment';
import { themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import { durationText, type NewsItemModel } from '../newsItem';

/** Rows have their height before any picture is there. */
const aspectRatio = 20 / 13;
/**
 * Three fixed places, however many paths there are: with 'a,b' the third is an empty view of the
 * same style, so the two pictures keep a third of the width each.
 */
const places = [0, 1, 2];

const address = (path: string) => ({ uri: getBaseConfig() + path });
const thumbnail = (path: string) => address(GetThumbnail(path));
/**
 * Empty parts are dropped: 'a,,b' gives two paths, and an empty text gives none instead of one
 * empty path.
 */
const pathsOf = (picture: string) => picture.split(',').filter(Boolean);

/** The small picture at the right of a row. */
export function CoverPicture({ picture }: { picture: string }) {
  const [path] = pathsOf(picture);
  return path ? <CachedImage source={thumbnail(path)} style={styles.cover} /> : null;
}

interface NewsPicturesProps {
  item: NewsItemModel;
  /** Plays the video, whose picture is a control of its own. */
  onPlay: () => void;
}

/** The pictures between an article's title and its foot. What has none leaves no gap, whatever its type says. */
export function NewsPictures({ item: { title, picture, pictureType, files }, onPlay }: NewsPicturesProps) {
  // This stands before the returns below because it calls a hook, which must run at every render.
  // The last argument is the row's padding at left and right together.
  const height = coverHeight(useWindowDimensions(), aspectRatio, 2 * themeVars.space_xl);
  const paths = pathsOf(picture);
  if (!paths[0]) return null;
  if (pictureType === 'NORMAL_3') {
    return (
      <View style={styles.pictures}>
        {places.map((place) =>
          paths[place] ? (
            <CachedImage key={place} source={thumbnail(paths[place])} style={styles.third} />
          ) : (
            <View key={place} style={styles.third} />
          ),
        )}
      </View>
    );
  }
  const isVideo = pictureType === 'VIDEO_THUMBNAIL';
  if (pictureType !== 'BIG_1' && !isVideo) return null;
  // The big picture loads the path itself, where the small ones go through `GetThumbnail`.
  const big = (
    <CachedImage source={address(paths[0])} style={[styles.big, { height }]} resizeMode="cover" placeholderSize="big" />
  );
  if (!isVideo) return <View style={styles.pictures}>{big}</View>;
  // A touch inside the row's own touch, so that a tap here plays and does not open the article.
  // Without a file the duration reads '--:--'.
  return (
    <Touch style={styles.pictures} accessibilityLabel={`播放视频：${title}`} onPress={onPlay}>
      {big}
      <View style={styles.middle}>
        <Image source={require('~/images/common/play.png')} style={styles.play} />
      </View>
      <AppText style={styles.duration}>{durationText(files[0]?.duration)}</AppText>
    </Touch>
  );
}

/**
 * The ratio fixes heights from widths: a cover 112 wide is 112 × 13 / 20 = 72.8 high.
 */
const styles = StyleSheet.create({
  cover: { width: 112, aspectRatio, marginLeft: themeVars.space_lg, borderRadius: themeVars.radius_sm },
  pictures: { flexDirection: 'row', gap: themeVars.space_sm, marginTop: themeVars.space_md },
  third: { flex: 1, aspectRatio, borderRadius: themeVars.radius_sm },
  big: { flex: 1, borderRadius: themeVars.radius_sm },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  play: { width: 48, height: 48 },
  duration: {
    position: 'absolute',
    left: themeVars.space_md,
    bottom: themeVars.space_md,
    paddingHorizontal: themeVars.space_sm,
    borderRadius: themeVars.radius_xs,
    fontSize: themeVars.font_size_badge,
    lineHeight: 18,
    color: themeVars.color_fill,
    backgroundColor: themeVars.color_on_picture,
  },
});
