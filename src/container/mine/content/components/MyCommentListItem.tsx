/*
 * Shows one comment as two areas to tap: the comment itself leads to its thread, the box below to
 * what was commented on. commentTargets decides both destinations from the record, and open turns
 * each into a press handler that navigates, shows a message or does nothing. The item keeps no
 * state; memo spares it a new render as long as comment and navigation stay the same objects.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { Toast } from '~/component/LGWidget/Toast';
import { getBaseConfig } from '~/core/environment';
import { millToString } from '~/core/timeUtils';
import type { PageNavigation } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import type { MyCommentRecord } from '../api';
import { commentTargets, type Target } from '../commentTargets';

interface MyCommentListItemProps {
  comment: MyCommentRecord;
  navigation: PageNavigation;
}

/** One of the user's comments, and below it what it was written on. Both can be opened. */
export const MyCommentListItem = memo(function MyCommentListItem({ comment, navigation }: MyCommentListItemProps) {
  const { userAvatar, userName, discussedAt, content, sourceTitle, sourcePicture, typeName } = comment;
  const { thread, source } = commentTargets(comment);
  // Builds the handler during render and acts only on the tap. For a withdrawn ZX item both areas
  // get a message, so either tap shows 该资讯已不存在 and the page stays.
  const open = (target: Target) => () => {
    if (!target) return;
    // Only the message variant has this key, so the check also narrows the type: in the else
    // branch target is a step with name and params.
    if ('message' in target) Toast.info(target.message);
    else navigation.navigate(target.name, target.params);
  };
  // The stored picture paths are relative, hence the base address before them. A missing avatar
  // falls back to a local picture, whereas a missing source picture is left out altogether and the
  // texts take the full width.
  return (
    <View style={styles.row}>
      <Touch style={styles.comment} onPress={open(thread)}>
        <View style={styles.head}>
          <CachedImage
            source={{ uri: userAvatar && getBaseConfig() + userAvatar }}
            fallbackSource={require('~/images/head_88x88.png')}
            showPlaceholder={false}
            style={styles.avatar}
          />
          <View style={styles.texts}>
            <Text style={styles.name}>{userName}</Text>
            <Text style={styles.small}>{millToString(discussedAt)}</Text>
          </View>
        </View>
        <Text style={styles.content}>{content}</Text>
      </Touch>
      <Touch style={styles.source} onPress={open(source)}>
        <View style={styles.texts}>
          <Text style={styles.title} numberOfLines={3}>
            {sourceTitle}
          </Text>
          <Text style={[styles.small, styles.type]}>{typeName}</Text>
        </View>
        {!!sourcePicture && (
          <CachedImage source={{ uri: getBaseConfig() + sourcePicture }} style={styles.picture} resizeMode="cover" />
        )}
      </Touch>
    </View>
  );
});

const text = themeText.body;

/**
 * The wide bottom border of a row serves as the gap to the next one. In the source box the
 * automatic top margin pushes the type name to the bottom, level with the lower edge of the
 * picture when the title is short.
 */
const styles = StyleSheet.create({
  row: {
    paddingBottom: themeVars.space_xl,
    borderBottomWidth: themeVars.space_md,
    borderBottomColor: themeVars.color_fill_base,
    backgroundColor: themeVars.color_fill,
  },
  comment: { padding: themeVars.space_xl, paddingBottom: themeVars.space_lg },
  head: { flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 40, height: 40, marginRight: themeVars.space_lg, borderRadius: 20 },
  texts: { flex: 1 },
  name: { ...text, fontWeight: 'bold' },
  small: { ...themeText.fact, marginTop: themeVars.space_xs },
  content: { ...text, marginTop: themeVars.space_lg, lineHeight: 22 },
  source: {
    flexDirection: 'row',
    marginHorizontal: themeVars.space_xl,
    padding: themeVars.space_lg,
    borderWidth: 1,
    borderRadius: themeVars.radius_sm,
    borderColor: themeVars.color_line,
  },
  title: { ...text, lineHeight: 21, fontWeight: 'bold' },
  type: { marginTop: 'auto', paddingTop: themeVars.space_md },
  picture: { width: 96, height: 64, marginLeft: themeVars.space_lg, borderRadius: themeVars.radius_xs },
});
