import { StyleSheet, Text } from 'react-native';
import { look } from '~/container/interaction/look';
import { themeText } from '~/theme/theme';
import { CopyableText } from './CopyableText';

interface CommentTextProps {
  /** Who wrote it; may be empty. */
  userName?: string;
  /** Who is answered. */
  toUserName?: string;
  content?: string;
}

/** "A回复B：text" */
const Parts = ({ userName, toUserName, content }: CommentTextProps) => (
  <>
    {!!userName && <Text style={styles.name}>{userName}</Text>}
    {!!toUserName && '回复'}
    {!!toUserName && <Text style={styles.name}>{toUserName}</Text>}
    {!!userName && <Text style={styles.name}>：</Text>}
    {content}
  </>
);

/** A comment, or one line of a notice. */
export const CommentText = (comment: CommentTextProps) => (
  <Text style={styles.text}>
    <Parts {...comment} />
  </Text>
);

interface CommentItemProps extends CommentTextProps {
  onPress?: () => void;
  showDeleteButton?: boolean;
  onDelete?: () => void;
}

/** A comment under a post: a tap answers it, a long press copies or deletes it. */
export const CommentItem = ({ onPress, showDeleteButton, onDelete, ...comment }: CommentItemProps) => (
  <CopyableText
    style={styles.text}
    text={comment.content ?? ''}
    buttons={showDeleteButton ? [{ name: '删除', func: () => onDelete?.(), destructive: true }] : []}
    onPress={onPress}
  >
    <Parts {...comment} />
  </CopyableText>
);

const styles = StyleSheet.create({
  text: { ...themeText.body, lineHeight: 18 },
  name: { color: look.name },
});
