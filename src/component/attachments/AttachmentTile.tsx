/*
 * Draws one attachment as a tile of the given size and reports taps; it keeps no state of its own.
 * The file's type picks the face: an image fills it from `path`, a link shows up to six lines of
 * its `url`, and videos and other files get the optional icon, the progress and the name. For the
 * last group 'begun' gives a spinner and a number gives a percentage, so 33.333 reads "33.33%".
 * Presses on the face pass through `callOnceInInterval`, while the delete button, a sibling of the
 * face, calls its handler directly.
 */
import {
  ActivityIndicator,
  Image,
  StyleSheet,
  View,
  type DimensionValue,
  type ImageSourcePropType,
} from 'react-native';
import { callOnceInInterval } from '~/core/tapGuard';
import { linkColor } from '~/theme/linkColor';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { CacheableImage } from '../LGWidget/CacheableImage';
import { IconFont } from '../pictures/IconFont';
import { AppText } from '../text/AppText';
import { fileType, type AttachmentFile } from './attachments';
import type { FileProgress } from './useFileOpener';

export interface AttachmentTileProps {
  file: AttachmentFile;
  /**
   * A number or a share of the parent such as '33%', so that a grid can divide its row without
   * measuring it.
   */
  width: DimensionValue;
  height: number;
  icon?: ImageSourcePropType;
  /** Of the running download. */
  progress?: FileProgress;
  /**
   * Limits the name under an icon only; the address of a link has its own limit.
   */
  numberOfLines: number;
  onPress: () => void;
  /** Without it the tile has no delete button. */
  onDelete?: () => void;
}

/** An attachment in a grid: the picture itself, an icon with the file's name, or the address of a link. */
export const AttachmentTile = ({
  file: { name, path, type, url },
  width,
  height,
  icon,
  progress,
  numberOfLines,
  onPress,
  onDelete,
}: AttachmentTileProps) => (
  <View style={[styles.tile, { width, height }]}>
    <Touch style={styles.face} accessibilityLabel={name || url} onPress={() => callOnceInInterval(onPress)}>
      {type === fileType.IMAGE ? (
        <CacheableImage source={{ uri: path }} style={styles.picture} resizeMode="cover" />
      ) : type === fileType.LINK ? (
        <AppText style={[styles.name, styles.link]} numberOfLines={6}>
          {url}
        </AppText>
      ) : (
        <>
          {icon !== undefined && <Image source={icon} style={styles.icon} />}
          {progress === 'begun' && (
            <ActivityIndicator color={themeVars.color_brand} style={styles.begun} accessibilityLabel="加载中" />
          )}
          {typeof progress === 'number' && <AppText style={styles.progress}>{progress.toFixed(2)}%</AppText>}
          <AppText style={styles.name} numberOfLines={numberOfLines}>
            {name}
          </AppText>
        </>
      )}
    </Touch>
    {onDelete && (
      <Touch style={styles.delete} accessibilityLabel={`删除${name || url}`} onPress={onDelete}>
        <IconFont name="searchClose" color={themeVars.color_brand} />
      </Touch>
    )}
  </View>
);

/**
 * `link` must follow `name` in the style array, as the later colour wins. `delete` is positioned
 * absolutely, so it takes no room from the face and lies over its corner.
 */
const styles = StyleSheet.create({
  tile: { padding: themeVars.space_md },
  face: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
  picture: { width: '100%', height: '100%' },
  icon: { width: 48, height: 48 },
  begun: { marginTop: themeVars.space_xs },
  progress: { marginTop: themeVars.space_xs, fontSize: themeVars.font_size_caption_sm, color: themeVars.color_brand },
  name: {
    marginTop: themeVars.space_xs,
    paddingHorizontal: themeVars.space_md,
    fontSize: themeVars.font_size_caption_sm,
    color: themeVars.color_text_base,
    textAlign: 'center',
  },
  link: { color: linkColor },
  delete: { position: 'absolute', left: 0, top: 0 },
});
