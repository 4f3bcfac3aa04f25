import { StyleSheet, Text } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { themeText } from '../../../../theme/theme';
import { look } from '../../look';
import { closeActionPanels } from '../actionPanels';
import { offerCopy } from './CopyableText';

interface CommentTextProps {
  /** Who wrote it; may be empty. */
  userName?: string;
  /** Who is answered. */
  toUserName?: string;
  content?: string;
}

/** "A回复B：text" */
export const CommentText = ({ userName, toUserName, content }: CommentTextProps) => (
  <Text style={styles.text}>
    {!!userName && <Text style={styles.name}>{userName}</Text>}
    {!!toUserName && '回复'}
    {!!toUserName && <Text style={styles.name}>{toUserName}</Text>}
    {!!userName && <Text style={styles.name}>：</Text>}
    {content}
  </Text>
);

interface CommentItemProps extends CommentTextProps {
  onPress?: () => void;
  showDeleteButton?: boolean;
  onDelete?: () => void;
}

/** A comment under a post: a tap answers it, a long press copies or deletes it. */
export const CommentItem = ({ onPress, showDeleteButton, onDelete, ...comment }: CommentItemProps) => (
  <Touch
    tight
    onPress={() => onPress?.()}
    onLongPress={() => {
      closeActionPanels(true);
      const deletion = { name: '删除', func: () => onDelete?.(), destructive: true };
      offerCopy(comment.content ?? '', showDeleteButton ? [deletion] : []);
    }}
  >
    <CommentText {...comment} />
  </Touch>
);

const styles = StyleSheet.create({
  text: { ...themeText.body, lineHeight: 18 },
  name: { color: look.name },
});
