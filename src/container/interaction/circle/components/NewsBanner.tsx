/*
 * Draws a centred button on a strip, with a small picture and the number of new messages. It holds
 * no state and reads no store: the caller supplies the count, the record for the picture and what
 * a tap does.
 */
import { StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { getBaseConfig } from '~/core/environment';
import { themeText, themeVars } from '~/theme/theme';
import type { ShareNoticeRecord } from '../shareNews';

interface NewsBannerProps {
  count: number;
  /** Whose picture it carries. */
  from?: ShareNoticeRecord;
  /**
   * Used twice: as the picture itself when there is no record or the record has no avatar, and as
   * CachedImage's fallback when there is an avatar address. The avatar is a path, so the server's
   * base address is put before it.
   */
  fallbackSource?: ImageSourcePropType;
  onPress: () => void;
}

/** Above the posts: so many answers to the user have come. */
export const NewsBanner = ({ count, from, fallbackSource, onPress }: NewsBannerProps) => (
  <View style={styles.strip}>
    <Touch style={styles.button} onPress={onPress}>
      <CachedImage
        source={from?.userAvatar ? { uri: getBaseConfig() + from.userAvatar } : fallbackSource}
        fallbackSource={fallbackSource}
        showPlaceholder={false}
        style={styles.picture}
      />
      <Text style={styles.text}>{count}条新消息</Text>
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  strip: { minHeight: 60, alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_fill },
  button: {
    minWidth: 120,
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_md,
    borderRadius: 4,
    backgroundColor: themeVars.color_text_dark_gray,
  },
  picture: { width: 24, height: 24, borderRadius: 3, overflow: 'hidden' },
  text: { ...themeText.fact, color: themeVars.color_fill },
});
