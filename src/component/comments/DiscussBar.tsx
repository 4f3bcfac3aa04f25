/*
 * Shows the count kept for the item's id beside the field for writing, and leads to the page of
 * its comments. Writing is left to the owner. The bar doesn't call `readDiscussNum` itself, as
 * `CommentInput` does.
 */
import { StyleSheet, View } from 'react-native';
import { usePageNavigation } from '~/navigation/PageContext';
import { useDiscussNum } from '~/service/comments/discussNum';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { IconFont } from '../pictures/IconFont';
import { shortCount } from '../rows/shortCount';
import { AppText } from '../text/AppText';
import { WriteBar } from './WriteBar';

interface DiscussBarProps {
  /** The content item. */
  item: { title?: string; id: string };
  /**
   * Only passed on to the page of comments.
   */
  type: string;
  showSendDiscuss: () => void;
  /**
   * Takes away the whole button and with it the way to the comments, not just the number.
   */
  hideNum?: boolean;
}

/** The bar under a content item whose comments lie on the page `CMSDiscussPage`. */
export function DiscussBar({ item, type, showSendDiscuss, hideNum = false }: DiscussBarProps) {
  const navigation = usePageNavigation();
  // While undefined there is no badge, and the label is trimmed to "评论"; with 5 it reads "评论 5",
  // and with 0 the badge is still drawn.
  const discussNum = useDiscussNum(item.id);
  return (
    <WriteBar onPress={showSendDiscuss}>
      {!hideNum && (
        <Touch
          style={styles.comments}
          accessibilityLabel={['评论', discussNum].join(' ').trim()}
          onPress={() => navigation.navigate('CMSDiscussPage', { title: item.title, id: item.id, type })}
        >
          <IconFont name="pinglun" color={themeVars.color_text_dark_gray} />
          {discussNum !== undefined && (
            <View style={styles.badge}>
              <AppText style={styles.count}>{shortCount(discussNum)}</AppText>
            </View>
          )}
        </Touch>
      )}
    </WriteBar>
  );
}

/**
 * The badge is placed absolutely over the icon, so a longer count widens it without moving the
 * icon.
 */
const styles = StyleSheet.create({
  comments: { width: 56, height: '100%', alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    left: 30,
    top: 6,
    minWidth: 16,
    height: 16,
    paddingHorizontal: themeVars.space_xs,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: themeVars.color_brand,
  },
  count: { fontSize: 10, lineHeight: 14, color: themeVars.color_fill },
});
