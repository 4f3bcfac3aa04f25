/*
 * Draws one comment as a row and keeps no state: what is shown follows from the props, and presses
 * go back to the owner through three callbacks. The same content is put either into a Touch or,
 * without `onPress`, into a plain View.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getBaseConfig } from '~/core/environment';
import type { DiscussModel } from '~/service/comments/discussModel';
import { linkColor } from '~/theme/linkColor';
import { themeText, themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { CachedImage } from '../CachedImages';

/**
 * `deleted` decides whether the delete control is offered; it does not mark a comment that has
 * gone. `discussCount` has three cases: 5 gives 回复(5), 0 gives 回复, and leaving it out gives -1,
 * which hides the reply control.
 */
type Shown = Pick<DiscussModel, 'name' | 'avatar' | 'message' | 'time' | 'deleted' | 'discussCount'>;

interface DiscussItemProps extends Shown {
  /**
   * Shown as it comes, with only the colon added, so a word such as 回复 must already be in it.
   * Empty or absent, it takes the colon with it.
   */
  toUserName?: string;
  onPress?: () => void;
  onReply?: () => void;
  onDelete?: () => void;
}

/**
 * Without `onPress` the title still shows but cannot be pressed.
 */
const Control = ({ title, onPress, style }: { title: string; onPress?: () => void; style?: object }) => (
  <Touch disabled={!onPress} onPress={onPress}>
    <Text style={[styles.control, style]}>{title}</Text>
  </Touch>
);

/** One comment: who, what, when, and what can be done with it. */
export function DiscussItem({
  name,
  avatar,
  toUserName,
  message,
  time,
  deleted,
  discussCount = -1,
  onPress,
  onReply,
  onDelete,
}: DiscussItemProps) {
  // The avatar is a path on the configured server. Its key mounts a new image when the path
  // changes, so nothing of the former picture's state is carried over.
  const content = (
    <>
      <CachedImage
        key={avatar}
        source={{ uri: avatar ? getBaseConfig() + avatar : undefined }}
        fallbackSource={require('~/images/head_88x88.png')}
        showPlaceholder={false}
        style={styles.avatar}
      />
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={1}>
          {name}
        </Text>
        <Text style={styles.message}>
          {!!toUserName && <Text style={styles.toUser}>{toUserName}</Text>}
          {!!toUserName && '：'}
          {message}
        </Text>
        <View style={styles.foot}>
          <Text style={styles.time}>{time}</Text>
          {deleted && <Control title="删除" onPress={onDelete} style={styles.delete} />}
          <View style={styles.space} />
          {discussCount !== -1 && <Control title={discussCount ? `回复(${discussCount})` : '回复'} onPress={onReply} />}
        </View>
      </View>
    </>
  );
  // A disabled row would disable the controls in it as well.
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Touch style={styles.row} onPress={onPress}>
      {content}
    </Touch>
  );
}

/**
 * `space` takes the width left in the foot and so pushes the reply control to the right edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  avatar: { width: 32, height: 32, borderRadius: 16, backgroundColor: themeVars.color_fill_base },
  texts: { flex: 1, marginLeft: themeVars.space_lg },
  name: { ...themeText.body, fontWeight: 'bold' },
  message: { ...themeText.body, marginTop: themeVars.space_xs, lineHeight: 21 },
  toUser: { color: linkColor },
  // as high as its controls need, so that the next row takes none of their room
  foot: { minHeight: 20, flexDirection: 'row', alignItems: 'center', marginTop: themeVars.space_sm },
  time: themeText.fact,
  delete: { marginLeft: themeVars.space_lg },
  space: { flex: 1 },
  control: themeText.fact,
});
