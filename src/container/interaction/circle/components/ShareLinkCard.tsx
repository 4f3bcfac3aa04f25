/*
 * Draws the item that a post shares as a card and opens it on a press. The post's type picks the
 * page from `shareLinkType`; a missing or unknown type makes the press do nothing. XXZJ takes a
 * longer way: its summary is fetched first, and the format found there decides between the host's
 * editor and the ordinary page.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { Toast } from '~/component/LGWidget/Toast';
import { getLearningSummary } from '~/container/study/summaries/api';
import { getBaseConfig } from '~/core/environment';
import { failureText } from '~/core/request/failure';
import { callOnceInInterval } from '~/core/tapGuard';
import type { PageNavigation } from '~/navigation/navigation.types';
import { usePageNavigation } from '~/navigation/PageContext';
import { host } from '~/platform/host';
import { themeText, themeVars } from '~/theme/theme';
import { isShareType, shareLinkType } from '../shareLinkType';

/** An item that is shared into the circle. */
export interface SharedItem {
  title: string;
  /** Its id. */
  source: string;
  /** Server path of its picture; may be empty. */
  image?: string;
}

interface ShareLinkCardProps {
  articleData: SharedItem;
  /** One of `shareLinkType`. */
  type?: string;
  /** Shows the item without opening it. */
  disabled?: boolean;
}

/**
 * Fetches the summary under a preparing toast. RTF goes to the host as a JSON string, TXT calls
 * `open`, and another format opens nothing. A failure is told only while the page is still open.
 */
async function openSummary(navigation: PageNavigation, id: string, open: () => void): Promise<void> {
  Toast.preparing('');
  try {
    const summary = await getLearningSummary(id);
    // The two checks differ on purpose of state: a page that is open but not focused still takes
    // its toast away, yet opens nothing over what the user sees now.
    if (navigation.isOpen()) Toast.leave();
    if (!navigation.isFocused()) return;
    if (summary.txtType === 'RTF') host.RTModule.RNOpenLearnEdit(JSON.stringify({ data: summary, type: 'show' }));
    if (summary.txtType === 'TXT') open();
  } catch (error) {
    if (navigation.isOpen()) Toast.fail(failureText(error));
  }
}

/** The shared item of a post. */
export function ShareLinkCard({ articleData: { title, source, image }, type, disabled }: ShareLinkCardProps) {
  const navigation = usePageNavigation();
  const onPress = () => {
    // Only the table's own keys pass, so a type such as "toString" is refused as well; after this
    // check the lookup below can't miss.
    if (!isShareType(type)) return undefined;
    const open = () => navigation.navigate(shareLinkType[type], { id: source, title, showWatermark: true });
    // Only XXZJ starts a request on a press, and it goes through `callOnceInInterval`; the other
    // types navigate at once.
    return type === 'XXZJ' ? callOnceInInterval(() => openSummary(navigation, source, open)) : open();
  };
  return (
    <Touch style={styles.card} disabled={disabled} onPress={onPress}>
      {image ? (
        <CachedImage source={{ uri: getBaseConfig() + image }} style={styles.picture} />
      ) : (
        <View style={[styles.picture, styles.noPicture]}>
          <Image source={require('~/images/interaction/circle/link.png')} />
        </View>
      )}
      <Text style={styles.title} numberOfLines={2}>
        {title}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    padding: themeVars.space_md,
    backgroundColor: themeVars.color_fill_base,
  },
  picture: { width: 40, height: 40 },
  noPicture: { alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_fill },
  title: { ...themeText.body, flex: 1, lineHeight: 20 },
});
