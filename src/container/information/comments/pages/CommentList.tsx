/*
 * Joins the list of comments on one content to a bar for writing a new one. Both get the same `id`
 * and `type`, and the shared ref lets the bar refresh the list after sending.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommentInput } from '~/component/comments/CommentInput';
import { FloorList } from '~/component/comments/FloorList';
import type { RefreshListHandle } from '~/component/lists/RefreshList';
import type { PageProps } from '~/navigation/navigation.types';
import { CommentType } from '~/service/comments/api';
import type { DiscussModel } from '~/service/comments/discussModel';
import { themeVars } from '~/theme/theme';
import { discussDataToMadel } from '../discussModel';

/** The comments on an article or a video, with the bar that its reader has too. */
export default function CommentList({ params }: PageProps<'CommentList'>) {
  // Params may lack either value: without a type, the comments are taken to be those on a CMS
  // article.
  const { id = '', type = CommentType.CMS } = params;
  const list = useRef<RefreshListHandle<DiscussModel>>(null);
  return (
    <View style={styles.page}>
      <FloorList list={list} id={id} type={type} floorPage="CommentDetails" toModel={discussDataToMadel} />
      <CommentInput id={id} type={type} sendCommentSuccess={() => list.current?.refresh()} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
