import { Image, StyleSheet, View } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { getBaseConfig } from '../../../../core/environment';
import { AppText } from '../../../../component/text/AppText';
import { CachedImage } from '../../../../component/CachedImages';
import { GetThumbnail } from '../../../../component/pictures/GetThumbnail';
import { themeVars } from '../../../../theme/theme';
import { WIDTH } from '../../../../theme/window';
import { durationText, type NewsItemModel } from '../newsItem';

// Worked out once, so that rows have their height before any picture is there.
const width = WIDTH - 2 * themeVars.space_xl;
const shape = 13 / 20;
const gap = themeVars.space_sm;
const third = (width - 2 * gap) / 3;

const address = (path?: string) => ({ uri: path ? getBaseConfig() + path : null });
const thumbnail = (path?: string) => address(path && GetThumbnail(path));

/** The small picture at the right of a row. */
export const CoverPicture = ({ path }: { path?: string }) => (
  <CachedImage source={thumbnail(path)} style={styles.cover} />
);

interface NewsPicturesProps {
  item: NewsItemModel;
  /** Of the large picture, which is a control of its own. */
  onPress: () => void;
}

/** The pictures between an article's title and its foot. */
export function NewsPictures({ item: { title, picture, pictureType, files }, onPress }: NewsPicturesProps) {
  const paths = picture.split(',').filter(Boolean);
  if (pictureType === 'NORMAL_3') {
    return (
      <View style={styles.pictures}>
        {paths.slice(0, 3).map((path, place) => (
          <CachedImage key={place} source={thumbnail(path)} style={styles.third} />
        ))}
      </View>
    );
  }
  const isVideo = pictureType === 'VIDEO_THUMBNAIL';
  if (pictureType !== 'BIG_1' && !isVideo) return null;
  return (
    <Touch
      style={styles.pictures}
      accessibilityLabel={`${isVideo ? '播放视频' : '查看图片'}：${title}`}
      onPress={onPress}
    >
      <CachedImage source={address(paths[0])} style={styles.big} resizeMode="cover" placeholderSize="big" />
      {isVideo && (
        <>
          <Image source={require('../../../../images/common/play.png')} style={styles.play} />
          <AppText style={styles.duration}>{durationText(files[0]?.duration)}</AppText>
        </>
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  cover: { width: 112, height: 112 * shape, marginLeft: themeVars.space_lg, borderRadius: themeVars.radius_sm },
  pictures: { flexDirection: 'row', gap, marginTop: themeVars.space_md },
  third: { width: third, height: third * shape, borderRadius: themeVars.radius_sm },
  big: { width, height: width * shape, borderRadius: themeVars.radius_sm },
  play: { position: 'absolute', left: width / 2 - 24, top: (width * shape) / 2 - 24, width: 48, height: 48 },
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
