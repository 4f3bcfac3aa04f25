/*
 * Draws a thumb icon with a text beside it, from its properties alone. A press is only passed on,
 * so the colour and the number change when the owner sends new values.
 */
import { StyleSheet, Text } from 'react-native';
import { themeVars } from '~/theme/theme';
import { IconFont } from '../pictures/IconFont';
import { Touch } from './Touch';

interface LikeButtonProps {
  /** The text beside the icon. */
  number?: string | number;
  /**
   * Decides before `isBig`: a liked button takes the filled icon in both sizes.
   */
  isLike?: boolean;
  isBig?: boolean;
  /**
   * Called without the press event, and its result is dropped.
   */
  onPress?: () => unknown;
}

/** Shows likes; who liked what is its owner's business. */
export const LikeButton = ({ number = '', isLike = false, isBig = false, onPress }: LikeButtonProps) => (
  <Touch
    quiet
    style={styles.button}
    accessibilityLabel={`点赞 ${number}`.trim()}
    aria-selected={isLike}
    onPress={() => onPress?.()}
  >
    <IconFont
      name={isLike ? 'likeFilled' : isBig ? 'like' : 'likeSmall'}
      size={isBig ? 24 : 16}
      color={isLike ? themeVars.color_brand : themeVars.color_text_light_grey}
    />
    <Text style={[styles.number, isBig && styles.big, isLike && styles.liked]}>{number}</Text>
  </Touch>
);

/**
 * `big` changes only the size and `liked` only the colour, so the two can be combined freely.
 */
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center' },
  number: {
    marginLeft: themeVars.space_xs,
    fontSize: themeVars.font_size_caption_sm,
    color: themeVars.color_text_light_grey,
  },
  big: { fontSize: themeVars.font_size_caption },
  liked: { color: themeVars.color_brand },
});
