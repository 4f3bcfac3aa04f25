/*
 * Draws the bar from its props alone: a field to tap for writing, and beside it up to two actions
 * that appear only when asked for. It keeps no state, so counts, the like and what a tap does are
 * up to the owner.
 */
import { StyleSheet, Text } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { IconFont } from '../pictures/IconFont';
import { shortCount } from '../rows/shortCount';
import { WriteBar } from './WriteBar';

export interface CommentToolbarProps {
  placeholder?: string;
  /**
   * `CommentInput` spreads its owner's props last, so one given there replaces the opening of its
   * popup.
   */
  showSendComment?: () => void;
  showComment?: boolean;
  /** Below 0 it is not known. */
  commentNum?: number;
  showComments?: () => void;
  showLike?: boolean;
  isLike?: boolean;
  /**
   * Left out, it becomes -1 in `Action`, and no number is drawn.
   */
  likeNumber?: number;
  likeOnPress?: () => void;
}

interface ActionProps {
  label: string;
  icon: string;
  count?: number;
  marked?: boolean;
  onPress?: () => void;
}

/**
 * A count of 12 is read out as "评论 12" and drawn through `shortCount`; with -1 only the label is
 * read and nothing is drawn. 0 counts as known. The handler is called without the touch event, and
 * a missing one does nothing.
 */
const Action = ({ label, icon, count = -1, marked, onPress }: ActionProps) => (
  <Touch
    style={styles.action}
    accessibilityLabel={count < 0 ? label : `${label} ${count}`}
    aria-selected={marked}
    onPress={() => onPress?.()}
  >
    <IconFont name={icon} color={marked ? themeVars.color_brand : themeVars.color_text_dark_gray} />
    {count >= 0 && (
      <Text maxFontSizeMultiplier={1.3} style={[styles.count, marked && styles.marked]}>
        {shortCount(count)}
      </Text>
    )}
  </Touch>
);

/** The bar under a content item: write, see the comments, like it. */
export const CommentToolbar = ({
  placeholder,
  showSendComment,
  showComment = false,
  commentNum = -1,
  showComments,
  showLike = false,
  isLike = false,
  likeNumber,
  likeOnPress,
}: CommentToolbarProps) => (
  <WriteBar placeholder={placeholder} onPress={showSendComment}>
    {showComment && <Action label="评论" icon="pinglun" count={commentNum} onPress={showComments} />}
    {showLike && (
      <Action
        label="点赞"
        icon={isLike ? 'likeFilled' : 'like'}
        count={likeNumber}
        marked={isLike}
        onPress={likeOnPress}
      />
    )}
  </WriteBar>
);

const styles = StyleSheet.create({
  action: {
    minWidth: 48,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: -themeVars.space_xs,
  },
  count: { fontSize: 11, lineHeight: 14, color: themeVars.color_text_dark_gray },
  marked: { color: themeVars.color_brand },
});
